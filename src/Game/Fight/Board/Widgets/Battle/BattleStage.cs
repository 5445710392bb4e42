namespace Client.Scenes.Fight;

/// <summary>
/// Makes room for a battle: units that take no part go dark, buttons and portraits slide out, the hands sink,
/// and both totals appear in the middle, where the phase and the time were.
/// </summary>
public sealed class BattleStage : FightWidget
{
    private const float Seconds = 0.15f, Dark = 0.45f, Ground = 0.6f, HandSinks = 134, EnemyHandRises = 50, SlideOut = 190,
        LastSeconds = 10, TimeSinks = 34, BelowQuestion = 6, AboveCard = 18, BelowEdge = 12, FadesSooner = 4;

    /// <summary>What slides out over the left and the right edge.</summary>
    [Scene] public Transform[] ToLeft = [], ToRight = [];
    /// <summary>Slides out, too, unless it is needed to take over from the computer.</summary>
    [Scene] public Transform? Auto;
    /// <summary>What fades: the phase, the counters. The time comes back when little of it is left.</summary>
    [Scene] public Group[] Fades = [];
    [Scene] public Group? Time, Duel;
    /// <summary>The menu button. It is shown while it can be used.</summary>
    [Scene] public Group? Menu;
    /// <summary>The lights of both sides, and their places below the totals.</summary>
    [Scene] public Transform[] Lights = [];
    [Scene] public Vector3[] LightPlaces = [];
    /// <summary>Points from the attacker's total to the target's.</summary>
    [Scene] public Transform? Arrow;
    private readonly Dictionary<Transform, Vector3> _homes = [];
    private float _stage, _duel, _manual, _reads, _views;
    private bool _sunk, _overlooks;

    private static Group GroupOf(Component part) => part.Object.GetOrAdd<Group>();

    public override void SetModel(ModelFight? model)
    {
        base.SetModel(model);
        (_stage, _duel, _manual, _reads, _views, _sunk, _overlooks) = (0, 0, 0, 0, 0, false, false);
        if (Context == null) return;
        foreach (var player in Context.Players) player.HandsSunk = 0;
        Show();
    }

    protected override void Follow(float dt)
    {
        var before = (_stage, _duel, _manual);
        // Once the fight is decided, nothing comes back: the board stays dark until the end is shown.
        var fights = Context!.HasJudged ? _sunk : Context.InBattle;
        _stage = Step(_stage, fights, dt);
        _duel = Step(_duel, Context.Players.Any(player => player.UIContext?.BattlePower?.IsActive == true), dt);
        _manual = Step(_manual, fights && !Context.AutoModeEnabled, dt);
        // Seen from above, the enemy's back row is higher up.
        var overlooks = Model!.CameraControl?.IsMustOrtho == true;
        if ((fights, overlooks) != (_sunk, _overlooks)) SinkHands(fights, overlooks);
        if (Time != null) ShowTime(Time, dt);
        if (Menu != null) ShowMenu(Menu, dt);
        if (_stage > 0 || _stage != before._stage) LightUnits();
        if (before != (_stage, _duel, _manual)) Show();
        if (Arrow != null && _duel > 0) Arrow.LocalAngles = new(0, 0, Context.TurnPlayer.IsOwner ? 0 : 180);
    }

    /// <summary>
    /// The time. A question moves it down a little; in a battle it comes back below the totals when little is left.
    /// Over other screens and dialogs it moves to the upper edge: dialogs would cover it in the middle.
    /// </summary>
    private void ShowTime(Group time, float dt)
    {
        var (asks, views) = (Model!.FocusedLayer is LayerChooseBase, Model.OverlayLayer != null || Director.AttachedLayer is LayerNotice { IsActive: true });
        // An opponent who has left is running out of time, and the player who stayed is waiting for that.
        var runs = Context!.InitiativePlayer.IsTimerCountDown;
        var isAwaited = runs && Model.IsDisconnectedOthers;
        // Nobody decides anything while the turn's card is drawn, and the time would cover it.
        var isDrawn = (Context.InStandProgress || Context.InDrawProgress) && !runs;
        var alpha = isDrawn ? 0 : asks || views || isAwaited || Context.InitiativePlayer.RestTime < LastSeconds ? 1 : 1 - Math.Max(_stage, _duel);
        time.Alpha = Math.Min(alpha, Step(time.Alpha, !Model!.ShowsCard, dt));
        var y = asks ? -BelowQuestion : -TimeSinks * _duel;
        if (Model.UnitInfo != null) y = float.Lerp(y, AboveCard + RoomOver(Model.UnitInfo, HomeOf(time.Transform).Y, !asks, dt), _reads);
        time.Object.Get<Canvas>()?.OverrideOrder = views;
        _views = Step(_views, views, dt);
        Move(time.Transform, new(0, float.Lerp(y, Director.TargetScreenHeight / 2f - BelowEdge - HomeOf(time.Transform).Y, _views), 0));
    }

    /// <summary>Players who read a card can still see their time running: it rises above the panel that would cover it.</summary>
    private float RoomOver(UIUnitInfo card, float home, bool reads, float dt)
    {
        var top = Director.TargetScreenHeight / 2f + card.YPosition - home;
        _reads = Step(_reads, reads && card.CurrentUnit != null && card.Base != null && top > 0 && top < card.Base.Size.Y, dt);
        return top;
    }

    private void ShowMenu(Group menu, float dt)
    {
        menu.Interactable = Context!.StandUpFinished && !Context.HasJudged;
        menu.Alpha = Step(menu.Alpha, menu.Interactable, dt);
    }

    private static float Step(float ratio, bool on, float dt) => Math.Clamp(ratio + (on ? dt : -dt) / Seconds, 0, 1);

    private void SinkHands(bool sinks, bool overlooks)
    {
        (_sunk, _overlooks) = (sinks, overlooks);
        foreach (var player in Context!.Players)
        {
            player.HandsSunk = player.IsOwner ? sinks ? HandSinks : 0 : sinks || overlooks ? EnemyHandRises : 0;
            player.ForceLayoutHands(Seconds, 0);
        }
    }

    private void Show()
    {
        var way = Tween.At(Ease.InOutSine, _stage);
        foreach (var part in ToLeft) Move(part, new(-SlideOut * way, 0, 0));
        if (Auto != null) Move(Auto, new(-SlideOut * Tween.At(Ease.InOutSine, _manual), 0, 0));
        foreach (var part in ToRight) Move(part, new(SlideOut * way, 0, 0));
        // They fade before they slide away: a number that has left its pile would mean nothing.
        foreach (var group in Fades) group.Alpha = Math.Max(0, 1 - FadesSooner * Math.Max(_stage, _duel));
        if (Duel != null) Duel.Alpha = _duel;
        for (var i = 0; i < Lights.Length && i < LightPlaces.Length; i++)
            Lights[i].AnchoredPosition = Vector3.Lerp(HomeOf(Lights[i]), LightPlaces[i], Tween.At(Ease.InOutSine, _duel));
    }

    private Vector3 HomeOf(Transform part) => _homes.TryGetValue(part, out var home) ? home : _homes[part] = part.AnchoredPosition;
    private void Move(Transform part, Vector3 by) => part.AnchoredPosition = HomeOf(part) + by;

    private void LightUnits()
    {
        var attack = Context!.AttackContext;
        int[] fighters = [attack.OffenceId, attack.BoosterId, attack.DefenceId];
        var (dark, ground) = (float.Lerp(1, Dark, _stage), float.Lerp(1, Ground, _stage));
        var board = Context.P1.UIContext?.Playmat?.Object.All<Canvas>(Reach.Above, true)[^1].Object;
        foreach (var card in board?.All<CardNodes>(Reach.Below) ?? [])
            card.SetLight(card.Is2DUI || !card.TweenFinished || card.Unit != null && fighters.Contains(card.Unit.UniqueId) ? 1 : dark);
        var litter = Model!.MainLayerContext?.Litter;
        if (litter != null) GroupOf(litter).Light = ground;
        foreach (var player in Context.Players)
        {
            if (player.UIContext is not { } side) continue;
            Component?[] parts = [side.Playmat, side.FightBg, side.Library, side.DropZone, side.DamageZone];
            foreach (var part in parts) if (part != null) GroupOf(part).Light = ground;
            foreach (var circle in side.Circles)
            {
                var fights = circle.Card?.Unit is { } unit && fighters.Contains(unit.UniqueId);
                if (circle.CircleBase != null) GroupOf(circle.CircleBase).Light = fights ? 1 : dark;
                if (circle.Body != null) GroupOf(circle.Body).Light = fights ? 1 : dark;
            }
        }
    }
}
