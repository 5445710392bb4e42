namespace Client.DataModel;

/// <summary>Why the game starts again. The larger number wins.</summary>
public enum ResetReason
{
    None = 0, AssetDownloaded = 1, EndOfTutorial = 2, AssetVersionChanged = 3, BackToTitle = 4, Maintenance = 5, AppUpdate = 6, AccountLock = 7,
    Fatal = 8,
}

public enum DialogFormat
{
    DefaultS = 0, DefaultM = 1, DefaultL = 2,
}

public enum SearchUserType
{
    None = 0, FriendId = 1, FacebookId = 2, TwitterId = 3, LINEId = 4, UserName = 5,
}

public enum InformationKind
{
    None = 0, Information = 10, Update = 11, Maintenance = 12, BugFixes = 13, Event = 21, Shop = 22, Campaign = 23,
}

/// <summary>The screen to which a quest leads.</summary>
public enum QuestJumpId
{
    None = 0, FigthSelect = 3, FriendMenuDialog = 11, StoryTop = 20, FightTop = 30, CharacterFightTop = 31, Training = 32, Challenge = 33,
    RankFight = 34, DeckCustomSelect = 41, DeckView = 42, DeckBoard = 43, MyRoomTop = 50, RoomShopDialog = 53, PackTop = 60, ProfileTop = 70,
    ShpReward = 71, SeasonEventTop = 80, ClanEventTop = 90, ElementalEventTop = 100,
}
