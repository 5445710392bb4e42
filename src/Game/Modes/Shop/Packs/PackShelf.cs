namespace Client.Scenes.Menus;

/// <summary>All packs at a glance, below the counter. The one that is tapped appears on it, with some of its rarest cards behind it.</summary>
public sealed class PackShelf : Component
{
    private const float UnfoldSeconds = 0.25f;
    private const int Rarest = (int)UnitRarity.RRR;

    [Scene] private Transform? _row;
    [Scene] private SceneObject? _placePrefab;
    [Scene] private MenuCard[] _hopes = [];

    private readonly List<PackPlace> _places = [];
    private long _shown;
    /// <summary>How far the rare cards have come out from behind the pack.</summary>
    private float _unfolded;

    /// <summary>The page of the tapped pack, from 1; 0 when none was tapped since the last tick.</summary>
    public int ChosenPage { get; private set; }

    /// <summary>The rare cards step back while a film shows more of them.</summary>
    public bool HidesHopes { get; set; }

    public void Forget() => ChosenPage = 0;

    public void Setup(ModelOpenPack model)
    {
        foreach (var place in _places) World.Destroy(place.Object);
        _places.Clear();
        // A single pack is already on the counter.
        for (var page = 1; page <= model.PackRecords.Count && model.PackRecords.Count > 1; page++)
        {
            var place = World.Copy(_placePrefab!).Get<PackPlace>()!;
            place.Transform.SetParent(_row, keep: false);
            GameHelper.SetActive(place, true);
            place.Setup(page, model.TextureMap[model.GetPackRecord(page).ScrollBannerAssetName], chosen => ChosenPage = chosen);
            _places.Add(place);
        }
    }

    public void Choose(OpenPackRecord pack, ModelOpenPack model)
    {
        foreach (var place in _places) place.Choose(place.Page == model.CurrentPackPage);
        if (_shown == pack.Id) return;
        _shown = pack.Id;
        long[] cards = [.. PackOdds.Of(GameData.Master, pack.Id).SelectMany(part => part.Chances.Keys).Distinct()
            .Where(card => GameData.UnitTable?[card] is { Rarity: Rarest, IsSp: false }).OrderBy(_ => Chance.Show.Float()).Take(_hopes.Length)];
        for (var i = 0; i < _hopes.Length; i++)
        {
            GameHelper.SetActive(_hopes[i], i < cards.Length);
            if (i < cards.Length) _hopes[i].Setup(cards[i], model.GetIllustKit());
        }

        Unfold(0);
    }

    protected override void OnFrame()
    {
        var way = HidesHopes ? -1 : 1;
        if (_unfolded != (HidesHopes ? 0 : 1)) Unfold(Math.Clamp(_unfolded + way * Clock.Delta / UnfoldSeconds, 0, 1));
    }

    /// <summary>Moves the rare cards out from behind the pack. Their parents are already in the final places.</summary>
    private void Unfold(float part)
    {
        _unfolded = part;
        part = Tween.At(Ease.OutBack, part);
        foreach (var card in _hopes)
        {
            card.Transform.AnchoredPosition = new(0, -120 * (1 - part), 0);
            card.Transform.LocalScale = new(_unfolded == 0 ? 0 : 0.6f + 0.4f * part);
        }
    }
}

/// <summary>One pack on the shelf.</summary>
public sealed class PackPlace : Component
{
    [Scene] private RawImage? _packImage;
    [Scene] private SceneObject? _light;

    private Action<int>? _choose;

    public int Page { get; private set; }

    public void Setup(int page, Texture? picture, Action<int> choose)
    {
        (Page, _choose) = (page, choose);
        if (_packImage != null) (_packImage.Texture, _packImage.Enabled) = (picture, picture != null);
    }

    public void Choose(bool chosen)
    {
        GameHelper.SetActive(_light, chosen);
        if (_packImage != null) _packImage.Transform.LocalScale = new(chosen ? 1.2f : 1);
    }

    [SceneCall] private void OnClicked() => _choose?.Invoke(Page);

    protected override void OnDestroyed() => ResourceHelper.ReleaseUGuiRawImage(_packImage);
}
