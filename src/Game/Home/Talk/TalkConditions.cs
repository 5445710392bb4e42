namespace Client.Scenes.Menus;

/// <summary>The current conditions for the choice of a line. A manager and its assemblers share one instance.</summary>
public sealed class TalkConditions
{
    /// <summary>A flag for each <see cref="ConditionType"/>.</summary>
    public bool[] CurrentStatus { get; } = new bool[(int)ConditionType.Max];
    /// <summary>The name of the friend who sent an invitation.</summary>
    public string FriendName { get; set; } = "";

    /// <summary>The next line is the first one on this visit.</summary>
    public bool StatusGreeting { get => this[ConditionType.Greeting]; set => this[ConditionType.Greeting] = value; }
    public bool StatusFriendFight { get => this[ConditionType.FriendFight]; set => this[ConditionType.FriendFight] = value; }
    public bool StatusShopFight { get => this[ConditionType.ShopFight]; set => this[ConditionType.ShopFight] = value; }
    public bool StatusChampionShip { get => this[ConditionType.ChampionShip]; set => this[ConditionType.ChampionShip] = value; }
    public bool StatusEvent { get => this[ConditionType.Event]; set => this[ConditionType.Event] = value; }

    public bool this[ConditionType type] { get => CurrentStatus[(int)type]; private set => CurrentStatus[(int)type] = value; }
}
