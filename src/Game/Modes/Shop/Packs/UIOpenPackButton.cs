namespace Client.Scenes.Menus;

/// <summary>A price, and what it buys.</summary>
public sealed class UIOpenPackButton : Component
{
    [Scene] private Label? _titleLabel, _consumptionCostLabel, _limitLabel, _drawCountLabel;
    /// <summary>How many tickets the player has; gems are shown in the header.</summary>
    [Scene] private Label? _haveLabel;
    [Scene] private Image? _costIcon;
    [Scene] private SceneObject? _discountIcon, _limitIcon;
    /// <summary>Shown instead of the price when it's sold out.</summary>
    [Scene] private SceneObject? _dissableObj;

    public void SetUI(OpenPackCostRecord cost, SpritePool sprites)
    {
        if (_titleLabel != null) _titleLabel.Text = cost.TitleText;
        if (_costIcon != null) _costIcon.Sprite = sprites.GetItemIconSprite(cost.ItemId);
        if (_consumptionCostLabel != null) _consumptionCostLabel.Text = $"{cost.ConsumptionCost:N0}";
        if (_limitLabel != null) _limitLabel.Text = GameData.GetLocalizedText("OPENPACK_LIMIT_TAG_LABEL", cost.LimitCount);
        if (_drawCountLabel != null) _drawCountLabel.Text = $"{cost.DisplayDrawCount}";
        _haveLabel?.Text = cost.IsPaidWithGems ? "" : GameData.GetLocalizedText("OPENPACK_HAVE", cost.PossessionCount);
        GameHelper.SetActive(_discountIcon, cost.IsDiscount && !cost.IsLimitOver);
        GameHelper.SetActive(_limitIcon, cost.IsLimit && !cost.IsDiscount && !cost.IsLimitOver);
        GameHelper.SetActive(_dissableObj, cost.IsLimitOver);
        foreach (var sold in new Component?[] { _titleLabel, _costIcon, _consumptionCostLabel }) GameHelper.SetActive(sold, !cost.IsLimitOver);
    }

    protected override void OnDestroyed() => ResourceHelper.ReleaseUGuiImage(_costIcon);
}
