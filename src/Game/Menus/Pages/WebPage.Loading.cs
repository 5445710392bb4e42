using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>Fetches a page and its pictures, all from below <see cref="Director.HtmlServerRoot"/> and nowhere else.</summary>
public sealed partial class WebPage
{
    /// <summary>Comes before a card's number, where other pictures name an atlas.</summary>
    private const string Card = "card@";

    private readonly Dictionary<Uri, Sprite> _pictures = [];
    private readonly Dictionary<string, Sprite> _cards = [];
    private int _asked;
    private Uri? _address;

    public bool IsLoading { get; private set; }
    public bool HasFailed { get; private set; }

    private static bool IsOwn(Uri address) => Uri.TryCreate(Director.HtmlServerRoot, UriKind.Absolute, out var root) && root.IsBaseOf(address);

    private void Open(string url)
    {
        IsLoading = true;
        var own = Uri.TryCreate(url, UriKind.Absolute, out var address) && IsOwn(address);
        Await(own ? Web.Get(url) : Refuse(), reply =>
        {
            _address = own ? address : new(Director.HtmlServerRoot);
            if (reply is { Error: null, Code: < 400 }) Fetch(PageReader.Read(reply.Text));
            else End([], $"{url}: {reply?.Error ?? $"{reply?.Code}"}");
        }, ++_asked);
    }

    private static AsyncOp<WebReply> Refuse() =>
        Background.Run("a refused page", () => new WebReply(0, new Dictionary<string, string>(), [], $"isn't below {Director.HtmlServerRoot}"));

    /// <summary>Handles an answer, unless another page has been requested since or this one is gone.</summary>
    private void Await(AsyncOp<WebReply> answer, Action<WebReply?> act, int asked) => answer.Completed += _ =>
    {
        if (this != null && asked == _asked) act(answer.Result);
    };

    /// <summary>The page waits for its pictures, so that nothing jumps. One that can't be loaded stays empty.</summary>
    private void Fetch(List<PagePiece> pieces)
    {
        var pictures = pieces.SelectMany(piece => piece is PageFields page ? page.Fields.SelectMany(field => field) : [piece]).OfType<PagePicture>();
        var wanted = pictures.Select(picture => picture.Source).Where(source => FindPicture(source) == null).Distinct()
            .ToLookup(source => source.StartsWith(Card, StringComparison.Ordinal));
        var missing = wanted[false].Select(AddressOf).OfType<Uri>().Where(IsOwn).Distinct().ToArray();
        var open = missing.Length + wanted[true].Count();
        if (open == 0) End(pieces, null);
        foreach (var source in wanted[true])
        {
            var (id, asked) = (CardOf(source), _asked);
            Run(AssetBundleManager.CoTake<Texture>(GameData.UnitIdToCardAssetBundleName(id), GameData.UnitIdToCardTextureName(id), picture =>
            {
                if (asked != _asked) return;
                if (picture != null) _cards[source] = Sprite.Whole(picture);
                if (--open == 0) End(pieces, null);
            }));
        }

        foreach (var address in missing)
        {
            Await(Web.Get(address.AbsoluteUri), reply =>
            {
                if (reply is { Error: null, Code: < 400 }) Keep(address, reply.Body);
                if (--open == 0) End(pieces, null);
            }, _asked);
        }
    }

    private void Keep(Uri address, byte[] file)
    {
        try { _pictures[address] = Sprite.Whole(PictureForms.Decode(address.AbsolutePath, file)); }
        catch (InvalidDataException e) { Log.Warn($"{address}: {e.Message}"); }
    }

    /// <summary>The number of the card whose picture is wanted; 0 for any other picture.</summary>
    private static long CardOf(string source) =>
        source.StartsWith(Card, StringComparison.Ordinal) && long.TryParse(source[Card.Length..], out var number) ? number : 0;

    /// <summary>"atlas@name" is one of the game's own pictures, if its bundle is open.</summary>
    private Sprite? FindPicture(string source) =>
        _cards.TryGetValue(source, out var card) ? card
        : source.Split('@') is [var atlas, var name] ? Assets.Find<Atlas>(atlas)?.Get(name)
        : AddressOf(source) is { } address ? _pictures.GetValueOrDefault(address)
        : null;

    private Uri? AddressOf(string source) => Uri.TryCreate(_address, source, out var address) ? address : null;

    private void End(List<PagePiece> pieces, string? error)
    {
        (IsLoading, HasFailed) = (false, error != null);
        GameHelper.SetActive(_missing, HasFailed);
        Set(pieces);
        if (error == null)
        {
            Loaded?.Invoke(_address!.AbsoluteUri);
            return;
        }

        Log.Warn($"A page can't be shown. {error}");
        Failed?.Invoke(error);
    }
}
