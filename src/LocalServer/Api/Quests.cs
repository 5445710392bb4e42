namespace Sixfold.LocalServer.Api;

/// <summary>Quests and the grades that they lead to.</summary>
internal static class Quests
{
    [PlayerFact] private static IEnumerable<Row> UserQuestList(Call c) => c.Quests.Select(quest => quest.Row(c));
    [PlayerFact] private static int AchievedCountFightersQuest(Call c) => c.Quests.Count(quest => quest.Type == Quest.OfGrade && quest.CanReceive(c));
    [PlayerFact] private static int AchievedCountOtherQuest(Call c) => c.Quests.Count(quest => quest.Type != Quest.OfGrade && quest.CanReceive(c));

    [Standing(Deed.DoMissions)]
    private static int DoneToday(Call c) =>
        c.Quests.Count(quest => quest is { Type: Quest.Daily, Condition: not (int)Deed.DoMissions } && quest.IsClear(c));

    public static GetQuestListResponse GetQuestList(Call c) => new();

    /// <summary>Gives quests' rewards. It never refuses: missing quests and rewards received before are skipped.</summary>
    public static ReceiveQuestRewardResponse ReceiveQuestReward(Call c, long[] QuestIds)
    {
        foreach (var quest in c.Quests.Where(quest => QuestIds.Contains(quest.Id) && quest.CanReceive(c)))
        {
            quest.Log.Received.Add(quest.Id);
            foreach (var item in c.Master.Get<QuestItemTable>().Records.Where(item => item.QuestItemGroupId == quest.Rewards)) c.Give(item.ItemId, item.Count);
        }
        return new();
    }

    public static UpgradeFGResponse UpgradeFG(Call c)
    {
        var next = c.Master.Get<FightersGradeTable>().Records.Find(row => row.Grade == c.Player.Grade + 1);
        if (next == null || c.Quests.Any(quest => quest.Type == Quest.OfGrade && !quest.IsReceived)) throw c.Refuse(ErrorCode.Not_Enough_Condition_Upgrade_FG);
        var (clans, cards) = Progress.Rise(c, next.Grade);
        Progress.BringDecks(c);
        c.GiveStamina(Math.Max(c.MaxStamina - c.Stamina, 0));
        if (next.ItemId != 0) c.Give(next.ItemId, next.Count);
        return new() { ReleaseClanId = clans, ReleaseFsId = cards };
    }

    /// <summary>Counts deeds for quests: the deed's number, and how often.</summary>
    [AccountWord] private static void Did(Call c, long deed, long times) => c.Did((Deed)deed, (int)times);
}
