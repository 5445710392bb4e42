using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>A side's lights in a row: each damage puts one out. The last ones pulse.</summary>
public sealed class UIDamagePanel : FightWidget
{
    private const float SlotWidth = 28;
    public const string KeyOfMatCount = "_Count", KeyOfMatOffset = "_Offset", KeyOfMatAlpha = "_Alpha";

    /// <summary>Where the slots are, for one damage limit.</summary>
    public sealed class Setting
    {
        [Scene] public int MaxValue;
        [Scene] public Sprite? EffectSprite;
        [Scene] public Vector2 P0, P1;

        public Vector2 GetPositionAt(int n) => MaxValue > 1 ? Vector2.Lerp(P0, P1, n / (MaxValue - 1f)) : P0;
    }

    [Scene] public int PlayerIndex;
    [Scene] public RawImage? FrameImage;
    /// <summary>Places between which the panel can move.</summary>
    public Transform[] Locators = [];
    [Scene] public Image? EffectImage;
    [Scene] public ClipPlayer? EffectAnime;
    /// <summary>By the damage limit.</summary>
    [Scene]
    public Setting[] Settings = [.. Enumerable.Range(0, 9)
        .Select(slots => new Setting { MaxValue = slots, P0 = new(-SlotWidth * (slots - 1) / 2, 0), P1 = new(SlotWidth * (slots - 1) / 2, 0) })];
    /// <summary>The pulse with more than two lights left, with two, with one.</summary>
    [Scene] public float[] Durations = [2, 2, 2];
    [Scene] public float[] ToOpacities = [1, 0.5f, 0.5f];

    private float _duration = 2, _toOpacity = 1, _ratio;

    public PlayerContext? Player => Context?.Players[PlayerIndex];
    public int Layer { get; private set; }
    public int CurrentDamage { get; private set; } = -1;

    public float Opacity
    {
        get => FrameImage?.Material?[KeyOfMatAlpha] is Color color ? color.A : 1;
        set { if (FrameImage != null) FrameImage.OwnMaterial[KeyOfMatAlpha] = new Color(1, 1, 1, value); }
    }

    protected override StateStackDelegate First => SqStateIdle;

    public override void OnEnter()
    {
        SetLayer(Layer);
        Fsm.Init(SqStateIdle);
        Fsm.Push(CoBuild());
    }

    public void SetLayer(int layer)
    {
        Layer = layer;
        var place = Locators.SafeGetElementAt(layer);
        if (place != null) GameHelper.SetParentAndResetSRT(Transform, place);
    }

    protected override void Follow(float dt)
    {
        if (Player == null) return;
        base.Follow(dt);
        if (_duration <= 0) return;
        _ratio = (_ratio + dt / _duration) % 1;
        var w = _ratio < 0.5f ? 2 * _ratio : 2 * (1 - _ratio);
        Opacity = float.Lerp(1, _toOpacity, w * w);
    }

    private IEnumerator CoBuild()
    {
        yield return null;
        while (Player == null) yield return null;
        yield return AssetBundleManager.CoTake<Texture>("atlases/fight", $"fight@damage_p{PlayerIndex + 1}_{Player.MaxDamage}", frame =>
        {
            if (FrameImage == null) return;
            var slot = FrameImage.Transform.Size.Y;
            FrameImage.Texture = frame;
            FrameImage.Transform.Resize(slot * Player.MaxDamage, slot);
        });
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        // The last light goes out on the end screen. Lessons have no end screen.
        var most = (Player?.MaxDamage ?? 0) - (Context?.IsTutorialFight == true ? 0 : 1);
        var lights = Math.Min(Player?.Damage ?? 0, most);
        if (Player == null || CurrentDamage == lights) return StateStackResult.Yield;
        s.Push(CoApply(lights));
        return StateStackResult.Continue;
    }

    private IEnumerator CoApply(int damage)
    {
        if (CurrentDamage >= 0 && CurrentDamage < damage && Settings.SafeGetElementAt(Player!.MaxDamage) is { } setting && EffectImage != null)
        {
            GameHelper.SetActive(EffectImage, true);
            EffectImage.Transform.AnchoredPosition = new(setting.GetPositionAt(CurrentDamage), 0);
            if (setting.EffectSprite != null) EffectImage.Sprite = setting.EffectSprite;
            SoundManager.PlayFight("damage_added");
            EffectAnime?.Play("damage");
            while (EffectAnime?.IsPlaying("damage") == true) yield return null;
            GameHelper.SetActive(EffectImage, false);
        }

        var rest = Player!.MaxDamage - damage;
        var near = rest > 2 ? 0 : rest == 2 ? 1 : 2;
        (_duration, _toOpacity, CurrentDamage) = (Durations[near], ToOpacities[near], damage);
        if (FrameImage == null) yield break;
        FrameImage.OwnMaterial[KeyOfMatCount] = (float)damage;
        FrameImage.OwnMaterial[KeyOfMatOffset] = rest < 4 ? 3f - rest : 0f;
    }
}
