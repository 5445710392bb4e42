namespace Sixfold.LocalServer.Api;

/// <summary>Quests and the grades that they lead to.</summary>
internal static class Quests
{
    public static GetQuestListResponse GetQuestList(Call c) => new();

    /// <summary>Never refuses: what isn't there or was received already is passed over.</summary>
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
        c.Player.Grade = next.Grade;
        c.RenewQuests();
        c.GiveStamina(Math.Max(c.MaxStamina - c.Stamina, 0));
        if (next.ItemId != 0) c.Give(next.ItemId, next.Count);
        var clans = c.Master.Get<ClanDataTable>().Records.Where(clan => clan.ReleaseFG == next.Grade).Select(clan => clan.Id).ToArray();
        // A clan without its first card stays locked on screen.
        var cards = c.Master.Get<ClanFSDataTable>().Records.Where(row => clans.Contains(row.ClanId)).Select(row => row.CardId[0]).ToArray();
        foreach (var card in cards) c.Give(card);
        return new() { ReleaseClanId = clans, ReleaseFsId = cards };
    }
}
