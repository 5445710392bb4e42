namespace Client.DataModel;

public enum Grade : byte
{
    Zero = 0, One = 1, Two = 2, Three = 3,
}

/// <summary>The icon of a trigger card.</summary>
public enum TriggerId : byte
{
    None = 0, Critical = 1, Draw = 2, Stand = 3, Heal = 4,
}

/// <summary>Rarities that a pack's result can be filtered by.</summary>
public enum UnitRarity
{
    Any = 0, C = 1, R = 2, RR = 3, RRR = 4, Max = 5,
}

/// <summary>How much of a card is drawn on the board.</summary>
public enum CardForm
{
    Complete = 0, Simple = 1,
}
