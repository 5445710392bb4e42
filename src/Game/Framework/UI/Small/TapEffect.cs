namespace Client.Scripts;

/// <summary>One burst. Its colours depend on the moment.</summary>
public sealed class TapEffect : Component
{
    [Scene] public Child[] Children = [];
    /// <summary>How many times per second the colours go round.</summary>
    [Scene] public float Multiplier = 1;
    [Scene] public float Duration;

    /// <summary>Seconds left.</summary>
    public float Lifespan { get; private set; }

    public void Fire(Vector2 position)
    {
        Transform.AnchoredPosition = new(position, 0);
        UpdateGradient();
        GameHelper.SetActive(this, true);
        Lifespan = Duration;
    }

    public void UpdateGradient()
    {
        var t = Clock.SinceScene * Multiplier;
        foreach (var child in Children) child.Apply((float)(t - Math.Floor(t)));
    }

    public void OnAnimationFinished() => GameHelper.SetActive(this, false);

    protected override void OnFrame()
    {
        if (Lifespan <= 0) return;
        Lifespan = MathF.Max(0, Lifespan - Director.DeltaTime);
        if (Lifespan == 0) OnAnimationFinished();
    }

    public sealed class Child
    {
        [Scene] public Image? Image;
        /// <summary>The colours, at even distances from 0 to 1.</summary>
        [Scene] public Color[] Gradient = [];

        public void Apply(float t)
        {
            if (Image != null && Gradient.Length > 0) Image.Color = Color.Along(Gradient, t);
        }
    }
}
