using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerEventFightListButtonId { None, Close }

/// <summary>The event's fights before its fighter. A tap opens one, or tells why it's closed.</summary>
public sealed class LayerEventFightList : LayerMenuDialogBase
{
    private const float Seconds = 0.15f;

    private readonly Clicked<LayerEventFightListButtonId> _clicked = new();

    [Scene] private FighterStage? _stage;
    [Scene] private Label? _talkLabel, _ticketLabel;
    [Scene] private Image? _ticketImage;
    [Scene] private CircularViewerMenu? _viewer;

    private ModelEvent _model = null!;

    /// <param name="argv">Answer, camera, the event's model.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _model = (ModelEvent)argv![2]!;
        CloseId = DialogButtonId.Button10;
        _stage?.Show(_model.ObjectPool, _model.FigureSkin, "smile");
        _talkLabel?.Text = GameData.GetLocalizedText($"FIGHTERS_GRADES_{_model.CharacterId}");
        ShowFights();
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, Seconds);
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        _stage?.Clear();
        _viewer?.ClearRecords();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _viewer!.Tick();
        _clicked.Clear();
    }

    [SceneCall] public override void OnClickedButton(string id) => _clicked.Take(id, Interactable);

    private void ShowFights()
    {
        _ticketImage?.Sprite = GameData.ItemIdToSprite(_model.TicketId, true);
        _ticketLabel?.Text = $"{_model.Tickets:N0}";
        _viewer!.SetRecords(_model.CreateFights().Select(fight => new EventFightRecord(fight)));
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (_clicked.Id == LayerEventFightListButtonId.Close)
        {
            SoundManager.PlayCommon("cancel");
            PushStateTransitionOutAnimation(s, Seconds, isPullLayer: true);
        }
        else if (_viewer!.IsSelected && Interactable && _viewer.GetRecordAt(_viewer.SelectedIndex) is EventFightRecord record)
        {
            SoundManager.PlayCommon("decide_small");
            Select(s, record.Fight);
        }

        return StateStackResult.Yield;
    }

    private void Select(StateStack s, EventFight fight)
    {
        if (fight.LockedBy != "") MenuStateDelegates.PushStateShowDialog(s, this, _model, "EVENT_FIGHT_LOCKED", [fight.LockedBy]);
        else if (fight.IsOutOfFights) SystemUI.Dialog("MENUS_CLAN_EVENT_TOP_DIALOG_FIGHT_COUNT_END");
        else s.Push(StateFightDetail_, level => level.Extra = fight);
    }

    /// <summary>Whoever leaves from there closes the list, too.</summary>
    private StateStackResult StateFightDetail_(StateStack s)
    {
        if (s.Phase++ == 0)
        {
            MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, _model.LoadedLayerMap, _model.Screens.Bundle, _model.Screens.Fight, true, true, _model.ResultDialog, _model.UICamera, _model, s.Extra);
            return StateStackResult.Yield;
        }

        _model.ResultDialog.ResetResult();
        s.Pull();
        if (_model.Exit != EventExit.None) PushStateTransitionOutAnimation(s, Seconds, isPullLayer: true);
        return StateStackResult.Yield;
    }
}
