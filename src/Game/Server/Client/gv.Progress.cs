using Nexa;

namespace Server.Common;

/// <summary>Stories, quests, clans and fighters' quests.</summary>
public sealed partial class gv
{
    /// <summary>The player's state in one grade of a fighter's quest. An update creates a new record, so that a kept one can be compared with it.</summary>
    public sealed class CharacterFightData(CharacterFightRow row)
    {
        public long CharacterFightId { get; } = row.CharacterFightId;
        public bool MissionCleared1 { get; } = row.MissionCleared1;
        public bool MissionCleared2 { get; } = row.MissionCleared2;
        public bool MissionCleared3 { get; } = row.MissionCleared3;
        public bool IsStockLimited { get; } = row.IsStockLimited;
        public int StockCount { get; } = row.StockCount;
        public int RecoverCount { get; } = row.RecoverCount;
    }

    /// <summary>A character who may be available today.</summary>
    public sealed class CharacterLotteryData(SyncHomeResponse.CharacterLotteryListParam row)
    {
        public long CharacterId { get; } = row.CharacterId;
        public bool IsFightable { get; } = row.IsFightable;
    }

    public Dictionary<long, CharacterFightData> UserCharacterFightList { get; } = [];
    public List<CharacterLotteryData> CharacterLotteryList { get; } = [];

    public void setUserStoriesList(StoryRow[] rows) => UserStoriesList = Refill(UserStoriesList, rows, row => Fill(new UserStory(), row));
    public void updateUserStoriesListByFight(StoryRow[] rows) => updateUserStoriesList(rows);
    public void updateUserStoriesListByCheckNewStory(StoryRow[] rows) => updateUserStoriesList(rows);

    public void updateUserStoriesList(StoryRow[] rows)
    {
        var known = UserStoriesList ??= [];
        var found = rows.Select(row => (Row: row, Story: known.Find(story => story.StoryId == row.StoryId))).ToArray();
        foreach (var (row, story) in found) Fill(story ?? Added(known, new UserStory()), row);
    }

    public void setUserClanInfoList(ClanInfoRow[] rows) => UserClanInfoList = Refill(UserClanInfoList, rows, row => new UserClanInfo
    {
        ClanId = row.ClanId,
        ClanLv = row.ClanLv,
        ClanExp = row.ClanExp,
        RankFightWins = row.RankFightWins,
    });

    public void updateUserClanInfo(long clanId, int clanLv, int clanExp, int rankFightWins)
    {
        var list = UserClanInfoList ??= [];
        var clan = list.Find(clan => clan.ClanId == clanId) ?? Added(list, new UserClanInfo { ClanId = clanId });
        (clan.ClanLv, clan.ClanExp, clan.RankFightWins) = (clanLv, clanExp, rankFightWins);
    }

    public void initUserQuestList() => (UserQuestList ??= []).Clear();

    public void addUserQuest(int questType, long questId, int count, bool isClear, bool isReceived) =>
        (UserQuestList ??= []).Add(new() { QuestType = questType, QuestId = questId, Count = count, IsClear = isClear, IsReceived = isReceived });

    public void setUserCharacterFightList(CharacterFightRow[] rows)
    {
        UserCharacterFightList.Clear();
        updateUserCharacterFightList(rows);
    }

    public void updateUserCharacterFightList(CharacterFightRow[] rows)
    {
        foreach (var row in rows) UserCharacterFightList[row.CharacterFightId] = new(row);
    }

    public void setCharacterLotteryList(SyncHomeResponse.CharacterLotteryListParam[] rows) =>
        Refill(CharacterLotteryList, rows, row => new CharacterLotteryData(row));

    private static T Added<T>(List<T> list, T item)
    {
        list.Add(item);
        return item;
    }

    private static UserStory Fill(UserStory story, StoryRow row)
    {
        story.StoryId = row.StoryId;
        story.IsNew = row.IsNew;
        story.MissionCleared1 = row.MissionCleared1;
        story.MissionCleared2 = row.MissionCleared2;
        story.MissionCleared3 = row.MissionCleared3;
        story.IsClear = row.IsClear;
        return story;
    }
}
