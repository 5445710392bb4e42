using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Server.Common;
using ButtonId = Client.Scenes.Menus.LayerHomeFighterListButtonId;

namespace Client.Scenes.Menus;

public enum LayerHomeFighterListButtonId
{
    None, CharacterSelect, QuickFight, QuickEffectSkip, NormalFight, Back, BackCharacterSelect, BondsStorySelect,
    SelectEntity = 301, PrevPage, NextPage,
}

/// <summary>
/// The chosen fighter at home, and the house with everybody's windows. A second tap on a window, or the golden button, opens the fighter's grades.
/// One file per subject: Windows, Grades, Dialogs.
/// </summary>
public sealed partial class LayerHomeFighterList : LayerMenuButtons<ModelHome, LayerHomeFighterListButtonId>
{
    private const float Fade = 0.15f;

    [Scene] private FighterStage? _stage;
    [Scene] private Image? _characterNameImage, _emblemImage;
    [Scene] private Label? _clanNameLabel, _bondsLevelLabel, _nextLabel, _talkLabel;
    [Scene] private SceneObject? _balloon;
    [Scene] private UIGauge? _bondsGauge;
    [Scene] private CircularViewer? _viewer;
    [Scene] private Atlas? _characterSelectAtlas;

    /// <summary>After a fight or a story, whatever the player had open here opens again.</summary>
    private bool _opensAtOnce;

    public CharacterFightParcel Handle { get; private set; } = new();
    /// <summary>The grade list shows the newest grade being opened, once.</summary>
    public bool NewOpenFightersGrade { get; private set; }
    public long SelectedCharacterId { get; private set; }

    public static Answer Open(StateStack s, IOpener from, CharacterFightParcel parcel) =>
        WayIn.Screen<LayerHomeFighterList>(s, from, "Home_FighterList", parcel);

    /// <param name="argv">The home's model, and the parcel with the fighter to show first.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = argv.SafeGetElementAt(1) as CharacterFightParcel ?? new();
        (NewOpenFightersGrade, _opensAtOnce) = (Handle.IsBondsUp, Handle.ClanId > 0);
        (CurrentSelectIndex, SaveSelectIndex) = (SaveSelectIndex, 0);
        if (_characterSelectAtlas != null) Model!.SpritePool.AddSprites(GameData.GetSpritesFromAtlas(_characterSelectAtlas));
        Model!.MenuFooter?.Hide();
        Model.MenuHeader?.Show(false);
        Fsm.Init(StateIdle_);
        TutorialManager.Instance.PushStateLesson(Fsm, this, TutorialScene.CharacterFight);
        Fsm.Push(StateNewOpenCharacter_(Fsm));
        // If something opens at once, the player should see only that.
        if (!_opensAtOnce || TutorialManager.Instance.IsStepRunning) PushStateFadeIn(Fsm, Fade);
        if (Handle.ClanId > 0) Fsm.Push(StateDefaultSelectCharacter_(Fsm, Handle.ClanId));
        Fsm.Push(StateSetCharacterSelectInfo_(Fsm));
        MenuStateDelegates.PushStateAtlasLoader(Fsm, ["charanames", "clanicon"]);
    }

    public override void Reset()
    {
        base.Reset();
        if (CurrentSelectIndex != 0) SaveSelectIndex = CurrentSelectIndex;
        CurrentSelectIndex = 0;
        _stage?.Clear();
        _viewer?.SetRecords([]);
    }

    public override void OnTickFrame()
    {
        DoInput();
        base.OnTickFrame();
        _viewer?.OnUpdate(Gestures);
        ReleaseGesture();
        Model?.MenuHeader?.ResetClickedId();
    }

    public override void DoInput()
    {
        CaptureGesture();
        if (_viewer?.HasEvented == true && Enum.IsDefined((LayerHomeFighterListButtonId)_viewer.EventedId))
            Clicked.Take((LayerHomeFighterListButtonId)_viewer.EventedId, Interactable);
        base.DoInput();
    }

    /// <summary>True if another fighter is shown here; any other destination waits in the model until the home screen is back.</summary>
    public override bool PushStateTransitionSubScene(StateStack s, object? parcel)
    {
        if (parcel is CharacterFightParcel fighter)
        {
            if (fighter.ClanId > 0) PushStateSelectCharacter_(s, fighter.ClanId);
            return true;
        }

        Model!.Parcel = new(parcel!);
        s.Push(StateBack_(s));
        return false;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (_opensAtOnce)
        {
            _opensAtOnce = false;
            // Only needed if nothing opens: a dialog has already removed the cover when this runs.
            PushStateFadeIn(s, Fade);
            if (Handle.IsStory) ShowStories(s);
            else Visit(s, Handle.ClanId);
            return StateStackResult.Yield;
        }

        if (Model!.MenuTransitionData is { } wanted)
        {
            Model.MenuTransitionData = null;
            PushStateTransitionSubScene(s, wanted.Parcel?.Contents);
            return StateStackResult.Yield;
        }

        if (_grade != Grade)
        {
            // The quests were open over the house, and a new fighter may have moved in.
            s.Push(StateNewOpenCharacter_(s));
            s.Push(StateDefaultSelectCharacter_(s, Selected?.ClanId ?? 0));
            s.Push(StateSetCharacterSelectInfo_(s));
            return StateStackResult.Yield;
        }

        switch (Clicked.Id)
        {
            case ButtonId.CharacterSelect:
                SoundManager.PlayCommon("select");
                ShowCharacterFightersGradePanel(s);
                break;
            case ButtonId.BondsStorySelect:
                SoundManager.PlayCommon("select");
                ShowStories(s);
                break;
            case ButtonId.SelectEntity:
                SoundManager.PlayCommon("select");
                SelectEntity(s);
                break;
            case ButtonId.PrevPage or ButtonId.NextPage:
                Turn(s, Clicked.Id == ButtonId.NextPage);
                break;
            case ButtonId.Back:
                SoundManager.PlayCommon("cancel");
                s.Push(StateBack_(s));
                break;
            default:
                if (_viewer?.PushStateMove(s) != true) PushStateClickedBars(s);
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>Leaves behind a black cover, which the screen below removes.</summary>
    private IEnumerator StateBack_(StateStack s)
    {
        PushStateFadeOut(s, Fade, isPullLayer: false);
        yield return null;
        Model!.MenuFooter?.Show(false);
        Model.MenuHeader?.Show(false);
        PullLayer();
    }

    private static int Grade => gv.Instance?.My?.Fg ?? 0;
}
