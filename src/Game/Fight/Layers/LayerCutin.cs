using Client.Scripts;
using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>
/// Fills the screen for a moment: a ride, a sentinel, the last damage. An animator plays it, and its state "Cutin_End" returns
/// to the fight. The caller waits while <see cref="IsPlaying"/>.
/// </summary>
public sealed partial class LayerCutin : LayerFightBase
{
    private const string LastState = "Cutin_End";
    private const float GhostScale = 1.5f, GhostAlpha = 0.25f, Haste = 8;
    /// <summary>Seconds until the unit has arrived, and in which the curtain rises or falls.</summary>
    private const float Coming = 0.6f, CurtainTime = 0.3f;
    /// <summary>From the place of the local player's lead up to the enemy's.</summary>
    private const float ToEnemy = 320;
    private const string Cheer = "attack hold";

    public enum Order
    {
        Ride = 0, AnimationRide = 1, Sentinel = 2, Heal_6 = 3, Damege_6 = 4,
    }

    private static readonly Dictionary<Order, string[]> Cues = new()
    {
        [Order.Ride] = ["ride"],
        [Order.AnimationRide] = ["cutin_player", "ride"],
        [Order.Sentinel] = ["sentinel"],
        [Order.Heal_6] = ["cutin_player"],
        [Order.Damege_6] = ["last_attack"],
    };

    [Scene] public Animator? OrderAnime;
    [Scene] public Transform? BustupSkin;
    [Scene] public RawImage[] RideUnit = [], SentinelUnit = [], Damage6Unit = [];
    [Scene] public Label? UnitName;
    /// <summary>What the fighter calls.</summary>
    [Scene] public Label? Call;
    /// <summary>Holds the parts of all orders; the animator shows those of the current one.</summary>
    [Scene] public SceneObject? MainCanvas;
    [Scene] public int PlayerIndex;
    /// <summary>Parts that take the colour of the unit's clan. The first two lists belong together.</summary>
    [Scene] private byte[] _clans = [];
    [Scene] private Color[] _colors = [];
    [Scene] private Graphic[] _tinted = [];
    /// <summary>Hides the board between two moments that belong together.</summary>
    [Scene] private Group? _curtain;
    [Scene] private Graphic? _flash;
    /// <summary>A unit that has arrived shrinks into its place. The clips only know the local player's; an enemy's is moved.</summary>
    [Scene] private Transform[] _ways = [];
    private bool _isFollowed, _isEnemy;
    private float _seconds;

    /// <summary>A tap has cut it short.</summary>
    public bool IsHurried { get; private set; }
    public bool IsPlaying => Object != null && Object.Active;
    /// <summary>The unit has arrived: what is below may be seen from now on.</summary>
    public bool HasCome => !_isFollowed && _seconds > Coming;
    public IllustKit? IllustKit => Model?.IllustKit;
    public PlayerContext? Player => Context?.Players[PlayerIndex];

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        GameHelper.SetActive(OrderAnime, false);
        GameHelper.SetActive(this, false);
    }

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
        GameHelper.SetActive(this, false);
    }

    /// <param name="player">Whose moment it is.</param>
    /// <param name="order">What is shown.</param>
    /// <param name="unit">The unit that is shown; null for orders that show the fighter.</param>
    /// <param name="then">What follows out of the dark, unless a tap cuts the first short.</param>
    public void SetupCutin(PlayerContext player, Order order, UnitContext? unit, Order? then = null)
    {
        if (order is not (Order.Ride or Order.Sentinel or Order.Damege_6)) PlaceFighter(player);
        IsHurried = false;
        // A tap hurries it; a pull is meant for a card below.
        PassesTouches = player.IsTurnFighter && player.IsOwner;
        Tint((unit ?? player.SpearheadUnit)?.Clan ?? 0);
        (_isFollowed, _isEnemy) = (then != null, !player.IsOwner);
        if (_curtain != null) _curtain.Alpha = 0;
        Fsm.Init(SqStateExit);
        if (then is { } next) Fsm.Push(s => Follow(s, player, next, unit));
        Show(Fsm, player, order, unit);
        GameHelper.SetActive(this, true);
    }

    /// <summary>Cut-ins play even while another screen has the player's attention.</summary>
    public void CutinTick()
    {
        OnTickFrame();
        var step = Dt * (OrderAnime?.Speed ?? 1);
        _seconds += step;
        if (_isFollowed) _curtain?.Alpha = Math.Min(1, _curtain.Alpha + step / CurtainTime);
        else if (HasCome) _curtain?.Alpha = Math.Max(0, _curtain.Alpha - step / CurtainTime);
        foreach (var way in _ways) way.AnchoredPosition = new(0, _isEnemy && HasCome ? ToEnemy * Math.Max(0, 1 - way[0].LocalScale.X) : 0, 0);
    }

    protected override void OnFrame() => CutinTick();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var image in (RawImage[])[.. RideUnit, .. SentinelUnit, .. Damage6Unit])
            if (image != null) image.Texture = null;
    }

    /// <summary>The fighter stands in front of a large shadow of the same figure.</summary>
    private void PlaceFighter(PlayerContext player)
    {
        // The shadow is a single picture: the many sheets of a living figure would show through each other.
        var ghost = Model?.NewCharacterSkin(player);
        if (ghost != null && BustupSkin != null)
        {
            GameHelper.SetParentAndResetSRT(ghost.Transform, BustupSkin);
            GameHelper.SetActive(ghost, true);
            (ghost.Transform.LocalScale, ghost.GetOrAdd<Group>().Alpha) = (new(GhostScale), GhostAlpha);
        }

        Model?.StandFighter(player, BustupSkin, Cheer);
    }

    private void Tint(byte clan)
    {
        var color = _colors.SafeGetElementAt(Array.IndexOf(_clans, clan));
        if (color == default) return;
        foreach (var graphic in _tinted) graphic.Color = color.WithAlpha(graphic.Color.A);
    }

    private IEnumerator CoStateLoadImage(Order order, UnitContext? unit)
    {
        var kit = IllustKit;
        if (!UnitContext.IsValid(unit) || kit == null) yield break;
        var illust = kit.AllocHandleWithUnitId(unit.Id);
        if (!illust.IsBodyTexReady) kit.RequestBodyTex(illust);
        while (kit.IsProcessing) yield return null;
        if (order == Order.Ride && UnitName != null) UnitName.Text = GameData.UnitIdToUnitName(unit.Id, appendSp: false);
        foreach (var image in order switch { Order.Ride => RideUnit, Order.Sentinel => SentinelUnit, Order.Damege_6 => Damage6Unit, _ => [] })
            image.Texture = illust.BodyTex;
        kit.ReleaseHandle(illust);
    }

    private void Show(StateStack s, PlayerContext player, Order order, UnitContext? unit)
    {
        ChooseEntrance(order, unit);
        _seconds = float.NegativeInfinity;
        s.Push(SqStateIdle);
        s.Push(top => Begin(top, player.Index, order));
        s.Push(CoStateLoadImage(order, unit));
    }

    private StateStackResult Follow(StateStack s, PlayerContext player, Order order, UnitContext? unit)
    {
        s.Pull();
        if (IsHurried) return StateStackResult.Continue;
        GameHelper.SetActive(OrderAnime, false);
        _isFollowed = false;
        Show(s, player, order, unit);
        return StateStackResult.Continue;
    }

    private StateStackResult Begin(StateStack s, int player, Order order)
    {
        for (var i = 0; i < MainCanvas?.Transform.Count; i++) GameHelper.SetActive(MainCanvas.Transform[i], false);
        foreach (var cue in Cues.GetValueOrDefault(order) ?? ["phase_normal"]) SoundManager.PlayFight(cue);
        GameHelper.SetActive(OrderAnime, true);
        PlayAt(Context?.TimeScale ?? 1);
        Tell((int)order, player);
        BeginEntrance();
        _seconds = 0;
        s.Pull();
        return StateStackResult.Yield;
    }

    /// <summary>Faster than usual, it leaves out the white flash: one after another would be dangerous for people with photosensitive epilepsy.</summary>
    private void PlayAt(float speed)
    {
        OrderAnime?.Speed = speed;
        _flash?.Enabled = speed <= 1;
    }

    /// <summary>Players who have seen it often enough can tap it away.</summary>
    private StateStackResult SqStateIdle(StateStack s)
    {
        if (TouchDispatcher.IsTouchBegan && Context?.IsTutorialFight == false) IsHurried = true;
        if (IsHurried) PlayAt(Haste);
        if (OrderAnime == null || OrderAnime.State.Is(LastState)) s.Pull();
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateExit(StateStack s)
    {
        for (var i = 0; i < BustupSkin?.Count; i++) World.Destroy(BustupSkin[i].Object);
        Tell(-1, -1);
        GameHelper.SetActive(OrderAnime, false);
        GameHelper.SetActive(this, false);
        // Hidden screens don't tick, so nothing else would release the finger.
        ReleaseGesture();
        Model?.SetFocusLayer(null);
        s.Pull();
        return StateStackResult.Yield;
    }

    private void Tell(int order, int player)
    {
        OrderAnime?.Set("order", order);
        OrderAnime?.Set("player", player);
    }
}
