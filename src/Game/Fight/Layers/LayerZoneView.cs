using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>All cards of one pile, the newest first. Two tabs switch between the players.</summary>
public sealed class LayerZoneView : LayerViewBase
{
    private const string OrderPrefabName = "OrderNo";
    private const float Smallest = 0.64f, Largest = 1.12f;

    [Scene] public Label? ZoneCaptionLabel;
    [Scene] public ScrollArea? CardLocator;
    /// <summary>The local player's, the opponent's.</summary>
    [Scene] public Button[] PlayerButtons = [];
    [Scene] public SceneObject? OrderNoPrefab;
    /// <summary>Shown before a card is read: a hint, or a note that there are no cards.</summary>
    [Scene] public SceneObject? Hint, Empty;
    [Scene] public Label? Purpose;
    [Scene] public Image? Sign;
    /// <summary>The signs of the counters beside the board: for soul, damage, drop and bound cards.</summary>
    [Scene] public Sprite?[] Signs = [];

    private static readonly ZoneId[] SignedZones = [ZoneId.Soul, ZoneId.Damage, ZoneId.Drop, ZoneId.Bind];

    private readonly List<UIOrderNo> _orderNos = [];
    private OverlayId _overlayId;
    private int _requestIndex = -1;
    private int[] _shown = [];

    public ZoneId ZoneId { get; private set; } = ZoneId.Damage;
    protected override UnitInfoMode ModeFor(CardNodes? card) => UnitInfoMode.ZoneView;

    /// <summary>Damage starts with the oldest card.</summary>
    private IEnumerable<UnitContext?> Units => ZoneId switch
    {
        ZoneId.Soul => Player!.SoulUnits.AsEnumerable().Reverse(),
        ZoneId.Damage => Player!.DamagedUnits.Where(UnitContext.IsValid),
        ZoneId.Drop => Player!.DropUnits.AsEnumerable().Reverse(),
        ZoneId.Bind => Player!.BindUnits.AsEnumerable().Reverse(),
        _ => Player!.Units.AsEnumerable().Reverse(),
    };

    /// <summary>What the pile looks like: which cards, and which of them are face down.</summary>
    private IEnumerable<int> Look => Units.Select(unit => unit!.IsFaceDown ? -unit.UniqueId : unit.UniqueId);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        if (argv is not [_, _, OverlayId id]) return;
        _overlayId = id;
        ZoneId = OverlayController.OverlayIdToZoneId(id);
    }

    public override void SetModel(SceneModel? model)
    {
        base.SetModel(model);
        if (OrderNoPrefab != null && Model?.ContainsPrefab(OrderPrefabName) == false) Model.AddPrefab(OrderNoPrefab, OrderPrefabName);
    }

    public override void Reset()
    {
        base.Reset();
        _requestIndex = -1;
    }

    public override void OnTickFrame()
    {
        ShouldDive = true;
        base.OnTickFrame();
        _requestIndex = -1;
    }

    [SceneCall]
    public void OnClickPlayerChange(int index)
    {
        if (Player != null && index != Player.Index) _requestIndex = index;
    }

    protected override void Open()
    {
        _shown = [.. Look];
        foreach (var (i, button) in PlayerButtons.Index()) button.Interactable = i != Player!.Index;
        if (ZoneCaptionLabel != null) ZoneCaptionLabel.Text = FightUtil.ZoneIdToText(ZoneId, false);
        if (Purpose != null) Purpose.Text = GameData.GetLocalizedText($"FIGHT-ZONE-{ZoneId}_NOTE".ToUpperInvariant());
        if (Sign != null) Sign.Sprite = Signs.SafeGetElementAt(Array.IndexOf(SignedZones, ZoneId));
        foreach (var (i, unit) in Units.Index())
        {
            var card = Copies.NewCardIs2DAddCopy(unit, CardLocator?.Content);
            if (card == null) continue;
            var isFaceDown = unit!.IsFaceDown;
            card.Flip = isFaceDown && ZoneId == ZoneId.Bind && !card.IsOwners ? 1 : 0;
            card.SetGlayscale(isFaceDown && ZoneId == ZoneId.Damage);
            if (ZoneId is ZoneId.Damage or ZoneId.Soul) Number(card, i + 1);
        }

        var count = Copies.CopyCards.Count;
        CardRow.Fill(CardLocator, Copies.CopyCards, Smallest, Largest);
        GameHelper.SetActive(Hint, count > 0);
        GameHelper.SetActive(Empty, count == 0);
        if (Counter != null) Counter.Text = $"{count}";
    }

    protected override void Close()
    {
        foreach (var number in _orderNos)
        {
            number.Reset();
            GameHelper.SetParentAndResetSRT(number.Transform, Model!.ObjectFolder);
            Model.DelObject(number.Object);
        }

        _orderNos.Clear();
    }

    protected override StateStackResult SqStateIdle(StateStack s)
    {
        // The fight goes on below, but doesn't disturb a player who is reading a card.
        if (BrowsingCard == null && !Look.SequenceEqual(_shown)) Fill();
        if (_requestIndex < 0 || Model!.OverlayRequested) return base.SqStateIdle(s);
        SoundManager.PlayCommon("decide_small");
        Model.EnqueueOverlay(new(this, Context!.Players[_requestIndex], _overlayId));
        ExpectedExitCode = Closed;
        // Skips the fade: the other player's cards take the place of these.
        s.Pull();
        s.Pull();
        return StateStackResult.Yield;
    }

    private void Number(CardNodes card, int no)
    {
        var number = Model!.NewObjectAsComponent<UIOrderNo>(OrderPrefabName);
        if (number == null) return;
        number.Setup(card, no);
        _orderNos.Add(number);
        GameHelper.SetActive(number, true);
    }
}
