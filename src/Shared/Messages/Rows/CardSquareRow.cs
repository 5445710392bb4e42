namespace Nexa;

/// <summary>A square of the event's board that holds something.</summary>
public class CardSquareRow : Row
{
    public int SquareId { get => Get<int>(); init => Put(value); }
    /// <summary>0 nothing, 1 card, 2 token.</summary>
    public int SpecialCardSquareType { get => Get<int>(); init => Put(value); }
    public int Index { get => Get<int>(); init => Put(value); }
}
