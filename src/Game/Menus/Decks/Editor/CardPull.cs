using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>A finger on a card of the editor. It pulls the card out, or moves the list that the card is in.</summary>
/// <param name="Gesture">What the finger does.</param>
/// <param name="Cell">The cell that it touched.</param>
/// <param name="CardId">The card that was in the cell at the time: cells are reused.</param>
/// <param name="FromDeck">The card is above, in the deck.</param>
/// <param name="Exit">How far the card's centre was from the edge towards the other list.</param>
internal sealed record CardPull(Gesture Gesture, CardCell Cell, long CardId, bool FromDeck, float Exit)
{
    /// <summary>The lengths from which a pull counts as a flick, and lifts the card.</summary>
    private const float FlickLength = 50, LiftLength = 14;
    /// <summary>How straight a flick is: within about 26° of vertical. A pull towards the other list may slant until it is that close to horizontal.</summary>
    private const float CardFlickThreshold = 0.9f, Diagonal = 0.7071f;

    /// <summary>The picture that has come loose from the list.</summary>
    public StagingCard? Lifted { get; set; }
    /// <summary>Where the card was at the time: its list may move in the meantime.</summary>
    public Vector3 Place { get; } = Cell.MenuCard!.Transform.Position;
    /// <summary>The list follows the finger. Only a pull right out of the list still takes the card.</summary>
    public bool MovesList { get; private set; }

    public Vector2 Way => new(Gesture.TargetP1.X - Gesture.TargetP0.X, Gesture.TargetP1.Y - Gesture.TargetP0.Y);
    public bool IsUp => Way.Y > 0;
    /// <summary>A flick may be short: quick fingers are gone before a drag begins. A finger that lets go has meant the side that it was closer to.</summary>
    public bool IsFlick =>
        !MovesList && MathF.Abs(Gesture.Dot(Vector3.UnitY, FlickLength)) >= CardFlickThreshold || IsOver && IsLifting && MathF.Abs(Way.Y) >= FlickLength;
    public bool IsLifting => IsOut || !MovesList && !IsLevel && Gesture.Magnitude >= LiftLength;
    /// <summary>The pull turns the page, or moves the deck.</summary>
    public bool IsAside => Gesture.IsDragging && IsLevel && !IsOut;
    public bool IsOver => Gesture.Done || !Gesture.Enabled;

    private bool IsTowards => IsUp != FromDeck;
    private bool IsLevel => MathF.Abs(Way.X) >= Way.Length() * (IsTowards ? CardFlickThreshold : Diagonal);
    private bool IsOut => IsTowards && MathF.Abs(Way.Y) >= Exit + FlickLength;

    /// <summary>Decides, once a frame, whether the finger moves the list. Its first trembling doesn't count.</summary>
    public void Decide() => MovesList |= IsAside && Gesture.Magnitude >= FlickLength;
}
