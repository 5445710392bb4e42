using Client.DataModel.Tables;

namespace Client.Scenes.Menus.ElementalEvent;

/// <summary>A fight against someone who has a letter that isn't theirs. All are open from the first day, as often as the player likes.</summary>
/// <param name="record">The fight's row.</param>
/// <param name="number">Its place in the list, from 1.</param>
/// <param name="achieved">Its completed missions, one bit each.</param>
/// <param name="ticketId">What it costs.</param>
public sealed class ElementalEventFightData(ElementalEventFightRecord record, int number, long achieved, long ticketId)
    : EventFightData(FightType.ElementalEvent, record.Id, record.CharacterId, new(record))
{
    public override string FightLevel => record.FightLevelName;
    public override int Difficulty => number;
    public override bool IsOpponentShown => true;
    public override long[] MissionId => record.MissionId;
    public override bool[] IsAchievementList { get; } = [.. record.MissionId.Select((_, bit) => (achieved >> bit & 1) != 0)];
    public override long ChallengeItemId => ticketId;
    public override int ChallengeItemConsumption => record.TicketConsumption;

    /// <summary>What may drop, and what every win brings.</summary>
    public override (long Id, int Count)[] Dropitems =>
    [
        .. (GameData.DropItemTable?.Records ?? []).Where(drop => drop.DropItemId == record.DropItemId)
            .Select(drop => (Id: (long)drop.ItemId, drop.Count)).Append((Id: record.ItemId, record.Count))
            .Where(drop => drop.Id != 0).GroupBy(drop => drop.Id).Select(same => (same.Key, same.Sum(drop => drop.Count))),
    ];
}
