namespace Server.Common;

/// <summary>What the server reports, kept in records that only <see cref="gv"/> changes.</summary>
public sealed partial class gv
{
    /// <summary>The player's own record.</summary>
    public sealed class UserData
    {
        public long Id { get; internal set; }
        public long FriendId { get; internal set; }
        public string Name { get; internal set; } = "";
        public long PaidGem { get; internal set; }
        public long FreeGem { get; internal set; }
        public long Coin { get; internal set; }
        public long EventCoin { get; internal set; }
        public long Shp { get; internal set; }
        public int Stamina { get; internal set; }
        public int MaxStamina { get; internal set; }
        public DateTime LastRecoveredTime { get; internal set; }
        public int RecoverStaminaCount { get; internal set; }
        public long TutorialStep { get; internal set; }
        public long PresentCount { get; internal set; }
        public long AchievedCountQuest { get; internal set; }
        public long AchievedCountMission { get; internal set; }
        public long UnreadInformationCount { get; internal set; }
        public long EmblemCount { get; internal set; }
        public int Rank { get; internal set; }
        public long RankPoint { get; internal set; }
        public long RankStreaks { get; internal set; }
        public int RankRecentResults { get; internal set; }
        public int RankFightCount { get; internal set; }
        public long RankUpFight { get; internal set; }
        public long Title { get; internal set; }
        public long Emblem { get; internal set; }
        public string Comment { get; internal set; } = "";
        public int Fg { get; internal set; }
        public int BirthYYYYMM { get; internal set; }
        public int PostCount { get; internal set; }
        public int GoodCount { get; internal set; }
        public bool IsActiveDailyPass { get; internal set; }
        public DateTime DailyPassLimitDate { get; internal set; }
        public long NowShopTournamentId { get; internal set; }
        public long HomeSkinId { get; internal set; }

        public long TotalGem => PaidGem + FreeGem;
    }

    /// <summary>The player's standing with a clan.</summary>
    public sealed class UserClanInfo
    {
        public long ClanId { get; internal set; }
        public int ClanLv { get; internal set; }
        public int ClanExp { get; internal set; }
        public int RankFightWins { get; internal set; }
    }

    /// <summary>Progress of an episode.</summary>
    public sealed class UserStory
    {
        public long StoryId { get; internal set; }
        public bool IsNew { get; internal set; }
        public bool MissionCleared1 { get; internal set; }
        public bool MissionCleared2 { get; internal set; }
        public bool MissionCleared3 { get; internal set; }
        public bool IsClear { get; internal set; }
    }

    public sealed class UserDeck
    {
        public long DeckId { get; internal set; }
        public string DeckName { get; internal set; } = "";
        public long FightBGId { get; internal set; }
        public long SleeveId { get; internal set; }
        public long FightSkinId { get; internal set; }
        public long ClanId { get; internal set; }
        public long FsCardId { get; internal set; }
        public List<long> CardId { get; internal set; } = [];
        public List<long> Trigger { get; internal set; } = [];
    }

    /// <summary>A deck on the deck board.</summary>
    public sealed class Recipe
    {
        public long RecipeId { get; internal set; }
        public string UserName { get; internal set; } = "";
        public string DeckName { get; internal set; } = "";
        public long ClanId { get; internal set; }
        public long FsCardId { get; internal set; }
        public List<long> CardId { get; internal set; } = [];
        public List<long> Trigger { get; internal set; } = [];
        public int PlayingTag { get; internal set; }
        public int BuildTag { get; internal set; }
        public int ConceptTag { get; internal set; }
        public int TitleTag { get; internal set; }
        public string Comment { get; internal set; } = "";
        public int GoodCount { get; internal set; }
        public bool IsGood { get; internal set; }
        public DateTime CreationDate { get; internal set; }
    }

    /// <summary>Progress of a quest.</summary>
    public sealed class UserQuest
    {
        public int QuestType { get; internal set; }
        public long QuestId { get; internal set; }
        public int Count { get; internal set; }
        public bool IsClear { get; internal set; }
        public bool IsReceived { get; internal set; }
    }

    /// <summary>A change of what the player owns; gains are positive.</summary>
    public sealed class ItemTrade
    {
        public int Type { get; internal set; }
        public long ObjectId { get; internal set; }
        public long Count { get; internal set; }
    }
}
