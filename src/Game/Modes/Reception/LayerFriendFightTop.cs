using Client.Scenes.Fight;
using Plinth.Networking;

namespace Client.Scenes.Menus;

public enum FightTopButtonId
{
    None = 0, RoomIdCopy = 101, FriendInvite = 201, DeckView = 301, DeckSelect = 311, Ready = 401, Unready = 402, ViewSwap = 411, Watch = 412, Back = 501,
}

/// <summary>
/// The friends' table from above: two seats, and cushions for spectators. It shows the room's properties, and sets them when this player does something.
/// One file per subject: Entering, Lobby, Start.
/// </summary>
public sealed partial class LayerFriendFightTop : LayerMenuButtons<ModelFightReception, FightTopButtonId>
{
    private const float Fade = 0.15f;
    /// <summary>
    /// The large button may change its meaning just before a tap, because of an earlier tap or because a player sits down:
    /// for this many seconds a tap is still meant for the old one, and ignored.
    /// </summary>
    private const float MeantForBefore = 0.4f;

    private readonly List<string> _ownAtlases = [];
    private readonly Dictionary<string, (byte[]? Bytes, SettingData.Player? Player)> _read = [];

    [Scene] private Label? _numberLabel, _timerLabel, _deckLabel;
    [Scene] private Button? _friendInvite, _deckView, _deckSelect, _ready, _unready, _viewSwap, _watch;
    [Scene] private UIPlayerInfo? _own, _their;
    [Scene] private SceneObject[] _watchers = [];
    /// <summary>The figure of the player on the lower seat, alive.</summary>
    [Scene] private FighterStage? _figure;

    /// <summary>The lower seat: the player's own, or the one from whose side a spectator watches.</summary>
    private string _seat = MenuDefines.RoomPropPlayerData1;
    private SettingData.Player? _me;
    private float _alone;
    private FightTopButtonId _large;
    private double _largeSince;
    private readonly StateStack _seating = new();
    private long _seatedSkin;
    private bool _isShown;

    private static CommManager Comm => Director.CommManager!;
    private static bool IsSpectator => !GameData.IsEntry;

    private SettingData.Player? Below => GetPlayerDataFromRooms(_seat);
    private SettingData.Player? Above => GetPlayerDataFromRooms(RoomFightUtil.OtherSeat(_seat));

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerFriendFightTop>(s, from, "FightReception_FriendFightTop");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _read.Clear();
        (_me, _alone, _seat, _isShown, _seatedSkin) = (null, 0, MenuDefines.RoomPropPlayerData1, false, 0);
        Comm.PlayerMoved -= OnPlayerMoved;
        Comm.PlayerMoved += OnPlayerMoved;
        Show();
        Fsm.Init(SqStateIdle);
        PushStateFadeIn(Fsm, Fade);
        MenuStateDelegates.PushStateAtlasLoader(Fsm, ["emblems", "honours"], _ownAtlases);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        Show();
        _seating.Tick();
    }

    public override void Reset()
    {
        base.Reset();
        _figure?.Clear();
        _seating.Init();
        SetModel(null);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Director.CommManager != null) Comm.PlayerMoved -= OnPlayerMoved;
        foreach (var atlas in _ownAtlases) GameData.RemoveSpriteAtlas(atlas);
    }

    /// <summary>The player on a seat, parsed only when the property has changed.</summary>
    private SettingData.Player? GetPlayerDataFromRooms(string key)
    {
        var bytes = Comm.GetRoomCustomProperty<byte[]?>(key, null);
        if (!_read.TryGetValue(key, out var known) || known.Bytes != bytes) _read[key] = known = (bytes, RoomFightUtil.GetSettingPlayerData(key));
        return known.Player;
    }

    /// <summary>Shows the table. Only what is still missing glows in gold.</summary>
    private void Show()
    {
        // Without a connection the table stays as it was.
        if (Model == null || _isShown && !Comm.InRoom) return;
        var (below, above, isIn) = (Below, Above, Comm.InRoom);
        _isShown = isIn;
        _numberLabel?.Text = isIn ? RoomIdConverter.Show(Comm.CurrentRoom!.Name) : "…";
        var clock = RoomFightUtil.GetUseTimer() ? "FRIENDS_TABLE_CLOCK" : "FRIENDS_TABLE_NO_CLOCK";
        _timerLabel?.Text = isIn ? GameData.GetLocalizedTextWithFormat(clock, GameData.GetFightClock()) : "";
        _own?.Show(Model.SpritePool, below, below != null && RoomFightUtil.GetIsBuilding(RoomFightUtil.GetRoomsPlayer(below.UserId)));
        _their?.Show(Model.SpritePool, above, above != null && RoomFightUtil.GetIsBuilding(RoomFightUtil.GetRoomsPlayer(above.UserId)));
        _deckLabel?.Text = below?.DeckName ?? "";
        Seat(below?.SkinId ?? 0);
        var count = RoomFightUtil.GetSpectatorUserIds().Length;
        for (var i = 0; i < _watchers.Length; i++) GameHelper.SetActive(_watchers[i], i < count);

        var isReady = below?.Decided == true;
        var large = IsSpectator ? FightTopButtonId.Watch
            : isReady ? FightTopButtonId.Unready
            : above == null ? FightTopButtonId.FriendInvite
            : FightTopButtonId.Ready;
        if (large != _large) (_large, _largeSince) = (large, Clock.SinceStart);
        GameHelper.SetActive(_deckSelect, !IsSpectator);
        GameHelper.SetActive(_deckView, !IsSpectator);
        GameHelper.SetActive(_friendInvite, !IsSpectator && above == null);
        GameHelper.SetActive(_ready, !IsSpectator && above != null && !isReady);
        GameHelper.SetActive(_unready, !IsSpectator && isReady);
        GameHelper.SetActive(_viewSwap, IsSpectator);
        GameHelper.SetActive(_watch, IsSpectator);
        _watch?.Interactable = RoomFightUtil.GetIsFighting() && below != null && above != null;
        _unready?.Interactable = above?.Decided != true;
        _deckSelect?.Interactable = !isReady;
    }
}

/// <summary>A player at the table, or a free seat.</summary>
public sealed class UIPlayerInfo : Component
{
    [Scene] private Image? _face, _honour;
    [Scene] private Label? _nameLabel, _stateLabel;
    [Scene] private SceneObject? _free, _readyMark;

    public void Show(SpritePool sprites, SettingData.Player? player, bool isBuilding)
    {
        GameHelper.SetActive(_face, player != null);
        GameHelper.SetActive(_free, player == null);
        GameHelper.SetActive(_readyMark, player?.Decided == true);
        _face?.Sprite = player == null ? null : sprites.GetSprite(GameData.EmblemSpriteName(player.EmblemId));
        var honour = player == null ? null : sprites.GetSprite(GameData.HonourSpriteName(player.HonourId));
        GameHelper.SetActive(_honour, honour != null);
        _honour?.Sprite = honour;
        _nameLabel?.Text = player?.UserName ?? GameData.GetLocalizedText("FRIENDS_TABLE_FREE");
        _stateLabel?.Text = GameData.GetLocalizedText(
            player == null ? "FRIENDS_TABLE_TEA"
            : player.Decided ? "FRIENDS_TABLE_READY"
            : isBuilding ? "FRIENDS_TABLE_FOLDS"
            : "FRIENDS_TABLE_THINKS");
    }
}
