namespace Client.DataModel;

public enum FightType
{
    None = 0, Rank = 1, Friend = 11, Story = 21, Character = 31, SeasonQualifying = 41, SeasonFinalGame = 42, ClanEvent = 51, Shop = 61,
    ShopSenior = 62, ElementalEvent = 71, Tutorial = 91, Training = 92, Challenge = 93, Debug = 99,
}

public enum FightRole
{
    None = 0, Player = 1, Spectator = 2,
}

/// <summary>How a fight ended for the player.</summary>
public enum FightWinningId
{
    None = 0, Win = 1, Lose = 2, Draw = 3,
}

/// <summary>Lowest to highest.</summary>
public enum RankFightRankId
{
    Rookie = 0, E3 = 1, E2 = 2, E1 = 3, D3 = 4, D2 = 5, D1 = 6, C3 = 7, C2 = 8, C1 = 9, B3 = 10, B2 = 11, B1 = 12, A3 = 13, A2 = 14, A1 = 15, S = 16,
    Legend = 17,
}

/// <summary>How a saved fight is written.</summary>
public enum SaveDataFormat
{
    Invalid = -1, Binary = 0, Json = 1, Encrypted = 2,
}
