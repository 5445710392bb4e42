namespace Client.Scenes.Menus;

/// <summary>When the characters of the home field say a line.</summary>
public enum ConditionType { None, Time, Greeting, FirstTalk, FriendFight, ShopFight, ChampionShip, Event, Progress, Max }
