namespace Sixfold.Engine;

/// <summary>
/// A window onto larger content. Code may move the content at any time: the area only looks at where it is.
/// While disabled, the content stays where it is and no finger moves it, but taps still reach what it shows.
/// </summary>
public partial class ScrollArea : Component, IBeginDrag, IDrag, IEndDrag, IWheel
{
    [Scene] public Transform? Content { get; set; }
    [Scene] public Transform? Viewport { get; set; }
    [Scene] public bool Horizontal { get; set; }
    [Scene] public bool Vertical { get; set; } = true;
    /// <summary>Off: the content stops at its ends instead of springing back.</summary>
    [Scene] public bool Elastic { get; set; } = true;
    [Scene] public Scrollbar? HorizontalBar { get; set; }
    [Scene] public Scrollbar? VerticalBar { get; set; }
    [Scene] public ControlEvent<Vector2> Changed { get; private set; } = new();

    /// <summary>How fast the content glides, in pixels per second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>0 to 1 on each axis; vertical 1 = top. Content that fits reads 0.</summary>
    public Vector2 Position
    {
        get
        {
            if (!Ready) return default;
            var hidden = Hidden;
            var at = -Corner;
            return new(Horizontal && hidden.X > 0 ? Math.Clamp(at.X / hidden.X, 0, 1) : 0, Vertical && hidden.Y > 0 ? Math.Clamp(at.Y / hidden.Y, 0, 1) : 0);
        }
        set
        {
            if (!Ready) return;
            Hold();
            var (low, high) = Range;
            Move(high + (low - high) * value - Corner);
        }
    }

    /// <summary>There is more content than room, and fingers may move it.</summary>
    public bool Scrolls => Running && Ready && (ScrollsX || ScrollsY);

    private bool Ready => Content != null && View != null;
    private bool ScrollsX => Horizontal && Hidden.X > Slack;
    private bool ScrollsY => Vertical && Hidden.Y > Slack;
    private Transform View => Viewport != null ? Viewport : Transform;

    /// <summary>How much larger the content is than its window.</summary>
    private Vector2 Hidden => Extent - View.Size;
    private Vector2 Extent => Content!.Size * new Vector2(Content.LocalScale.X, Content.LocalScale.Y);

    /// <summary>The content's lower left corner, measured from the window's.</summary>
    private Vector2 Corner
    {
        get
        {
            var place = Content!.LocalPosition;
            return new Vector2(place.X, place.Y) - Content.Pivot * Extent - View.Box.Min;
        }
    }

    /// <summary>Where that corner may be. Content that fits doesn't move and stays on the side of its pivot.</summary>
    private (Vector2 Low, Vector2 High) Range
    {
        get
        {
            var room = -Hidden;
            var rest = Vector2.Max(room, Vector2.Zero) * Content!.Pivot;
            return (new(room.X < 0 ? room.X : rest.X, room.Y < 0 ? room.Y : rest.Y), rest);
        }
    }

    /// <summary>How far the content would have to move to be within its range.</summary>
    private Vector2 Outside
    {
        get
        {
            var (low, high) = Range;
            return Vector2.Clamp(Corner, low, high) - Corner;
        }
    }

    /// <summary>Moves the content along the axes that scroll.</summary>
    private void Move(Vector2 way)
    {
        way *= new Vector2(Horizontal ? 1 : 0, Vertical ? 1 : 0);
        if (way != default) Content!.AnchoredPosition += new Vector3(way, 0);
    }
}
