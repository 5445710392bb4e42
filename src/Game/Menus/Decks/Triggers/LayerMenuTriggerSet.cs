using Plinth.Devices;
using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerMenuTriggerSetButtonId;

namespace Client.Scenes.Menus;

public enum LayerMenuTriggerSetButtonId { None, InfoOpen, InfoClose, Decide, Cancel }

/// <summary>Chooses which cards bring which luck. Four names to a page; above them, how many of each kind there are.</summary>
public sealed class LayerMenuTriggerSet : LayerMenuButtonsDialog<LayerMenuTriggerSetButtonId>, ICardDetail
{
    [Scene] private CircularViewer? _viewer;
    [Scene] private SceneObject? _info, _emptyLabel;
    /// <summary>The counters, in the order of the kinds' numbers.</summary>
    [Scene] private DeckCounter[] _counters = [];

    /// <summary>The player has chosen something: the lesson waits for this.</summary>
    private bool _hasChosen;

    public TriggerSetArgv Handle { get; private set; } = null!;

    private static TutorialManager Guide => TutorialManager.Instance;
    private IEnumerable<TriggerCardRecord> Pages => _viewer!.Records.OfType<TriggerCardRecord>();

    public static Answer Open(StateStack s, IOpener from, TriggerSetArgv cards) =>
        WayIn.Dialog<LayerMenuTriggerSet>(s, from, new("Menus_TriggerSet", "Menus_DeckOrganize"), cards);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = (TriggerSetArgv)argv![2]!;
        ShowCards();
        GameHelper.SetActive(_emptyLabel, Handle.Cards.Length == 0);
        GameHelper.SetActive(_info, false);
        CloseId = DialogButtonId.Button1;
        UpdateTriggerCount_();
        Fsm.Init(StateIdle_);
        if (Handle.IsLesson) Fsm.Push(CoLesson(Fsm));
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

    /// <summary>The card detail only showed the card.</summary>
    void ICardDetail.UpdateCardDetail(List<LayerMenuCardDetail.CardDetailAction> actions, long id)
    {
        actions.Clear();
        _viewer!.SetPageToContentPosition(Pages.ToList().FindIndex(page => page.Cards.Any(card => card.Id == id)) + 1);
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.InfoOpen or ButtonId.InfoClose:
            case ButtonId.Cancel when _info?.Active == true: // the back key
                var opens = Clicked.Id == ButtonId.InfoOpen;
                SoundManager.PlayCommon(opens ? "decide_small" : "cancel");
                GameHelper.SetActive(_info, opens);
                break;
            case ButtonId.Cancel:
                SoundManager.PlayCommon("cancel");
                Close(s);
                break;
            case ButtonId.Decide: Decide_(s); break;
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

    /// <summary>The guide's part: any choice will do that keeps the healing cards.</summary>
    private IEnumerator CoLesson(StateStack s)
    {
        for (var words = 0; words < 2; words++)
        {
            Guide.RunNextSubStep(s, this);
            yield return null;
        }

        (_hasChosen, var heals, var before) = (false, CountOf(TriggerId.Heal), Handle.Cards.Select(card => (TriggerId)card.Trigger).ToArray());
        Guide.RunNextSubStepOnSelfLayer(s, this);
        while (!_hasChosen) yield return null;
        // No praise for a deck that has given its light away.
        if (CountOf(TriggerId.Heal) < heals)
        {
            Guide.HideSubStepInstruction();
            MenuStateDelegates.PushStateShowDialog(s, this, "DECK_LESSON_KEEP_HEAL");
            yield return null;
            while (CountOf(TriggerId.Heal) < heals)
            {
                // A player who hasn't understood, and wants to go on, gets everything back.
                if (Clicked.Id is ButtonId.Decide or ButtonId.Cancel) GiveBack(before);
                else yield return null;
            }
        }

        Guide.HideSubStepInstruction();
        yield return null;
        Guide.RunNextSubStepOnSelfLayer(s, this);
        while (Clicked.Id != ButtonId.Decide) yield return null;
        Guide.HideSubStepInstruction();
        Decide_(s);
    }

    private void GiveBack(TriggerId[] triggers)
    {
        foreach (var (card, trigger) in Handle.Cards.Zip(triggers)) card.SetTrigger(trigger);
        ShowCards();
        UpdateTriggerCount_();
    }

    private void ShowCards() => _viewer!.SetRecords(
        Handle.Cards.Chunk(TriggerCardRecord.TriggerCardCount).Select(cards => new TriggerCardRecord(cards, Handle.IllustKit, ChangeTrigger_)));

    private void PushStateCardDetail(StateStack s)
    {
        if ((_viewer!.GetRecordAt(_viewer.SelectedIndex)?.Entity as TriggerCardEntity)?.SelectedCard is not { } card) return;
        SoundManager.PlayCommon("select");
        LayerMenuCardDetail.Open(
            s, this, new(Handle.LayerMap, Handle.Header, Handle.ItemKit) { ModelCards = [.. Handle.Cards], SelectedCardId = card.Id, IsSingle = false });
    }

    private void ChangeTrigger_(ModelCard card, TriggerId trigger)
    {
        _hasChosen = true;
        if (card.Trigger == (byte)trigger) return;
        card.SetTrigger(trigger);
        UpdateTriggerCount_();
    }

    private int CountOf(TriggerId kind) => Handle.Cards.Where(card => card.Trigger == (byte)kind).Sum(card => card.Count);

    private void UpdateTriggerCount_()
    {
        foreach (var (i, counter) in _counters.Index())
        {
            var kind = (TriggerId)(i + 1);
            counter.Show(CountOf(kind), kind == TriggerId.Heal ? DeckRules.Heals : DeckRules.OtherTriggers);
        }
    }
}
