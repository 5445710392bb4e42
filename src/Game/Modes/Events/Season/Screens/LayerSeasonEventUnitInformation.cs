namespace Client.Scenes.Menus.SeasonEvent;

public enum LayerSeasonEventUnitInformationButtonId { None, Close }

/// <summary>One of the board's cards in short: what it is, and what it can do.</summary>
public sealed class LayerSeasonEventUnitInformation : LayerSeasonEventDialog<LayerSeasonEventUnitInformationButtonId>
{
    [Scene] private RawImage? _unitIconImage;
    [Scene] private Image? _gradeIconImage, _nationIconImage;
    [Scene] private Sprite[] _gradeSprites = [];
    [Scene] private Label? _unitNameLabel, _kindLabel, _powerLabel, _abilityLabel;
    [Scene] private ScrollArea? _abilityViewer;

    public static Answer Open(StateStack s, IOpener from, long unitId) =>
        WayIn.Dialog<LayerSeasonEventUnitInformation>(s, from, "SeasonEvent_UnitInformation", from.Opener.Model, unitId);

    /// <param name="about">The card's number.</param>
    protected override void Show(object? about)
    {
        var card = new ModelCard((long)about!, 0, 1, true, true);
        _unitIconImage?.Texture = Model.GetIllustKit()?.GetCropTextureWithUnitId(card.Id);
        _gradeIconImage?.Sprite = _gradeSprites.SafeGetElementAt(card.Grade);
        _nationIconImage?.Sprite = Model.SpritePool.GetNationIconSprite(GameData.ClanDataTable?[card.ClanId]?.NationId ?? 0);
        _unitNameLabel?.Text = card.Name;
        _kindLabel?.Text = CardWords.KindOf(card);
        _powerLabel?.Text = $"{card.Power}";
        _abilityLabel?.Text = CardWords.AbilitiesOf(card);
        _abilityViewer?.Position = Vector2.One;
    }

    protected override void Act(StateStack s, LayerSeasonEventUnitInformationButtonId button) => Close(s, "cancel");
}
