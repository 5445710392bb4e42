namespace Sixfold.Engine;

public enum Ease { Linear, InQuad, OutQuad, InOutQuad, InExpo, OutExpo, InOutExpo, InBack, OutBack, InOutBack, OutElastic, OutBounce }

/// <summary>One value from here to there. The last value is exactly the end, before <c>done</c>; it ends with its owner.</summary>
public sealed class Tween
{
    public bool Finished { get; internal set; }

    public static Tween Run(EngineObject owner, float from, float to, float seconds, Ease ease, Action<float> step, Action? done = null) => new();
    public static float At(Ease ease, float t) => t;
    public void Stop() => Finished = true;
}
