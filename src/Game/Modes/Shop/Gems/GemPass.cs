using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The ticket of the daily pass. Each day that has passed has punched a hole in it.</summary>
public sealed class GemPass : Component
{
    [Scene] private Label? _gemsLabel, _daysLabel, _priceLabel, _leftLabel;
    [Scene] private SceneObject? _buy;
    [Scene] private Image[] _days = [];
    [Scene] private Sprite? _dayToCome, _dayGone;

    public void Setup(GetBuyGemListResponse.GemShopListParam? product)
    {
        var my = gv.Instance?.My;
        var isActive = my?.IsActiveDailyPass == true;
        var left = isActive ? (my!.DailyPassLimitDate - Director.CurrentTime).Days : _days.Length;
        for (var i = 0; i < _days.Length; i++) _days[i].Sprite = i < _days.Length - left ? _dayGone : _dayToCome;
        GameHelper.SetActive(_buy, !isActive && product != null);
        GameHelper.SetActive(_leftLabel, isActive);
        _gemsLabel?.Text = product == null ? "" : GameData.GetLocalizedTextWithFormat("GEM_SHOP_PASS_GEMS", product.DailyFreeGemCount);
        _daysLabel?.Text = product == null ? "" : GameData.GetLocalizedTextWithFormat("GEM_SHOP_PASS_DAYS", product.DayCount);
        _priceLabel?.Text = $"{product?.Price:N0}";
        _leftLabel?.Text = GameData.GetLocalizedTextWithFormat("GEM_SHOP_PASS_LEFT", left);
    }
}
