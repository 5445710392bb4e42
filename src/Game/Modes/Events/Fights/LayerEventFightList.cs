using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerEventFightListButtonId { None, Close }

/// <summary>The event's fights, in front of its fighter. A tap opens one, or says why it's closed.</summary>
public class LayerEventFightList : LayerMenuButtonsDialog<LayerEventFightListButtonId>
{
    [Scene] private FighterStage? _stage;
    [Scene] private Label? _talkLabel, _ticketLabel;
    [Scene] private Image? _ticketImage;
    [Scene] private CircularViewerMenu? _fightScrollView;

    protected ModelEvent Model { get; private set; } = null!;

    /// <summary>Afterwards the model's Exit says whether the player wants to go on from there.</summary>
    public static Answer Open(StateStack s, IOpener from)
    {
        var model = (ModelEvent)from.Opener.Model!;
        return WayIn.Dialog<LayerEventFightList>(s, from, model.Screens.Fights, model);
    }

    /// <param name="argv">Answer, camera, the event's model.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Model = (ModelEvent)argv![2]!;
        CloseId = DialogButtonId.Button10;
        _stage?.Show(Model.ObjectPool, Model.FigureSkin, "smile");
        _talkLabel?.Text = GameData.GetLocalizedText($"FIGHTERS_GRADES_{Model.CharacterId}");
        ShowFights();
        Open();
    }

    public override void Reset()
    {
        base.Reset();
        _stage?.Clear();
        _fightScrollView?.ClearRecords();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _fightScrollView!.Tick();
    }

    private void ShowFights()
    {
        _ticketImage?.Sprite = GameData.ItemIdToSprite(Model.TicketId, true);
        _ticketLabel?.Text = $"{Model.GetTicketCount:N0}";
        _fightScrollView!.SetRecords(Model.CreateFightDataList().Select(fight => new EventFightRecord(fight)));
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == LayerEventFightListButtonId.Close)
        {
            SoundManager.PlayCommon("cancel");
            Close(s);
        }
        else if (_fightScrollView!.IsSelected && Interactable && _fightScrollView.GetRecordAt(_fightScrollView.SelectedIndex) is EventFightRecord record)
        {
            SoundManager.PlayCommon("decide_small");
            if (PushStateCheck(s, record.Fight)) s.Push(StateFightDetail_(s, record.Fight));
        }
        else
        {
            MenuStateDelegates.PushStateClickedHeader(s, this);
        }

        return StateStackResult.Yield;
    }

    /// <summary>False: the fight can't be fought now, and the player sees why.</summary>
    protected virtual bool PushStateCheck(StateStack s, EventFightData fight) => true;

    /// <summary>Opens a fight. If the player goes elsewhere from there, the list closes, too.</summary>
    private IEnumerator StateFightDetail_(StateStack s, EventFightData fight)
    {
        LayerEventFightDetail.Open(s, this, fight);
        yield return null;
        if (Model.Exit != EventExit.None) Close(s);
    }
}
