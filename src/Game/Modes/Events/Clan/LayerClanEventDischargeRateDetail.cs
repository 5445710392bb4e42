using Nexa;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus.ClanEvent;

/// <summary>The odds of the event's draw, from where the player can draw at once: the second button's answer carries the number of draws.</summary>
public sealed class LayerClanEventDischargeRateDetail : LayerMenuDialogBase
{
    [Scene] private UIClanEventOpenPackProbability? _openPackProbability;
    [Scene] private UIClanEventOpenPackPurchase? _purchase;

    /// <summary>The answer's choice is the number of draws.</summary>
    public static Answer Open(StateStack s, IOpener from) =>
        WayIn.Dialog<LayerClanEventDischargeRateDetail>(s, from, "ClanEvent_DischargeRateDetail", from.Opener.Model);

    /// <param name="argv">Answer, camera, the event's model.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var model = (ModelClanEvent)argv![2]!;
        (BackKeyId, CloseId) = (DialogButtonId.Button4, DialogButtonId.Button1);
        _purchase?.SetUI(model);
        Open();
        _openPackProbability?.Initialize(Fsm, model);
    }

    public override void Reset()
    {
        base.Reset();
        _openPackProbability?.Reset();
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (_purchase != null && _purchase.IsPurchased) (ClickedId, Result!.ResultDialogSelectId) = (DialogButtonId.Button2, _purchase.PackCount);
        return base.StateIdle_(s);
    }
}

public sealed class UIClanEventOpenPackProbability : UIDischargeRates
{
    private long _eventId;

    protected override PackPart[] Parts => PackOdds.OfClanEvent(GameData.Master, _eventId);
    protected override MidpointRounding Rest => MidpointRounding.ToNegativeInfinity;

    public void Initialize(StateStack s, ModelClanEvent model)
    {
        _eventId = model.EventId;
        Begin(s, model.GetItemKit());
    }

    protected override void PushStateRequest(StateStack s) => SharedStateDelegates.PushStateRequestGetClanEventGachaProbabilityApi(s, _eventId);
    protected override (RarityChanceRow[] Rarities, CardChanceRow[] Cards)? Answer() =>
        GameData.Answer<GetClanEventGachaProbabilityResponse>() is { } odds ? (odds.GachaProbabilityList, odds.GachaCardProbabilityList) : null;
}

/// <summary>How many draws, and what they cost.</summary>
public sealed class UIClanEventOpenPackPurchase : Component
{
    public enum Press { Minus, Plus, Max, Purchase }

    [Scene] private Image? _icon;
    [Scene] private Label? _countLabel, _costLabel, _packCountLabel;
    [Scene] private Button? _minusButton, _plusButton, _maxButton, _purchaseButton;

    private int _price, _packMax;

    public int PackCount { get; private set; } = 1;
    public bool IsPurchased { get; private set; }

    public void SetUI(ModelClanEvent model)
    {
        var held = model.EventRecord!;
        (_price, _packMax, IsPurchased) =
            (held.GachaTokenConsumption, LayerClanEventTop.GetMostDraws(model.GetGachaTokenCount, held.GachaTokenConsumption), false);
        _icon?.Sprite = GameData.ItemIdToSprite(held.TokenId, true);
        _countLabel?.Text = GameData.GetLocalizedTextWithFormat("CLAN_EVENT_STOCK_TOKENS", model.GetGachaTokenCount);
        SetPackCount(1);
    }

    [SceneCall]
    private void PressChangeButton(Press press)
    {
        SoundManager.PlayCommon("select");
        if (press == Press.Purchase) IsPurchased = true;
        else SetPackCount(press switch { Press.Minus => PackCount - 1, Press.Plus => PackCount + 1, _ => _packMax });
    }

    private void SetPackCount(int count)
    {
        PackCount = Math.Clamp(count, 1, Math.Max(_packMax, 1));
        _packCountLabel?.Text = $"{PackCount}";
        _costLabel?.Text = $"{PackCount * _price:N0}";
        _minusButton?.Interactable = PackCount > 1;
        foreach (var more in (Button?[])[_plusButton, _maxButton]) more?.Interactable = PackCount < _packMax;
        _purchaseButton?.Interactable = _packMax > 0;
    }
}
