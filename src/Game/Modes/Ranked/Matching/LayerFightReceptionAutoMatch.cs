using Client.Scenes.Fight;
using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Plinth.Networking;
using Server.Common;

namespace Client.Scenes.Menus;

public enum LayerFightReceptionAutoMatchButtonId { None, AutoMatchCancel }

/// <summary>
/// Finds an opponent for a ranked or tournament fight: shadows pass behind lit paper, and one of them steps through.
/// One file per subject: Filters, Search, Start.
/// </summary>
public sealed partial class LayerFightReceptionAutoMatch : LayerMenuButtons<ModelMenuBase, LayerFightReceptionAutoMatchButtonId>
{
    /// <summary>Players in the same group are matched first. The table of ranks assigns the groups.</summary>
    public enum RankGroup { Rookie, E, D, C, B, A, S, Legend, RankGroupNum }

    /// <summary>
    /// How many seconds the search lasts.
    /// After that, in tournaments and up to a certain rank, a computer of the player's own rank steps in.
    /// </summary>
    public const float MathingWaitTime = 20;
    private const float Fade = 0.15f;

    [Scene] private Button? _autoMatchCancelButton;
    [Scene] private UIMatching? _uiMatching;
    [Scene] private UIMatchingRankUpFight? _uiMatchingRankUpFight;
    [Scene] private MatchingDoor? _door;
    // The last one lights up shortly before the search ends.
    [Scene] private SceneObject[] _lamps = [];
    [Scene] private SceneObject? _searching, _found;
    [Scene] private Label? _titleLabel, _foundLabel;

    private float _searched;
    private bool _isSearching;

    public static CommManager Comm => Director.CommManager!;

    /// <summary>The fight that is being prepared.</summary>
    public SettingData SettingData { get; private set; } = new();
    /// <summary>The deck that was chosen before.</summary>
    public int DeckId { get; private set; }

    /// <summary>Whether the chosen kind of fight is this one, and the player's rank at most that one.</summary>
    public static bool IsMatchInfo(FightMode mode, RankGroup highest) => GameData.SelectedFightMode == mode && GetMySubRank() <= (int)highest;

    public static Answer Open(StateStack s, IOpener from, int deckId) =>
        WayIn.Screen<LayerFightReceptionAutoMatch>(s, from, "FightReception_AutoMatch", deckId);

    /// <summary>First the deck, then the search. A player who cancels the search is back at the decks.</summary>
    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller. The black cover is up when this ends.</param>
    /// <param name="mode">What kind of fight.</param>
    /// <param name="fight">The same for the decks.</param>
    public static IEnumerator CoFight(StateStack s, IOpener from, FightMode mode, DeckMode fight)
    {
        MenuStateDelegates.PushStateFadeOut(s, from.Opener.Layer, Fade, isPullLayer: false);
        yield return null;
        while (true)
        {
            var deck = MenuStateDelegates.PushStateShowDeckList(s, from, new(fight));
            yield return null;
            if (deck.Button != DialogButtonId.Button2) yield break;
            GameData.SetSelectedFightMode(mode);
            Open(s, from, deck.Choice);
            yield return null;
        }
    }

    /// <param name="argv">The model, and the deck.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        DeckId = argv.SafeGetElementAt(1) as int? ?? 0;
        SetPlayerData();
        (_searched, _isSearching) = (0, false);
        // Once the connection is being made, the search continues even if the window is minimised at once.
        if (!MeetsComputer) Comm.Connect(autoJoinLobby: false, autoSyncScene: false);
        GameHelper.SetActive(_searching, true);
        GameHelper.SetActive(_found, false);
        _door?.Close();
        ShowLamps();
        Fsm.Init(StateIdle_);
        Fsm.Push(StateAutoMatching_(Fsm));
        PushStateFadeIn(Fsm, Fade);
        Fsm.Push(StateInit_);
        MenuStateDelegates.PushStateFigureLoader(Fsm, [SettingData.P1!.SkinId], Model!.GetItemKit().ObjectPool!);
    }

    public override void OnTickFrame()
    {
        if (_isSearching) _searched += Clock.Delta;
        ShowLamps();
        // Cancelling works in the same frame, whatever is going on.
        if (Clicked.Id == LayerFightReceptionAutoMatchButtonId.AutoMatchCancel) Cancel();
        base.OnTickFrame();
    }

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
    }

    private static StateStackResult StateIdle_(StateStack s) => StateStackResult.Yield;

    private StateStackResult StateInit_(StateStack s)
    {
        s.Pull();
        SystemUI.ResetMask();
        MayCancel(true);
        Model!.MenuHeader?.Hide();
        Model.MenuFooter?.Hide();
        var tournament = GameData.SelectedFightMode == FightMode.ShopTournament ? GameData.GetCurrentShopTournamentRecord() : null;
        _titleLabel?.Text = tournament != null ? LayerFightReceptionShopTournament.NameOf(tournament) : GameData.GetLocalizedText("MATCHING_RANKED");
        var isRankUp = GameData.SelectedFightMode == FightMode.RankMatching && gv.Instance!.My!.RankUpFight > 0;
        _uiMatching?.Setup(Model.GetItemKit(), SettingData.P1!, showsRank: !isRankUp);
        if (isRankUp) _uiMatchingRankUpFight?.Setup(Model.SpritePool);
        else GameHelper.SetActive(_uiMatchingRankUpFight, false);
        return StateStackResult.Yield;
    }

    private void ShowLamps()
    {
        for (var i = 0; i < _lamps.Length; i++) GameHelper.SetActive(_lamps[i], _searched * _lamps.Length > i * MathingWaitTime);
    }

    private void MayCancel(bool value)
    {
        GameHelper.SetActive(_autoMatchCancelButton, value);
        _autoMatchCancelButton?.Interactable = value;
    }

    private void Cancel()
    {
        SoundManager.PlayCommon("cancel");
        _isSearching = false;
        MayCancel(false);
        GameData.ResetRetryFightParcel();
        Fsm.Init(StateIdle_);
        AutoMatchCancel(Fsm);
    }

    /// <summary>Goes back to where the search was started, and leaves the room, so that nobody waits there for this player.</summary>
    private void AutoMatchCancel(StateStack s)
    {
        Comm.Abort();
        _isSearching = false;
        Interactable = false;
        if (Model is ModelFightReception)
            MenuStateDelegates.PushStateTransition(s, MenuDefines.GetMenuSceneNames(MenuScenes.Home), new(new FightTopParcel((RankFightParcel?)null)));
        else PushStateFadeOut(s, Fade, isPullLayer: true);
    }
}
