using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerMenuTriggerSetButtonId { None, InfoOpen, InfoClose, Decide, Cancel }

/// <summary>Which cards bring which luck? Four names on a page; above stands how many of each kind there are.</summary>
public sealed class LayerMenuTriggerSet : LayerMenuButtonsDialog<LayerMenuTriggerSetButtonId>, ICardDetail
{
    [Scene] private CircularViewer? _viewer;
    [Scene] private SceneObject? _info, _emptyLabel;
    /// <summary>In the order of the kinds' numbers.</summary>
    [Scene] private DeckCounter[] _counters = [];

    /// <summary>For the lesson.</summary>
    private bool _hasChosen;

    public TriggerSetArgv Handle { get; private set; } = null!;

    private static TutorialManager Guide => TutorialManager.Instance;
    private IEnumerable<TriggerCardRecord> Pages => _viewer!.Records.OfType<TriggerCardRecord>();

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = (TriggerSetArgv)argv![2]!;
        _viewer!.SetRecords(Handle.Cards.Chunk(TriggerCardRecord.TriggerCardCount).Select(cards => new TriggerCardRecord(cards, Handle.IllustKit, ChangeTrigger_)));
        GameHelper.SetActive(_emptyLabel, Handle.Cards.Length == 0);
        GameHelper.SetActive(_info, false);
        CloseId = DialogButtonId.Button1;
        UpdateTriggerCount_();
        Fsm.Init(StateIdle_);
        if (DeckLesson.IsRunning) Fsm.Push(StateTutorial_);
        PushStateTransitionInAnimation(Fsm, MoveSeconds);
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        _viewer?.ClearRecords();
    }

    public override void OnTickFrame()
    {
        TouchDispatcher.Release(Handle.Gestures);
        TouchDispatcher.Capture(Handle.Gestures);
        base.OnTickFrame();
        _viewer!.OnUpdate(Handle.Gestures);
    }

    /// <summary>The detail only showed the card.</summary>
    void ICardDetail.UpdateCardDetail(List<LayerMenuCardDetail.CardDetailAction> actions, long id)
    {
        actions.Clear();
        _viewer!.SetPageToContentPosition(Pages.ToList().FindIndex(page => page.Cards.Any(card => card.Id == id)) + 1);
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case LayerMenuTriggerSetButtonId.InfoOpen or LayerMenuTriggerSetButtonId.InfoClose:
            case LayerMenuTriggerSetButtonId.Cancel when _info?.Active == true: // the back key
                var opens = Clicked.Id == LayerMenuTriggerSetButtonId.InfoOpen;
                SoundManager.PlayCommon(opens ? "decide_small" : "cancel");
                GameHelper.SetActive(_info, opens);
                break;
            case LayerMenuTriggerSetButtonId.Cancel:
                SoundManager.PlayCommon("cancel");
                Close(s);
                break;
            case LayerMenuTriggerSetButtonId.Decide: Decide_(s); break;
            default:
                if (_viewer!.EventedId == ScrollPagingEventId.Entity) PushStateCardDetail(s);
                else _viewer.PushStateMove(s);
                break;
        }

        return StateStackResult.Yield;
    }

    private void Decide_(StateStack s)
    {
        SoundManager.PlayCommon("decide_small");
        (PrevLayer as ITriggerSet)?.UpdateTriggerSet(Handle.Cards.ToDictionary(card => card.Id, card => (TriggerId)card.Trigger));
        Close(s);
    }

    /// <summary>The guide's part: any choice will do.</summary>
    private StateStackResult StateTutorial_(StateStack s)
    {
        switch (s.Phase)
        {
            case 0 or 1:
                s.Phase++;
                Guide.RunNextSubStep(s, this, Handle.LayerMap ?? new(), UICamera);
                break;
            case 2 or 4:
                s.Phase++;
                _hasChosen = false;
                Guide.RunNextSubStepOnSelfLayer(s, this);
                break;
            case 3 when _hasChosen:
                s.Phase++;
                Guide.HideSubStepInstruction();
                break;
            case 5 when Clicked.Id == LayerMenuTriggerSetButtonId.Decide:
                Guide.HideSubStepInstruction();
                s.Pull();
                Decide_(s);
                break;
        }

        return StateStackResult.Yield;
    }

    private void PushStateCardDetail(StateStack s)
    {
        if ((_viewer!.GetRecordAt(_viewer.SelectedIndex)?.Entity as TriggerCardEntity)?.SelectedCard is not { } card) return;
        SoundManager.PlayCommon("select");
        var layers = Handle.LayerMap ?? new();
        var argv = new CardDetailArgv(layers, Handle.Header, Handle.ItemKit);
        argv.Setup([.. Handle.Cards], card, true, false, false, null, null, false, true, 0, -1, 0, 0, false, 0, 0, "", false, false, null);
        MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, layers, "scenes/menus", "Menus_CardDetail", false, true, Result, UICamera, argv);
    }

    private void ChangeTrigger_(ModelCard card, TriggerId trigger)
    {
        _hasChosen = true;
        if (card.Trigger == (byte)trigger) return;
        card.SetTrigger(trigger);
        UpdateTriggerCount_();
    }

    private void UpdateTriggerCount_()
    {
        foreach (var (i, counter) in _counters.Index())
        {
            var kind = (TriggerId)(i + 1);
            counter.Show(Handle.Cards.Where(card => card.Trigger == (byte)kind).Sum(card => card.Count), kind == TriggerId.Heal ? DeckRules.Heals : DeckRules.OtherTriggers);
        }
    }
}
