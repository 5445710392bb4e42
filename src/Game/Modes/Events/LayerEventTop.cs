using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerEventTopButtonId { None, Information, Story, Fight, CharacterFight, Exchange, OpenPack, Mission, PackDetail, DischargeRateDetail, Back }

/// <summary>
/// An event's first screen: its fighter, and the ways to everything that belongs to it. What only the clan event has is in its own class.
/// </summary>
public abstract class LayerEventTop : LayerMenuButtons<ModelEvent, LayerEventTopButtonId>
{
    protected const float Fade = 0.15f;

    [Scene] private FighterStage? _stage;
    [Scene] private Label? _titleLabel, _fightPeriodLabel, _talkLabel, _eventTicketCountLabel;
    [Scene] private Image? _eventTicketImage;
    [Scene] private Badge? _storyBadge;
    [Scene] private Label? _storiesLabel;
    /// <summary>Only one of these three is visible: with tickets, without tickets, or after the fights' end.</summary>
    [Scene] private SceneObject? _fight, _characterFight, _fightButtonLock;

    /// <param name="argv">The event's model, and the parcel that it was entered with.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var way = argv.SafeGetElementAt(1) as EventParcel;
        Model!.MTransitionData = way?.MenuTransitionData;
        Model.MenuHeader?.Show(isSimple: false);
        Fsm.Init(StateIdle_);
        if (way is { HeardStoryId: > 0 }) Fsm.Push(CoThank(Fsm, Model.GetStoryReward(way.HeardStoryId)));
        PushStateFadeIn(Fsm, Fade);
        MenuStateDelegates.PushStateKeptPacks(Fsm, this);
        Fsm.Push(StateBeginStory_);
        Fsm.Push(CoLoad());
        EventDoor.PushStateEnter(Fsm, Model);
    }

    public override void Reset()
    {
        base.Reset();
        _stage?.Clear();
        SetModel(null);
    }

    protected abstract string Title { get; }
    protected abstract string Period { get; }

    /// <summary>Shows everything that may have changed while another screen was open.</summary>
    protected virtual void Show()
    {
        var model = Model!;
        _titleLabel?.Text = Title;
        _fightPeriodLabel?.Text = Period;
        _talkLabel?.Text = GameData.GetLocalizedText($"EVENT_SAYS_{model.EventId}");
        _eventTicketCountLabel?.Text = $"{model.GetTicketCount:N0}";
        _eventTicketImage?.Sprite = GameData.ItemIdToSprite(model.TicketId, true);
        _storyBadge?.SetNumber(model.Unread.Count());
        _storiesLabel?.Text = GameData.GetLocalizedTextWithFormat(
            "EVENT_STORIES_READ", model.StoryInfoRecords.Count(story => story.IsBrowsed), model.StoryInfoRecords.Count);
        GameHelper.SetActive(_fight, !model.AreFightsOver && model.GetTicketCount > 0);
        GameHelper.SetActive(_characterFight, !model.AreFightsOver && model.GetTicketCount < 1);
        GameHelper.SetActive(_fightButtonLock, model.AreFightsOver);
    }

    private IEnumerator CoLoad()
    {
        MenuStateDelegates.PushStateFigureLoader(Fsm, [Model!.FigureSkin], Model.ObjectPool);
        yield return null;
        _stage?.Show(Model.ObjectPool, Model.FigureSkin, "smile");
        Show();
        SystemUI.ResetMask();
        TransitionController.SetWaiting(false);
    }

    private IEnumerator CoThank(StateStack s, (long Item, int Count) reward)
    {
        if (reward.Count > 0) EventStories.PushStateThanks(s, this, reward.Item, reward.Count);
        yield return null;
    }

    /// <summary>The first story explains what the event is about: it begins by itself, once.</summary>
    private StateStackResult StateBeginStory_(StateStack s)
    {
        s.Pull();
        if (Model!.StoryInfoRecords.MinBy(story => story.StoryLevel) is { IsBrowsed: false } first)
            EventStories.PushStatePlay(s, Model, first.StoryId, isFirst: true);
        return StateStackResult.Yield;
    }

    protected virtual StateStackResult StateIdle_(StateStack s)
    {
        if (s.Check)
        {
            s.Check = false;
            Show();
        }

        if (Clicked.Id == LayerEventTopButtonId.None)
        {
            if (!MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s)) PushStateClickedBars(s);
            return StateStackResult.Yield;
        }

        SoundManager.PlayCommon(Clicked.Id switch { LayerEventTopButtonId.Back => "cancel", LayerEventTopButtonId.Fight => "select", _ => "decide_small" });
        // Whatever opens now may change what this screen shows.
        s.Check = true;
        Act(s, Clicked.Id);
        return StateStackResult.Yield;
    }

    protected virtual void Act(StateStack s, LayerEventTopButtonId button)
    {
        switch (button)
        {
            case LayerEventTopButtonId.Information: PushStateInfomation_(s); break;
            case LayerEventTopButtonId.Story: LayerEventStory.Open(s, this); break;
            case LayerEventTopButtonId.Fight: s.Push(StateEventFight_(s)); break;
            case LayerEventTopButtonId.CharacterFight: PushStateCharacterFight_(s); break;
            case LayerEventTopButtonId.Exchange: PushStateEventExchange_(s); break;
            case LayerEventTopButtonId.Back: PushStateGoBack(s, Model!.MTransitionData); break;
        }
    }

    /// <summary>Goes to the fighters: they give tickets to players who beat them.</summary>
    protected void PushStateCharacterFight_(StateStack s) =>
        PushStateTransition(s, new(new Parcel(new CharacterFightParcel { Event = Model!.CurrentMenuScene })), TransitionCheck.All);

    protected void PushStateEventExchange_(StateStack s)
    {
        Model!.MenuTransitionData = null;
        PushStateExchange(s, EventHelper.GetEventCategoryId(MenuDefines.GetMenuSceneNames(Model.CurrentMenuScene), Model.EventId));
    }

    protected IEnumerator StateEventFight_(StateStack s)
    {
        Model!.Exit = Model.AreFightsOver ? EventExit.AlreadyFinishedEvent : EventExit.None;
        if (Model.Exit == EventExit.None) LayerEventFightList.Open(s, this);
        yield return null;
        if (Model.Exit == EventExit.FightMissingItem) PushStateCharacterFight_(s);
        else if (Model.AreFightsOver) SystemUI.Dialog(Model.FightsOverDialog);
        else if (Model.Exit == EventExit.AlreadyFinishedEvent) EventDoor.PushStateLeave(s, Model);
    }

    /// <summary>The event's page may lead on: its buttons go to the fighters, the fights, the draw and the stall, in this order.</summary>
    private IEnumerator StateInfomation_(StateStack s)
    {
        var answer = OpenInformation(s);
        yield return null;
        LayerEventTopButtonId[] ways =
            [LayerEventTopButtonId.CharacterFight, LayerEventTopButtonId.Fight, LayerEventTopButtonId.OpenPack, LayerEventTopButtonId.Exchange];
        if (answer.Button >= 0 && (int)answer.Button < ways.Length) Act(s, ways[(int)answer.Button]);
    }

    protected abstract Answer OpenInformation(StateStack s);
    protected void PushStateInfomation_(StateStack s) => s.Push(StateInfomation_(s));
}
