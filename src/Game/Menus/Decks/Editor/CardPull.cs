using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>A finger on a card of the editor. It pulls the card out, or moves the list that the card lies in.</summary>
/// <param name="Gesture">What the finger does.</param>
/// <param name="Cell">The cell that it touched.</param>
/// <param name="CardId">The card that was there then: cells are used again.</param>
/// <param name="FromDeck">The card stands above, in the deck.</param>
/// <param name="Exit">How far the card's middle was from the edge towards the other list.</param>
internal sealed record CardPull(Gesture Gesture, CardCell Cell, long CardId, bool FromDeck, float Exit)
{
    /// <summary>From these lengths on a pull counts as a flick, and lifts the card.</summary>
    private const float FlickLength = 50, LiftLength = 14;
    /// <summary>How straight a flick is: within about 26° of up or down. A pull towards the other list may slant until it is as near to the level.</summary>
    private const float CardFlickThreshold = 0.9f, Diagonal = 0.7071f;

    /// <summary>The picture that has come loose.</summary>
    public StagingCard? Lifted { get; set; }
    /// <summary>Where the card was then: its list may move meanwhile.</summary>
    public Vector3 Place { get; } = Cell.MenuCard!.Transform.Position;
    /// <summary>The list goes along with the finger. Only a way right out of it still takes the card.</summary>
    public bool MovesList { get; private set; }

    public Vector2 Way => new(Gesture.TargetP1.X - Gesture.TargetP0.X, Gesture.TargetP1.Y - Gesture.TargetP0.Y);
    public bool IsUp => Way.Y > 0;
    /// <summary>A flick may be short: quick fingers are gone before a drag begins. A finger that lets go has meant the side that it was nearer to.</summary>
    public bool IsFlick =>
        !MovesList && MathF.Abs(Gesture.Dot(Vector3.UnitY, FlickLength)) >= CardFlickThreshold || IsOver && IsLifting && MathF.Abs(Way.Y) >= FlickLength;
    public bool IsLifting => IsOut || !MovesList && !IsLevel && Gesture.Magnitude >= LiftLength;
    /// <summary>The pull turns the page, or moves the deck.</summary>
    public bool IsAside => Gesture.IsDragging && IsLevel && !IsOut;
    public bool IsOver => Gesture.Done || !Gesture.Enabled;

    private bool IsTowards => IsUp != FromDeck;
    private bool IsLevel => MathF.Abs(Way.X) >= Way.Length() * (IsTowards ? CardFlickThreshold : Diagonal);
    private bool IsOut => IsTowards && MathF.Abs(Way.Y) >= Exit + FlickLength;

    /// <summary>Decides, once a frame, whether the finger moves the list. Its first trembling decides nothing.</summary>
    public void Decide() => MovesList |= IsAside && Gesture.Magnitude >= FlickLength;
}
