using Server.Common;

namespace Client.Scenes.Fight;

/// <summary>What kind of fight this is, and what its sides are called.</summary>
public sealed partial class FightContext
{
    public bool IsMultiPlayer => !IsSinglePlayer;
    public bool IsPlayerRole => PlayerRole == FightRole.Player;
    public bool IsSpectatorRole => PlayerRole == FightRole.Spectator;

    public bool IsRankFight => FightUtil.IsRankFight(FightType);
    public bool IsFriendFight => FightUtil.IsFriendFight(FightType);
    public bool IsStoryFight => FightUtil.IsStoryFight(FightType);
    public bool IsCharacterFight => FightUtil.IsCharacterFight(FightType);
    public bool IsSeasonEventFight => FightUtil.IsSeasonEventFight(FightType);
    public bool IsClanEventFight => FightUtil.IsClanEventFight(FightType);
    public bool IsShopFight => FightUtil.IsShopFight(FightType);
    public bool IsElementalEventFight => FightUtil.IsElementalEventFight(FightType);
    public bool IsTutorialFight => FightUtil.IsTutorialFight(FightType);
    public bool IsTrainingFight => FightUtil.IsTrainingFight(FightType);
    public bool IsChallengeFight => FightUtil.IsChallengeFight(FightType);
    public bool IsExtraFight => FightUtil.IsExtraFight(FightType);
    public bool IsDebugFight => FightUtil.IsDebugFight(FightType);
    /// <summary>Emotes are for people who play each other, and for developers who try them out.</summary>
    public bool HasEmotes => IsPlayerRole && (IsRankFight || IsFriendFight || IsDebugFight);
    public bool NeedsShowVs => IsTutorialFight || IsExtraFight;

    public string P1DisplayName =>
        IsTrainingFight ? gv.Instance?.My?.Name ?? ""
        : IsStoryFight ? GameData.FightSkinIdToCharacterName(P1.Settings?.SkinId ?? 0)
        : P1.Settings?.UserName ?? "";

    public string P2DisplayName => IsRankFight || IsFriendFight || FightType == FightType.Shop ? P2.Settings?.UserName ?? "" : GameData.FightSkinIdToCharacterName(P2.Settings?.SkinId ?? 0);
}
