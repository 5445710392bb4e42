using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>A finger on a card of the editor.</summary>
/// <param name="Gesture">What the finger does.</param>
/// <param name="Cell">What it touched.</param>
/// <param name="CardId">The card that was there then: cells are used again.</param>
/// <param name="FromDeck">The card stands above.</param>
internal sealed record CardPull(Gesture Gesture, CardCell Cell, long CardId, bool FromDeck)
{
    /// <summary>From here on it counts as a flick.</summary>
    private const float FlickLength = 50, LiftLength = 14;
    /// <summary>How straight: within about 26° of up or down.</summary>
    private const float CardFlickThreshold = 0.9f;

    /// <summary>The picture that has come loose.</summary>
    public StagingCard? Lifted { get; set; }

    public Vector2 Way => new(Gesture.TargetP1.X - Gesture.TargetP0.X, Gesture.TargetP1.Y - Gesture.TargetP0.Y);
    public bool IsUp => Way.Y > 0;
    /// <summary>However short it was: quick fingers are gone before a drag begins. Who lets go has meant the side that he was nearer to.</summary>
    public bool IsFlick => MathF.Abs(Gesture.Dot(Vector3.UnitY, FlickLength)) >= CardFlickThreshold || IsOver && IsLifting && MathF.Abs(Way.Y) >= FlickLength;
    public bool IsLifting => Gesture.Magnitude >= LiftLength && MathF.Abs(Way.Y) > MathF.Abs(Way.X);
    /// <summary>The pull turns the page, or moves the deck.</summary>
    public bool IsAside => Gesture.IsDragging && MathF.Abs(Way.X) > MathF.Abs(Way.Y);
    public bool IsOver => Gesture.Done || !Gesture.Enabled;
}
