using Client.Scripts;

namespace Client.Scenes.Fight;

/// <summary>
/// A unit that stands on its circle during a battle: it unfolds from its card, breathes, and folds up when it steps back.
/// Screens over the board have flat ones, which only show the unit.
/// </summary>
public sealed class Substance : TaskNode
{
    public const float DefaultScale = 1.1f;
    /// <summary>Both totals of a battle are shown over the local player's front row: figures there keep their heads below them.</summary>
    private const float ScaleBelowTotals = 0.88f, StepBelowTotals = 40;
    private const float LeanBack = 24, LeanSeconds = 0.16f, LungeLength = 56, LungeGrowth = 0.3f, LungeSeconds = 0.12f,
        ReturnSeconds = 0.25f, RecoilLength = 52, RecoilDent = 0.3f, RecoilSeconds = 0.08f, FlashSeconds = 0.07f;
    private const float InSeconds = 0.3f, OutSeconds = 0.15f, LightHeight = 1.8f;
    /// <summary>A sleeping unit is folded low, so that the letters of its snoring, which are on the card, stay visible.</summary>
    private const float SleepHeight = 0.5f, SinkSeconds = 0.4f;

    [Scene] public RawImage? Image;
    /// <summary>The light that it rises from.</summary>
    [Scene] public Graphic? Effect;
    [Scene] private Transform? _intercept;
    /// <summary>The card's shape in white.</summary>
    [Scene] private RawImage? _flash;
    /// <summary>Where its feet are, and how it breathes.</summary>
    [Scene] public float OffsetY, Variable = 0.05f, Multiplier = 8;
    /// <summary>The colours of the light, by player.</summary>
    [Scene] public Color[] SideColors = [];
    private ModelFight? _leaves;
    private IllustKit? _illustKit;
    private IllustHandle? _illust;
    private Camera? _camera;

    public UnitContext? Unit { get; set; }
    public PlayerContext? Player { get; set; }
    public CircleId CircleId { get; private set; }
    public bool Is3D { get; private set; } = true;
    public bool Is2D => !Is3D;
    public Transform? InterceptIcon { get => _intercept; set => _intercept = value; }
    private bool IsBelowTotals => Player?.IsOwner == true && FightUtil.IsFrontCircle(CircleId);
    private float Size => IsBelowTotals ? ScaleBelowTotals : DefaultScale;
    /// <summary>How far it has appeared, from 0 to 1.</summary>
    public float Ratio { get; private set; }

    public void Setup(UnitContext unit, IllustKit? illustKit, bool is3D)
    {
        (Unit, Player, CircleId, _illustKit, Is3D) = (unit, unit.Player, unit.CircleId, illustKit, is3D);
        (_camera, _leaves, Ratio, Killed) = (is3D ? Player?.Camera3D : null, null, 0, false);
        if (Image != null) (Image.Texture, Image.Color) = (null, Color.White);
        Transform.LocalAngles = Vector3.Zero;
        SetInterceptIconVisible(false);
        if (is3D) ResetScale();
        else SetScale(1);
        // A flat figure may have been on the board before.
        if (Image != null)
            Image.Transform.AnchoredPosition = Image.Transform.AnchoredPosition with { Y = is3D ? OffsetY - (IsBelowTotals ? StepBelowTotals : 0) : 0 };
        SetAlpha(0);
        if (Effect != null)
        {
            if (Player != null && Player.Index < SideColors.Length) Effect.Color = SideColors[Player.Index];
            Effect.Transform.LocalScale = new(1, 0, 1);
            GameHelper.SetActive(Effect, is3D);
        }

        Fsm.Init(is3D ? SqStateIdleWhen3D : SqStateIdleWhen2D);
        Fsm.Push(SqStateLoadImage());
    }

    public void SetScale(float scale)
    {
        if (Image != null) Image.Transform.LocalScale = new(scale, HeightOf(scale), scale);
    }

    public void ResetScale() => SetScale(Size);

    public void SetColor(Color color)
    {
        if (Image != null) Image.Color = color;
    }

    public void SetAlpha(float alpha)
    {
        if (Image != null) Image.Color = Image.Color.WithAlpha(alpha);
    }

    /// <summary>Leans back, lunges at a place and returns. The blow is released at the end of the lunge.</summary>
    public void Lunge(Vector3 at)
    {
        var way = WayTo(at);
        var size = Transform.LocalScale;
        Move(0, -LeanBack, LeanSeconds, Ease.OutSine, () => Move(
            -LeanBack, LungeLength, LungeSeconds, Ease.InCubic, () => Move(LungeLength, 0, ReturnSeconds, Ease.InOutSine)));

        // It grows on its way, as if it came out of the board.
        void Move(float from, float to, float seconds, Ease ease, Action? done = null) =>
            Tween.Run(this, from, to, seconds / (Player?.TimeScale ?? 1), ease, length => (Transform.LocalPosition, Transform.LocalScale) = (way * length, size * (1 + length / LungeLength * LungeGrowth)), done);
    }

    /// <summary>Is thrown back from where the blow came, and flashes white.</summary>
    public void Recoil(Vector3 from)
    {
        var (way, speed) = (WayTo(from) * -RecoilLength, Player?.TimeScale ?? 1);
        if (_flash != null && Image != null)
        {
            _flash.Texture = Image.Texture;
            GameHelper.SetActive(_flash, true);
            Tween.Run(_flash, 0, 1, FlashSeconds, Ease.Linear, _ => { }, () => GameHelper.SetActive(_flash, false));
        }

        var size = Transform.LocalScale;
        Tween.Run(this, 0, 1, RecoilSeconds / speed, Ease.OutCubic, Dent, () => Tween.Run(this, 1, 0, ReturnSeconds / speed, Ease.OutBack, Dent));
        void Dent(float t) => (Transform.LocalPosition, Transform.LocalScale) = (way * t, size * new Vector3(1 + RecoilDent / 2 * t, 1 - RecoilDent * t, 1));
    }

    /// <summary>Along the board, in its pixels.</summary>
    private Vector3 WayTo(Vector3 at)
    {
        var way = at - Transform.Position;
        return way.X == 0 && way.Z == 0 ? Vector3.Zero : Vector3.Normalize(new(way.X, way.Z, 0));
    }

    public void SetInterceptIconVisible(bool value) => GameHelper.SetActive(_intercept, value);

    /// <summary>Folds up where it stands and returns to the pool.</summary>
    public void StepBack(ModelFight model)
    {
        _leaves = model;
        SetInterceptIconVisible(false);
        Fsm.Init(SqStateStepBack);
    }

    public override int OnUpdate(float dt)
    {
        foreach (var stack in Hfsm) stack.Tick();
        return 0;
    }

    public override void OnLeave() => ReleaseResources();

    protected override void OnLate()
    {
        if (_camera != null) Transform.Angles = _camera.Transform.Angles;
    }

    protected override void OnDestroyed()
    {
        ReleaseResources();
        base.OnDestroyed();
    }

    private IEnumerator SqStateLoadImage()
    {
        if (_illustKit == null) yield break;
        _illust = _illustKit.AllocHandleWithUnitId(Unit!.Id);
        if (!_illust.IsBodyTexReady) _illustKit.RequestBodyTex(_illust);
        while (_illustKit.IsProcessing) yield return null;
        if (Image != null) Image.Texture = _illust.BodyTex;
        ReleaseHandle();
    }

    private StateStackResult SqStateIdleWhen2D(StateStack s)
    {
        if (s.Began) SetAlpha(1);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateIdleWhen3D(StateStack s)
    {
        if (Image != null)
            Image.Transform.AnchoredPosition = Image.Transform.AnchoredPosition with { Y = MathF.Sin(Variable * Director.FrameCount) * Multiplier + OffsetY };
        Sink(Dt / SinkSeconds);
        if (Ratio >= 1) return StateStackResult.Yield;
        SetInterceptIconVisible(UnitContext.IsValid(Unit) && CanIntercept(Unit));
        Ratio = Math.Clamp(Ratio + Dt / InSeconds, 0, 1);
        Unfold(Tween.At(Ease.OutQuint, Ratio), Tween.At(Ease.OutBack, Ratio));
        return StateStackResult.Yield;
    }

    private float HeightOf(float scale) => scale * (UnitContext.IsValid(Unit) && Unit.Paralyzed ? SleepHeight : 1);

    private void Sink(float step)
    {
        if (Image == null) return;
        var (now, height) = (Image.Transform.LocalScale.Y, HeightOf(Size));
        Image.Transform.LocalScale = Image.Transform.LocalScale with { Y = now + Math.Clamp(height - now, -step, step) };
    }

    private StateStackResult SqStateStepBack(StateStack s)
    {
        Ratio = Math.Max(0, Ratio - Dt / OutSeconds);
        Unfold(Ratio, Ratio);
        if (Ratio <= 0) _leaves!.DelSubstance(this);
        return StateStackResult.Yield;
    }

    private void Unfold(float image, float light)
    {
        if (Image != null) Image.Transform.LocalScale = Image.Transform.LocalScale with { X = image * Size };
        if (Effect != null) Effect.Transform.LocalScale = Effect.Transform.LocalScale with { Y = light * LightHeight };
        SetAlpha(image);
    }

    public static bool CanIntercept(UnitContext unit) =>
        unit is { IsTurnUnit: false, IsRearPlaced: false, IsSpearhead: false, HasInterceptSkill: true };

    private void ReleaseResources()
    {
        if (Image != null) Image.Texture = null;
        ReleaseHandle();
        _illustKit = null;
    }

    private void ReleaseHandle()
    {
        _illustKit?.ReleaseHandle(_illust);
        _illust = null;
    }
}
