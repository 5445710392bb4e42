using System.Globalization;

namespace Client.Scenes.Menus;

/// <summary>A letter in the present box.</summary>
public sealed class UIPresentItem : CircularEntityMenu
{
    private const int DaysToHurry = 4;
    private const string Carrier = "wren";

    [Scene] public UIItemThumbnail? ItemThumbnail;
    [Scene] public Label? ItemNameLabel, ItemCountLabel, CaptionLabel, LimitDateLabel;
    [Scene] private Label? _senderLabel;
    [Scene] private Image? _stamp;
    [Scene] private Atlas? _stampAtlas;
    [Scene] private Color _hurryColor, _dateColor;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not PresentRecord present) return;
        ItemThumbnail?.Setup(present.ItemId, present.ItemKit, () => present.Callback(present.ItemId));
        ItemNameLabel?.Text = present.Gift;
        ItemCountLabel?.Text = GameData.GetLocalizedTextWithFormat("MULTIPLE_ITEM", present.Count);
        CaptionLabel?.Text = present.Line;
        _senderLabel?.Text = present.Sender;
        var stamp = Stamp(present.Sender, present.ItemKit);
        _stamp?.Sprite = stamp != null ? stamp : Stamp(Carrier, present.ItemKit);
        var date = present.LimitDate.ToString(GameData.GetLocalizedText("HOME_PRESENTBOX_DATE_FORMAT"), CultureInfo.InvariantCulture);
        LimitDateLabel?.Text = GameData.GetLocalizedTextWithFormat(present.PresentNode ? "HOME_PRESENTBOX_LIMIT_DAY" : "HOME_PRESENTBOX_CAPTURE", date);
        LimitDateLabel?.Color = present.PresentNode && (present.LimitDate - Director.CurrentTime).TotalDays < DaysToHurry ? _hurryColor : _dateColor;
    }

    public override void Reset()
    {
        base.Reset();
        ItemThumbnail?.Reset();
    }

    /// <summary>The sender's stamp: everybody who writes letters has their own.</summary>
    private Sprite? Stamp(string sender, ItemKit? kit) =>
        sender == "" ? null : kit?.SpritePool?.GetSpriteFromAtlas($"from_{sender.ToLowerInvariant()}", _stampAtlas);
}
