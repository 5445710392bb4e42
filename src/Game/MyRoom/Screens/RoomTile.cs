namespace Client.Scenes.Menus;

/// <summary>A thing on a shelf of the shop or the warehouse.</summary>
public sealed class RoomTileRecord(FieldObjectData data, object source) : CircularRecordMenu
{
    public FieldObjectData Data => data;
    /// <summary>An offer of the shop, or what the player owns.</summary>
    public object Source => source;
    public Texture? Picture { get; init; }
    public Sprite? PriceIcon { get; init; }
    /// <summary>Called when somebody wants to know more instead of taking the thing.</summary>
    public Action<RoomTileRecord>? Detail { get; init; }
}

public sealed class RoomTileEntity : CircularEntityMenu
{
    private const float Hop = 8, HopSeconds = 0.3f;
    private static readonly Color Gone = new(0.42f, 0.34f, 0.52f), Ink = new(0.24f, 0.11f, 0.32f);
    private static readonly Color Short = new(0.83f, 0.1f, 0.16f), ShortOnRed = new(1, 0.88f, 0.8f);

    [Scene] private RawImage? _picture;
    [Scene] private Image? _priceIcon, _tag;
    [Scene] private Label? _priceLabel, _usualLabel, _countLabel, _dateLabel;
    [Scene] private SceneObject? _newIcon, _saleIcon;
    /// <summary>The price tag's looks: usual and reduced.</summary>
    [Scene] private Sprite? _tagPlain, _tagRed;

    private Tween? _hop;

    private RoomTileRecord? Tile => Record as RoomTileRecord;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Tile is not { } tile) return;
        if (_picture != null) (_picture.Texture, _picture.Enabled) = (tile.Picture, tile.Picture != null);
        Refresh();
    }

    /// <summary>Updates counts and prices: they may have changed below a dialog.</summary>
    public void Refresh()
    {
        if (Tile is not { } tile) return;
        var has = tile.Source is ShopContainer.Content { CanPurchase: true } or PossessionContainer.Content { CanPlace: true };
        _picture?.Color = has ? Color.White : Gone;
        if (tile.Source is PossessionContainer.Content owned)
        {
            _countLabel?.Text = owned.CanPlace ? $"{owned.UnplaceCount}" : GameData.GetLocalizedText("MYROOM_ALL_PLACED");
            return;
        }

        var offer = (ShopContainer.Content)tile.Source;
        GameHelper.SetActive(_priceIcon, has);
        _priceIcon?.OverrideSprite = tile.PriceIcon;
        _priceLabel?.Text = has ? $"{offer.ConsumptionCount:n0}" : GameData.GetLocalizedText("MYROOM_YOURS");
        _usualLabel?.Text = $"{offer.UsualPrice:n0}";
        // Prices that the player can't pay have another colour.
        _priceLabel?.Color = !has || offer.ConsumptionPossesionCount >= offer.ConsumptionCount ? Ink : offer.IsDiscount ? ShortOnRed : Short;
        _tag?.Sprite = offer.IsDiscount && has ? _tagRed : _tagPlain;
        _dateLabel?.Text = offer.IsPickUp ? RoomTexts.Left(offer.EndDate) : "";
        GameHelper.SetActive(_newIcon, offer.IsNew && has);
        GameHelper.SetActive(_saleIcon, offer.IsDiscount && has);
    }

    [SceneCall]
    private void OnTouched()
    {
        if (_picture == null) return;
        var t = _picture.Transform;
        // A second tap finds the tile in the air.
        if (_hop is not { Finished: false })
        {
            var rest = t.AnchoredPosition;
            _hop = Tween.Run(this, 0, 1, HopSeconds, Ease.Linear, part => t.AnchoredPosition = rest with { Y = rest.Y + Hop * MathF.Sin(part * MathF.PI) });
        }

        OnSelected();
    }

    [SceneCall] private void OnDetail() => Tile?.Detail?.Invoke(Tile);
}

/// <summary>Small texts of the room's screens.</summary>
public static class RoomTexts
{
    /// <summary>How long an offer stays: whole days, then hours, then minutes. Empty when it is over.</summary>
    public static string Left(DateTime end)
    {
        var span = end - Director.CurrentTime;
        if (span <= TimeSpan.Zero) return "";
        var (id, count) = span.Days >= 1 ? ("DAY", span.Days) : span.Hours >= 1 ? ("HOUR", span.Hours) : ("MINUTE", Math.Max(span.Minutes, 1));
        return GameData.GetLocalizedText("MYROOM_SHOP_DIALOG_" + id, count);
    }
}
