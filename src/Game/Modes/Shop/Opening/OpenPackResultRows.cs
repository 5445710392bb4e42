using Client.Scripts;

namespace Client.Scenes.Menus;

public sealed class UIOpenPackResultRarityRecord : CircularRecordMenu
{
    public UIOpenPackResultRarityRecord(UnitRarity rarity) => (Rarity, PrefabKey) = (rarity, "OpenPackResultRarity");

    public UnitRarity Rarity { get; }
}

/// <summary>The heading above the cards of a rarity.</summary>
public sealed class UIOpenPackResultRarityEntity : CircularEntityMenu
{
    [Scene] private Label? _titleLabel;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (_titleLabel != null) _titleLabel.Text = GameData.GetLocalizedText($"OPENPACK_RARITY_{((UIOpenPackResultRarityRecord)Record!).Rarity}");
    }
}

public sealed class UIOpenPackResultLineCardsRecord : CircularRecordMenu
{
    /// <param name="cards">The cards, side by side.</param>
    /// <param name="model">Has the pictures.</param>
    /// <param name="detail">Called when a card is tapped.</param>
    /// <param name="rarest">A single card, large in the light.</param>
    public UIOpenPackResultLineCardsRecord(List<ModelDischargeCard> cards, ModelMenuBase model, Action<long> detail, bool rarest = false)
    {
        (ModelDischargeCards, IllustKit, SpritePool, CardDetailCallback) = (cards, model.GetIllustKit(), model.SpritePool, detail);
        PrefabKey = rarest ? "OpenPackResultRarest" : "OpenPackResultLineCards";
    }

    public List<ModelDischargeCard> ModelDischargeCards { get; }
    public IllustKit? IllustKit { get; }
    public SpritePool SpritePool { get; }
    public Action<long> CardDetailCallback { get; }
}

public sealed class UIOpenPackResultLineCardsEntity : CircularEntityMenu
{
    [Scene] private UIOpenPackResultCard[] _resultCards = [];
    private Vector3[] _places = [];

    /// <summary>Sets up the line. If there are fewer cards than places, they are centred.</summary>
    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (_places.Length == 0) _places = [.. _resultCards.Select(card => card.Transform.AnchoredPosition)];
        var record = (UIOpenPackResultLineCardsRecord)Record!;
        var free = _places.Length - record.ModelDischargeCards.Count;
        var shift = free > 0 ? free * (_places[1] - _places[0]) / 2 : Vector3.Zero;
        for (var i = 0; i < _resultCards.Length; i++)
        {
            _resultCards[i].Transform.AnchoredPosition = _places[i] + shift;
            _resultCards[i].Inititalize(record.ModelDischargeCards.ElementAtOrDefault(i), record.IllustKit, record.SpritePool, record.CardDetailCallback);
        }
    }

    public override void Reset()
    {
        base.Reset();
        foreach (var card in _resultCards) card.Reset();
    }
}

/// <summary>A drawn card. One that became material is greyed out behind what it is worth.</summary>
public sealed class UIOpenPackResultCard : Component
{
    [Scene] public Group? CardCanvas, MaterialCanvas;
    [Scene] public MenuCard? OpenCard;
    [Scene] public Label? CountLabel, MaterialLabel;
    [Scene] public Image? MaterialIcon;
    [Scene] public SceneObject? CountObject;
    [Scene] private MenuCard? _known;
    [Scene] private SceneObject? _paperObject;
    [Scene] private Image? _paperIcon;
    [Scene] private Label? _paperLabel;

    private Action<long>? _callback;

    public ModelDischargeCard? ModelDischargeCard { get; private set; }

    public void Inititalize(ModelDischargeCard? card, IllustKit? kit, SpritePool pool, Action<long> callback)
    {
        Reset();
        if (card == null) return;
        (ModelDischargeCard, _callback) = (card, callback);
        GameHelper.SetActive(this, true);
        GameHelper.SetActive(CardCanvas, !card.IsMaterial);
        GameHelper.SetActive(MaterialCanvas, card.IsMaterial);
        var shown = card.IsMaterial ? _known : OpenCard;
        shown?.Setup(card.ModelCard, kit);
        shown?.SetActiveNewIcon(!card.IsMaterial);
        if (CountLabel != null) CountLabel.Text = $"{card.Count}";
        GameHelper.SetActive(CountObject, card.Count > 1);
        if (!card.IsMaterial) return;
        _known?.SetGrayout(true);
        if (MaterialIcon != null) MaterialIcon.Sprite = pool.GetItemIconSprite(card.MaterializeItemId);
        if (MaterialLabel != null) MaterialLabel.Text = $"{card.MaterializeItemTotalCount}";
        GameHelper.SetActive(_paperObject, card.Paper.Count > 0);
        if (card.Paper.Count == 0) return;
        _paperIcon?.Sprite = pool.GetItemIconSprite(card.Paper.ItemId);
        _paperLabel?.Text = $"{card.Paper.Count}";
    }

    public void Reset()
    {
        (ModelDischargeCard, _callback) = (null, null);
        OpenCard?.Reset();
        _known?.Reset();
        GameHelper.SetActive(this, false);
    }

    [SceneCall]
    private void OnClickedCard()
    {
        if (ModelDischargeCard != null) _callback?.Invoke(ModelDischargeCard.Id);
    }
}
