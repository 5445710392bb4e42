using Plinth.Media.Middleware;
using Server.Common;
using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

public enum HomeCharacterSelectTab { Normal, Event }

/// <summary>Chooses the character who stands at home. The first tap selects one, a second tap or the button below confirms.</summary>
public sealed class LayerHomeCharacterSelect : LayerMenuDialogBase
{
    public const string HomeCharacterCount = "HomeCharacterCount";
    private const DialogButtonId Entry = DialogButtonId.Button1, Decide = DialogButtonId.Button2,
        NormalTab = DialogButtonId.Button4, EventTab = DialogButtonId.Button5, Back = DialogButtonId.Button10;

    /// <summary>The list's size with and without tabs.</summary>
    private static readonly Vector2[] ScrollViwerSizes = [new(560, 700), new(560, 780)];

    [Scene] public CircularViewerColumns? CircularViewer;
    [Scene] public SceneObject? TabRoot;
    [Scene] public UGuiToggleImage? NormalTabImage, EventTabImage;
    [Scene] public Label? MissingLabel;

    private HomeCharacterManager? _manager;
    private ItemKit? _itemKit;
    private HomeCharacterSelectRecord[] _records = [];
    private long _tapped;

    /// <summary>The character picked in this visit, and not yet saved; 0 = nobody.</summary>
    public long CurrentSelectedId { get; private set; }
    public HomeCharacterSelectTab SelectedTab { get; private set; }
    private static long CurrentSetId => gv.Instance?.My?.HomeSkinId ?? 0;

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="characters">The characters who stand at home.</param>
    /// <param name="seen">Called when the new ones count as seen.</param>
    public static Answer Open(StateStack s, IOpener from, HomeCharacterManager? characters, Action seen) =>
        WayIn.Dialog<LayerHomeCharacterSelect>(s, from, "Home_CharacterSelect", characters, from.Opener.Model!.GetItemKit(), from.Opener.Screens, seen);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        (_manager, _itemKit) = (argv.SafeGetElementAt(2) as HomeCharacterManager, argv.SafeGetElementAt(3) as ItemKit);
        CurrentSelectedId = 0;
        GameData.SetHomeCharacterSelectData(HomeCharacterCount, gv.Instance?.UserHomeSkinList?.Count ?? 0);
        (argv.SafeGetElementAt(5) as Action)?.Invoke();
        CloseId = BackKeyId = Back;
        Open();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        CircularViewer?.Tick();
        Result?.ResetResult();
        _tapped = 0;
    }

    protected override StateStackResult StateInit_(StateStack s)
    {
        var records = GameData.HomeSkinTable?.Records.Select(row => new HomeCharacterSelectRecord(row.Id, _itemKit, OnEntityClicked)) ?? [];
        _records = [.. records.Where(r => r.HasSkin || (r.Category == (int)HomeCharacterSelectTab.Normal && Director.CurrentTime > r.ReleaseDate))];
        foreach (var record in _records) record.IsSet = record.Id == CurrentSetId;
        var tabs = Array.Exists(_records, r => r.Category == (int)HomeCharacterSelectTab.Event);
        GameHelper.SetActive(TabRoot, tabs);
        var size = ScrollViwerSizes[tabs ? 0 : 1];
        CircularViewer?.Transform.Resize(size.X, size.Y);
        Show(HomeCharacterSelectTab.Normal);
        return base.StateInit_(s);
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        ForgetOthersAnswer();
        switch (ClickedId)
        {
            case Entry when _tapped == CurrentSelectedId: s.Push(CoDecide(s)); break;
            case Entry when _tapped != CurrentSetId: Pick(s, _tapped); break;
            case Decide when CurrentSelectedId == 0: Close(s, "decide_small"); break;
            case Decide when CurrentSelectedId != CurrentSetId:
                SoundManager.PlayCommon("decide_small");
                s.Push(CoDecide(s));
                break;
            case NormalTab or EventTab when SelectedTab != TabOf(ClickedId):
                SoundManager.PlayCommon("decide_small");
                Show(TabOf(ClickedId));
                break;
            case Back: Close(s, "cancel"); break;
        }

        return StateStackResult.Yield;
    }

    private static HomeCharacterSelectTab TabOf(DialogButtonId button) => button == EventTab ? HomeCharacterSelectTab.Event : HomeCharacterSelectTab.Normal;

    private void OnEntityClicked(long id)
    {
        if (!Interactable || ClickedId != DialogButtonId.None) return;
        (ClickedId, _tapped) = (Entry, id);
    }

    private void Close(StateStack s, string sound)
    {
        SoundManager.PlayCommon(sound);
        Close(s);
    }

    /// <summary>Selects a character. If the player doesn't own it yet, it only says how to get it.</summary>
    private void Pick(StateStack s, long id)
    {
        SoundManager.PlayCommon("decide_small");
        if (!Array.Exists(_records, r => r.Id == id && r.HasSkin))
        {
            MenuStateDelegates.PushStateShowDialog(s, this, "HOMECHARACTER_OPEN_DETAIL", [GameData.GetLocalizedText($"HOMECHARACTER_DETAIL_{id:D9}")]);
            return;
        }

        CurrentSelectedId = id;
        foreach (var record in _records) record.IsSelected = record.Id == id;
    }

    private void Show(HomeCharacterSelectTab tab)
    {
        SelectedTab = tab;
        NormalTabImage?.SetToggle(tab != HomeCharacterSelectTab.Normal);
        EventTabImage?.SetToggle(tab != HomeCharacterSelectTab.Event);
        GameHelper.SetActive(MissingLabel, _records.Length == 0);
        CircularViewer?.SetRecords([.. _records.Where(r => r.Category == (int)tab).OrderBy(r => !r.HasSkin).ThenBy(r => r.Id)]);
    }

    private IEnumerator CoDecide(StateStack s)
    {
        MenuStateDelegates.PushStateFadeOut(s, this, MoveSeconds, false);
        yield return null;
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestChangeHomeSkinApi(level, CurrentSelectedId));
        MenuStateDelegates.PushStateFadeIn(s, MoveSeconds);
        _manager?.PushStatePlacementHomeCharacter(s, HomeTopScene.Home);
        yield return null;
        _manager?.PushStateChangeTalkCharacter(s, HomeTopScene.Home);
        _manager?.SetStatusFriendFight(LayerHomeTop.Invitation != null);
        yield return null;
        PullLayer();
    }
}
