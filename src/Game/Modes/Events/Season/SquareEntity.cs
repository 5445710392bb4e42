namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>A square of the board.</summary>
public sealed partial class SquareEntity : Component
{
    public enum SquareType { Empty, Checker, Fight, SpecialCard, NormalCard, Forward, Return, Token }
}
