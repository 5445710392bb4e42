namespace Client.Scenes.Menus;

/// <summary>
/// A page of the game's server within a rectangle of a screen, in the game's own hand. It shows only what lies below
/// <see cref="Director.HtmlServerRoot"/>. Links that stay there are followed here; the address of any other is the page's message.
/// </summary>
public sealed partial class WebPage : Component
{
    private const float BarAway = 18;

    private readonly Dictionary<string, Sprite> _pictures = [];
    private int _asked;
    private Uri? _address;

    [Scene] private ScrollArea? _scroll;
    [Scene] private SceneObject? _paper, _missing;
    [Scene] private PrefabMap _patterns = new();

    public Action<string>? Message { get; set; }
    public Action<string>? Loaded { get; set; }
    public Action<string>? Failed { get; set; }
    /// <summary>It always ends, in one of the two.</summary>
    public bool IsLoading { get; private set; }
    public bool HasFailed { get; private set; }

    /// <summary>Off where the screen brings its own.</summary>
    public bool Paper { get => _paper?.Active == true; set => GameHelper.SetActive(_paper, value); }

    /// <summary>The answer comes in a later frame, also when the address is refused.</summary>
    public void Load(string url)
    {
        var asked = ++_asked;
        IsLoading = true;
        _address = new(Director.HtmlServerRoot);
        var allowed = Uri.TryCreate(url, UriKind.Absolute, out var address) && _address.IsBaseOf(address);
        if (allowed) _address = address;
        (allowed ? Web.Get(url) : Refuse(url)).Completed += op =>
        {
            if (this == null || asked != _asked) return;
            var reply = ((AsyncOp<WebReply>)op).Result;
            if (reply is { Error: null, Code: < 400 }) Fetch(PageReader.Read(reply.Text), asked);
            else End($"{url}: {reply?.Error ?? reply?.Code.ToString() ?? op.Error}");
        };
    }

    public void SetVisibility(bool visible)
    {
        var group = Object.Get<Group>()!;
        (group.Alpha, group.BlocksTouches) = (visible ? 1 : 0, visible);
    }

    protected override void OnCreate()
    {
        // The bar stands beside the text, lightly, as everything on paper.
        if (_scroll?.VerticalBar is not Scrollbar bar) return;
        bar.Transform.AnchoredPosition += new Vector3(BarAway, 0, 0);
        bar.Object.All<Image>(Reach.Below, hidden: true)[0].Color = Color.White.WithAlpha(0.12f);
    }

    protected override void OnDestroyed()
    {
        if (Object != null) World.Destroy(Object);
    }

    private static AsyncOp<WebReply> Refuse(string url) => Background.Run("a refused page", () => new WebReply(0, new Dictionary<string, string>(), [], $"'{url}' isn't below {Director.HtmlServerRoot}"));

    /// <summary>The page waits for its pictures, so that nothing jumps. One that can't be had stays empty.</summary>
    private void Fetch(List<PagePiece> pieces, int asked)
    {
        var missing = pieces.SelectMany(piece => piece is PageFields fields ? fields.Fields.SelectMany(field => field) : [piece]).OfType<PagePicture>()
            .Select(picture => picture.Source).Where(source => FindPicture(source) == null && Uri.TryCreate(_address, source, out var at) && new Uri(Director.HtmlServerRoot).IsBaseOf(at)).Distinct().ToArray();
        var open = missing.Length;
        if (open == 0) Arrive(pieces);
        foreach (var source in missing)
        {
            Web.Get(new Uri(_address!, source).AbsoluteUri).Completed += op =>
            {
                if (this == null || asked != _asked) return;
                if (((AsyncOp<WebReply>)op).Result is { Error: null, Code: < 400 } reply) Keep(source, reply.Body);
                if (--open == 0) Arrive(pieces);
            };
        }
    }

    private void Keep(string source, byte[] file)
    {
        try { _pictures[source] = Sprite.Whole(PictureForms.Decode(source, file)); }
        catch (InvalidDataException e) { Log.Warn($"{source}: {e.Message}"); }
    }

    /// <summary>"atlas@name" is one of the game's own, if its bundle is open.</summary>
    private Sprite? FindPicture(string source) => source.Split('@') is [var atlas, var name] ? Assets.Find<Atlas>(atlas)?.Get(name) : _pictures.GetValueOrDefault(source);

    private void Arrive(List<PagePiece> pieces)
    {
        Set(pieces);
        End(null);
    }

    private void End(string? error)
    {
        (IsLoading, HasFailed) = (false, error != null);
        GameHelper.SetActive(_missing, HasFailed);
        if (error == null)
        {
            Loaded?.Invoke(_address!.AbsoluteUri);
            return;
        }

        Log.Warn($"A page can't be shown: {error}");
        Set([]);
        Failed?.Invoke(error);
    }

    private void Follow(string link)
    {
        if (!Uri.TryCreate(_address, link, out var address)) return;
        if (new Uri(Director.HtmlServerRoot).IsBaseOf(address)) Load(address.AbsoluteUri);
        else Message?.Invoke(address.AbsoluteUri);
    }
}
