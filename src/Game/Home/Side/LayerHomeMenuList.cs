using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

public enum LayerHomeMenuListButtonId
{
    None, Training, Challenge, Profile, Friend, ItemList, MaterialList, Rule, StoryAlbum, Option, DataLink, Title, Other, Close,
}

/// <summary>
/// The drawers with everything that isn't needed daily. This screen opens nothing itself: it leaves a parcel in the model and closes,
/// and the screen below opens what the parcel stands for.
/// </summary>
public sealed partial class LayerHomeMenuList : LayerMenuBase<ModelHome>
{
    private static readonly Dictionary<LayerHomeMenuListButtonId, Func<object>> Places = new()
    {
        [LayerHomeMenuListButtonId.Training] = () => new TrainingParcel(),
        [LayerHomeMenuListButtonId.Challenge] = () => new ChallengeParcel(),
        [LayerHomeMenuListButtonId.Profile] = () => new ProfileParcel(),
        [LayerHomeMenuListButtonId.Friend] = () => new FriendParcel(),
        [LayerHomeMenuListButtonId.ItemList] = () => new ItemListParcel(),
        [LayerHomeMenuListButtonId.MaterialList] = () => new MaterialListParcel(),
        [LayerHomeMenuListButtonId.Rule] = () => new HelpParcel(0),
        [LayerHomeMenuListButtonId.StoryAlbum] = () => new MenuListStoryAlbumParcel(0),
        [LayerHomeMenuListButtonId.Option] = () => new OptionParcel(),
        [LayerHomeMenuListButtonId.DataLink] = () => new DataLinkParcel(),
    };

    private readonly Clicked<LayerHomeMenuListButtonId> _clicked = new();

    /// <summary>The marks of the drawers by their buttons' names.</summary>
    [Scene] public Dictionary<string, Badge> Badges = [];
    [Scene] private UIItemThumbnail? _emblem;
    [Scene] private Label? _nameLabel, _titleLabel, _gradeLabel;
    /// <summary>The light that shines from the drawer while a friend is waiting.</summary>
    [Scene] private SceneObject? _friendLight;
    private bool _isOpen;

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerHomeMenuList>(s, from, "Home_MenuList");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _clicked.Clear();
        _isOpen = false;
        ShowPlayer();
        ShowBadges();
        TutorialManager.Instance.SetOverlapIcons();
        TutorialManager.Instance.SetShouldShowExclamationIcons(TutorialScene.TrainingFight);
        TutorialManager.Instance.SetShouldShowExclamationIcons(TutorialScene.ChallengeFight);
        ShowAlbumLock();
        Fsm.Init(StateIdle_);
        Fsm.Push(CoReleaseAlbum());
        PushStateShow(Fsm, playSe: false);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        // A tap while the album's padlock falls is handled afterwards.
        if (_isOpen) _clicked.Clear();
    }

    // A tab of the footer only closes the drawers.
    public override bool PushStateHome(StateStack s, HomeTopParcel? parcel = null) => Leave(s);
    public override bool PushStateFight(StateStack s, FightTopParcel? parcel = null) => Leave(s);
    public override bool PushStateCard(StateStack s, CardTopParcel? parcel = null) => Leave(s);
    public override bool PushStateShop(StateStack s, ShopTopParcel? parcel = null) => Leave(s);
    public override bool PushStateMyRoom(StateStack s, MyRoomParcel? parcel = null) => Leave(s);

    /// <summary>Acts as if the album's drawer had been tapped.</summary>
    public override bool PushStateStoryAlbum(StateStack s)
    {
        _clicked.Take(nameof(LayerHomeMenuListButtonId.StoryAlbum));
        return false;
    }

    public override bool PushStateTransitionSubScene(StateStack s, object? parcel) => CloseFor(s, parcel);

    [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name, Interactable);

    private StateStackResult StateIdle_(StateStack s)
    {
        var button = _clicked.Id;
        _isOpen = true;
        if (button == LayerHomeMenuListButtonId.None)
        {
            PushStateClickedBars(s);
            return StateStackResult.Yield;
        }

        if (TutorialManager.Instance.PushStateShowClosedSceneDialog(s, this, button.ToString(), stack => stack.Push(StateShowQuest(stack))))
            return StateStackResult.Yield;
        SoundManager.PlayCommon(button == LayerHomeMenuListButtonId.Close ? "cancel" : "select");
        switch (button)
        {
            case LayerHomeMenuListButtonId.Title: SystemUI.Ask(s, "HOME_MENULIST_BACK_TO_TITLE", answer => GoToTitle(s, answer)); break;
            case LayerHomeMenuListButtonId.Other:
                LayerHomeMenuListOtherDialog.Open(s, this);
                break;
            case LayerHomeMenuListButtonId.StoryAlbum when IsAlbumLocked: PushStateAlbumLocked(s); break;
            default:
                if (Places.TryGetValue(button, out var parcel)) Model!.MenuTransitionData = new(new Parcel(parcel()));
                Leave(s);
                break;
        }

        return StateStackResult.Yield;
    }

    private static void GoToTitle(StateStack s, int answer)
    {
        if (answer == 1) SharedStateDelegates.PushStateSoftwareReset(s, ResetReason.BackToTitle);
    }

    private bool Leave(StateStack s)
    {
        PushStateClose(s);
        return false;
    }

    private void ShowPlayer()
    {
        if (gv.Instance?.My is not { } my) return;
        _nameLabel?.Text = my.Name;
        _titleLabel?.Text = GameData.GetItemName(gv.ItemType.Title, my.Title);
        _emblem?.Setup(my.Emblem, Model!.GetItemKit());
        _gradeLabel?.Text = GameData.GetLocalizedTextWithFormat("HOME_MENULIST_GRADE", my.Fg);
    }

    /// <summary>What is waiting behind each drawer. Only drawers that the player's grade has opened count.</summary>
    public static IEnumerable<(LayerHomeMenuListButtonId Drawer, long Count)> Waiting()
    {
        var player = gv.Instance;
        if (player?.My is not { } my) return [];
        long If(TutorialScene scene, long count) => my.Fg >= (GameData.OpenScenesTable?[(long)scene]?.OpenFG ?? 0) ? count : 0;
        return
        [
            (LayerHomeMenuListButtonId.Profile, my.EmblemCount),
            (LayerHomeMenuListButtonId.Friend, If(TutorialScene.Friend, player.FriendRequestCount)),
            (LayerHomeMenuListButtonId.Training, If(TutorialScene.TrainingFight, player.TrainingCountNotCleared)),
            (LayerHomeMenuListButtonId.Challenge, If(TutorialScene.ChallengeFight, player.ChallengeCountNotCleared)),
        ];
    }

    private void ShowBadges()
    {
        foreach (var (drawer, count) in Waiting())
        {
            Badges.GetValueOrDefault($"{drawer}")?.SetNumber(count);
            if (drawer == LayerHomeMenuListButtonId.Friend) GameHelper.SetActive(_friendLight, count > 0);
        }
    }
}
