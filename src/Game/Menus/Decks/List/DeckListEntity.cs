namespace Client.Scenes.Menus;

/// <summary>A deck as a small stage: its fighter before his moon, its name, what it lacks, and the card that leads it.</summary>
public sealed class DeckListEntity : CircularEntityMenu
{
    private const float LightSeconds = 0.2f;

    // By clan.
    [Scene] public long[] Clans = [];
    [Scene] public Texture[] PlaceTextures = [];
    [Scene] public Color[] Moons = [];
    [Scene] public Sprite[] Emblems = [];
    // By skin.
    [Scene] public long[] Skins = [];
    [Scene] public Sprite[] Fighters = [];

    [Scene] private RawImage? _place;
    [Scene] private Image? _moon, _fighter, _emblem;
    [Scene] private Label? _nameLabel, _noteLabel;
    [Scene] private MenuCard? _lead;
    [Scene] private SceneObject? _rim, _litRim, _alert;
    [Scene] public Color RestingPlaceColor = Color.White, RestingFigureColor = Color.White, AlertColor = Color.White;
    [Scene] public float RestingMoon = 0.44f;

    private Tween? _light;

    public new DeckListRecord? Record { get; private set; }
    public ModelDeck? Deck => Record?.Deck;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (base.Record is DeckListRecord record) SetupForSingle(record, isShowOnly: false);
    }

    /// <summary>For a bar that stands outside a list.</summary>
    /// <param name="record">Its deck.</param>
    /// <param name="isShowOnly">Another player's: nobody asks whether it may fight.</param>
    public void SetupForSingle(DeckListRecord record, bool isShowOnly)
    {
        Record = record;
        var deck = record.Deck;
        var clan = Math.Max(0, Array.IndexOf(Clans, deck.ClanId));
        _place!.Texture = PlaceTextures.SafeGetElementAt(clan);
        _emblem!.Sprite = Emblems.SafeGetElementAt(clan);
        _fighter!.Sprite = Fighters.SafeGetElementAt(Array.IndexOf(Skins, Skins.Contains(deck.SkinId) ? deck.SkinId : SupplyHelper.GetDefaultSkinId(deck.ClanId)));
        _nameLabel!.Text = deck.DeckName;
        GameHelper.SetActive(_lead, deck.FsCard != null);
        if (deck.FsCard is { } lead) _lead!.Setup(lead, record.IllustKit);
        Tell(deck, isShowOnly);
        Light(record.IsLit ? 1 : 0);
    }

    /// <summary>The chosen deck's stage is lit; the others lie in the dusk.</summary>
    public void SetLit(bool lit)
    {
        _light?.Stop();
        _light = Tween.Run(this, lit ? 0 : 1, lit ? 1 : 0, LightSeconds, Ease.OutQuad, Light);
    }

    public override void Reset()
    {
        base.Reset();
        _light?.Stop();
        _lead?.Reset();
        Record = null;
    }

    /// <summary>Whose it is, or why it can't fight.</summary>
    private void Tell(ModelDeck deck, bool isShowOnly)
    {
        deck.SetCanUseFightDeck();
        var lacks = !isShowOnly && !deck.CanUseFightDeck;
        GameHelper.SetActive(_alert, lacks);
        _noteLabel!.Text = lacks ? Lack(deck) : GameData.ClanIdToClanName(deck.ClanId);
        _noteLabel.Color = lacks ? AlertColor : Color.White;
    }

    private static string Lack(ModelDeck deck)
    {
        var missing = DeckRules.Cards - deck.DeckCardCount;
        return missing > 0 ? GameData.GetLocalizedText("MENUS_DECKLIST_SHORT", missing)
            : deck.ContainsNotHasCard ? GameData.GetLocalizedText("MENUS_DECKLIST_NOT_OWNED", deck.NotHasCardCount)
            : GameData.GetLocalizedText("MENUS_DECKLIST_BROKEN");
    }

    private void Light(float light)
    {
        var clan = Math.Max(0, Array.IndexOf(Clans, Deck?.ClanId ?? 0));
        _place!.Color = Color.Mix(RestingPlaceColor, Color.White, light);
        _fighter!.Color = Color.Mix(RestingFigureColor, Color.White, light);
        _moon!.Color = Moons.SafeGetElementAt(clan) with { A = float.Lerp(RestingMoon, 1, light) };
        GameHelper.SetActive(_rim, light < 0.5f);
        GameHelper.SetActive(_litRim, light >= 0.5f);
    }
}
