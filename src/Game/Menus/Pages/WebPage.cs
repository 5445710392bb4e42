namespace Client.Scenes.Menus;

/// <summary>
/// A page of the game's server within a rectangle of a screen, in the game's own hand. Links to other pages of the server are followed here,
/// and a button leads back; the address of any other link is the page's message. One file per subject: Loading, Setting.
/// </summary>
public sealed partial class WebPage : Component
{
    private const float BarAway = 18;

    /// <summary>The pages whose links led here.</summary>
    private readonly Stack<string> _trail = new();

    [Scene] private ScrollArea? _scroll;
    [Scene] private SceneObject? _paper, _missing;
    [Scene] private PrefabMap _patterns = new();

    public Action<string>? Message { get; set; }
    public Action<string>? Loaded { get; set; }
    public Action<string>? Failed { get; set; }
    /// <summary>Receives the number of a card whose picture was tapped, on screens where cards can be read.</summary>
    public Action<long>? CardTapped { get; set; }

    /// <summary>The page's own paper; off if the screen brings its own.</summary>
    public bool Paper { get => _paper?.Active == true; set => GameHelper.SetActive(_paper, value); }

    /// <summary>The height at which the page needs no scrolling.</summary>
    public float Height => Transform.Size.Y - _scroll!.Transform.Size.Y + Column.Size.Y;

    /// <summary>Ends in a later frame with <see cref="Loaded"/> or <see cref="Failed"/>, even if the address is refused.</summary>
    public void Load(string url)
    {
        _trail.Clear();
        Open(url);
    }

    public void SetVisibility(bool visible)
    {
        var group = Object.Get<Group>()!;
        (group.Alpha, group.BlocksTouches) = (visible ? 1 : 0, visible);
    }

    protected override void OnCreate()
    {
        // The bar is beside the text, and faint like everything on paper.
        if (_scroll?.VerticalBar is not Scrollbar bar) return;
        bar.Transform.AnchoredPosition += new Vector3(BarAway, 0, 0);
        bar.Object.All<Image>(Reach.Below, hidden: true)[0].Color = Color.White.WithAlpha(0.12f);
    }

    protected override void OnDestroyed()
    {
        if (Object != null) World.Destroy(Object);
    }

    private void Follow(string link)
    {
        if (IsLoading || !Uri.TryCreate(_address, link, out var address)) return;
        if (!IsOwn(address))
        {
            Message?.Invoke(address.AbsoluteUri);
            return;
        }

        _trail.Push(_address!.AbsoluteUri);
        Open(address.AbsoluteUri);
    }

    private void GoBack()
    {
        if (!IsLoading) Open(_trail.Pop());
    }
}
