namespace Client.Scenes.Fight;

/// <summary>Shows at the start who moves first. It comes from the left, waits, and slides out again.</summary>
public sealed class PreemptiveLabel : Component
{
    private const float SlideSeconds = 0.4f, Outside = -480, Inside = -200, Height = -400;

    private readonly StateStack _fsm = new();

    [Scene] public Image? PreemptiveImage;
    /// <summary>For the player who moves first, and for the second.</summary>
    [Scene] public Sprite[] PreemptiveSprites = [];
    [Scene] public float Duration = 1;

    public PlayerContext? Player { get; set; }

    public void Setup(PlayerContext player, float duration)
    {
        (Player, Duration) = (player, duration);
        if (PreemptiveImage != null) PreemptiveImage.Sprite = PreemptiveSprites.SafeGetElementAt(player.PreemptiveId);
        _fsm.Init(CoSlide());
    }

    protected override void OnFrame() => _fsm.Tick();

    private IEnumerator CoSlide()
    {
        yield return Slide(inwards: true);
        yield return SharedCoroutines.WaitForSeconds(Duration);
        yield return Slide(inwards: false);
        World.Destroy(Object);
    }

    private IEnumerator Slide(bool inwards)
    {
        for (var t = 0f; t < 1;)
        {
            t = MathF.Min(1, t + Director.DeltaTime / SlideSeconds);
            Transform.AnchoredPosition = new(CardTweener.Ease1(Ease.OutQuint, Outside, Inside, inwards ? t : 1 - t), Height, 0);
            yield return null;
        }
    }
}
