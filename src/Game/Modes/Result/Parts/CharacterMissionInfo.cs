namespace Client.Scenes.FightResult;

/// <summary>What a fight asked for besides a victory, and what that pays.</summary>
/// <param name="ClearMission">It was done in an earlier fight.</param>
/// <param name="MissionDetails">The condition in words.</param>
/// <param name="RewardItemId">The reward.</param>
/// <param name="RewardItemCount">How many of it.</param>
public sealed record CharacterMissionInfo(bool ClearMission, string MissionDetails, long RewardItemId, int RewardItemCount);
