using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Gems become coins for the room. Button 0 exchanges, 3 leads to the gem shop.</summary>
public sealed class LayerMyRoomCoinShop : LayerMenuDialogBase
{
    [Scene] private Label? _countLabel, _priceLabel, _afterLabel, _unitLabel;
    [Scene] private Image? _coinIcon;
    [Scene] private Button? _addButton, _subButton, _maxButton, _exchange;
    private CoinShopHandle _handle = null!;

    /// <summary>The answer is in the handle, too.</summary>
    public static Answer Open(StateStack s, IOpener from, CoinShopHandle handle) =>
        WayIn.Dialog<LayerMyRoomCoinShop>(s, from.Opener with { Result = handle.ResultDialog }, "MyRoom_CoinShop", handle);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _handle = (CoinShopHandle)argv![2]!;
        ShowPreset("MYROOM_COINSHOP_DIALOG");
        _coinIcon?.Sprite = GameData.ItemIdToSprite(_handle.CoinId, true);
        _unitLabel?.Text = string.Format(GameData.GetLocalizedText("MYROOM_COIN_UNIT"), _handle.ProductUnit, _handle.UnitPrice);
        Refresh();
        Open();
    }

    [SceneCall] private void OnClickedPlus() => Change(_handle.BuyCount + 1);
    [SceneCall] private void OnClickedMinus() => Change(Math.Max(1, _handle.BuyCount - 1));
    [SceneCall] private void OnClickedMax() => Change(_handle.MaxBuyCount);
    [SceneCall] private void OnClickedGems() => Answer(DialogButtonId.Button4);
    [SceneCall] private void OnClickedExchange() => Answer(DialogButtonId.Button1);

    public override void PlayClickedSE(DialogButtonId buttonId)
    {
        if (buttonId == DialogButtonId.Button1) SoundManager.Play("myroom", "myroom_buy_furniture");
        else SoundManager.PlayCommon(buttonId == DialogButtonId.Button4 ? "decide_small" : "cancel");
    }

    private void Answer(DialogButtonId id)
    {
        if (Interactable && ClickedId == DialogButtonId.None) ClickedId = id;
    }

    private void Change(int count)
    {
        if (!Interactable || ClickedId != DialogButtonId.None) return;
        SoundManager.PlayCommon("select");
        _handle.BuyCount = count;
        Refresh();
    }

    private void Refresh()
    {
        var (count, most) = (_handle.BuyCount, _handle.MaxBuyCount);
        _countLabel?.Text = $"{count * _handle.ProductUnit:n0}";
        _priceLabel?.Text = $"{count * _handle.UnitPrice:n0}";
        _afterLabel?.Text = string.Format(GameData.GetLocalizedText("MYROOM_GEMS_LEFT"), (gv.Instance?.My?.TotalGem ?? 0) - (long)count * _handle.UnitPrice);
        _subButton?.Interactable = count > 1;
        _addButton?.Interactable = count < most;
        _maxButton?.Interactable = count < most;
        _exchange?.Interactable = count > 0;
    }
}
