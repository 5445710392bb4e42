using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>
/// Asks which cards of the first hand to return. The player drags them up, and down again to keep them; all others stay.
/// The answer is a command, which the scene takes once the exit code is no longer 0.
/// </summary>
public sealed partial class LayerMulligan : LayerOverlayBase, IShowsCopies
{
    private const UnitInfoMode Mode = UnitInfoMode.Mulligan;

    /// <summary>A picture for the player who moves first, and one for the second.</summary>
    [Scene] public Image? PreemptiveLabel;
    [Scene] public Sprite[] PreemptiveSprites = [];
    [Scene] public UITimer? Clock;
    [Scene] public Transform? CardLocator;
    /// <summary>Holds marks that aren't on a card.</summary>
    [Scene] public Transform? ExchangePool;
    /// <summary>By place in the hand.</summary>
    [Scene] public UIExchangeMark[] ExchangeMarks = [];

    private CardNodes? _selected, _dragging;
    private bool _decided;

    public CardCopies Copies { get; } = new();
    public CommandMulligan MulliganCommand { get; private set; } = new();
    public PlayerContext? Player { get; private set; }

    protected override bool HidesBoard => true;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        if (argv?.ElementAtOrDefault(1) is PlayerContext player) SetPlayer(player);
        GameHelper.SetActive(this, true);
        Begin();
    }

    public override void SetModel(SceneModel? model)
    {
        base.SetModel(model);
        Copies.SetModel(Model);
    }

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
        Begin();
        ExitCode = 0;
    }

    public override void OnTickFrame()
    {
        // A quick player can decide while the cards are still coming in.
        if (!_decided && Model!.SelectedMenuButtonId == MenuButtonId.Next)
        {
            _decided = true;
            SoundManager.PlayCommon("decide_big");
        }

        Copies.Tick(Dt, base.OnTickFrame);
    }

    public void SetPlayer(PlayerContext player)
    {
        Player = player;
        if (PreemptiveLabel != null) PreemptiveLabel.Sprite = PreemptiveSprites.SafeGetElementAt(player.PreemptiveId);
        GameHelper.SetActive(PreemptiveLabel, true);
    }

    private void Begin()
    {
        _decided = false;
        Fsm.Init(CoStateExit());
        Fsm.Push(CoStateTransitionOut());
        Fsm.Push(SqStateIdle);
        Fsm.Push(CoStateTransitionIn());
        Fsm.Push(CoStateInit());
    }

    private IEnumerator CoStateInit()
    {
        if (Body != null) Body.AnchoredPosition = Vector3.Zero;
        foreach (var (i, unit) in Player!.HandUnits.Index())
        {
            if (!UnitContext.IsValid(unit)) continue;
            var original = Player.HandCards.SafeGetElementAt(i);
            var copy = Copies.NewCardIs2DCopy(unit, CardLocator, original?.IsDrawn == true ? original.Transform.AnchoredPosition : default);
            ExchangeMarks.SafeGetElementAt(i)?.Setup(copy);
        }

        LayoutCards();
        Copies.ShowPanel(Body);
        if (Clock != null) Copies.RootTask.Append(Clock);
        yield break;
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        var button = Model!.SelectedMenuButtonId;
        if (_decided || Context!.IsTimeOut || Context.TurnProgress != TurnProgressId.Mulligan_Select)
        {
            s.Pull();
            return StateStackResult.Yield;
        }

        if (button == MenuButtonId.FS)
        {
            _selected = null;
            Copies.Toggle(Player!.FindFieldCardWithUnit(Player.SpearheadUnit), Mode);
        }
        else if (!IsTouchingPanel)
        {
            ReadTouch(s, GetCardNodesAtNativePosition());
        }

        return StateStackResult.Yield;
    }

    private void ReadTouch(StateStack s, CardNodes? card)
    {
        if (card == null && TouchEnded) _selected = null;
        if (IsDragging && _selected != null)
        {
            (_dragging, _selected) = (_selected, null);
            Copies.Browse(null, Mode);
            _dragging.Drag();
            SoundManager.PlayFight("card_draw");
            s.Swap(SqStateDrag);
        }
        else if (card != null && card.Player != Player)
        {
            return;
        }
        else if (TouchBegan)
        {
            _selected = card;
        }
        else if (Tapped)
        {
            Copies.Toggle(card, Mode);
        }
    }

    private IEnumerator CoStateExit()
    {
        Copies.Browse(null, Mode);
        if (Player!.MulliganCommand == null) MulliganCommand = _decided ? CommandMulligan.Exchange(Player, SelectedIds) : FightUtil.EmptyMulligan(Player);
        foreach (var mark in ExchangeMarks)
        {
            mark.Reset();
            GameHelper.SetParentAndResetSRT(mark.Transform, ExchangePool);
        }

        Copies.Clear();
        Copies.HidePanel();
        if (Clock != null) Copies.RootTask.Remove(Clock);
        Model!.SetFocusLayer(null);
        GameHelper.SetActive(this, false);
        ExitCode = -1;
        yield break;
    }

    private int[] SelectedIds => [.. Copies.CopyCards.Where(card => card.Selected).Select(card => card.Unit!.UniqueId)];
}
