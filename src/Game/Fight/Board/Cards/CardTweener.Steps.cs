namespace Client.Scenes.Fight;

/// <summary>
/// What a phase moves. Each starts from the current value; join several with a plus:
/// <c>yield return Phase(0.2f, Fly(target, InCircXYZ) + Fade(0, Ease.InCirc));</c>
/// </summary>
public abstract partial class CardTweener
{
    protected delegate Vector3 Path(Vector3 from, Vector3 to, float t);

    /// <summary>Through the world.</summary>
    protected Action<float> Fly(Vector3 to, Path path)
    {
        var from = Transform.Position;
        return t => Transform.Position = path(from, to, t);
    }

    /// <summary>Across the screen, in pixels.</summary>
    protected Action<float> Glide(Vector3 to, Path path)
    {
        var from = Transform.AnchoredPosition;
        return t => Transform.AnchoredPosition = path(from, to, t);
    }

    /// <param name="angles">In the world, each axis the shorter way.</param>
    /// <param name="part">How much of the turn is done in this phase.</param>
    protected Action<float> TurnTo(Vector3 angles, float part = 1)
    {
        var from = Transform.Angles;
        return t => Transform.Angles = MathHelper.LerpAngle(from, angles, t * part);
    }

    protected Action<float> TurnLocalTo(Vector3 angles)
    {
        var from = Transform.LocalAngles;
        return t => Transform.LocalAngles = MathHelper.LerpAngle(from, angles, t);
    }

    protected Action<float> ScaleTo(Vector3 to, Path path)
    {
        var from = Transform.LocalScale;
        return t => Transform.LocalScale = path(from, to, t);
    }

    protected Action<float> Swell(float to, Ease ease) => Number(Card.DeformScale, to, ease, v => Card.DeformScale = v);
    protected Action<float> Fade(float to, Ease ease) => Number(Card.GetCanvasAlpha(), to, ease, Card.SetCanvasAlpha);
    protected Action<float> TiltTo(float to, Ease ease) => Number(Card.Tilt, to, ease, v => Card.Tilt = v);
    protected Action<float> FlipTo(float to, Ease ease) => Number(Card.Flip, to, ease, v => Card.Flip = v);

    /// <summary>The same, but from a given value.</summary>
    protected Action<float> Fade(float from, float to, Ease ease) => Number(from, to, ease, Card.SetCanvasAlpha);

    private static Action<float> Number(float from, float to, Ease ease, Action<float> show) => t => show(Ease1(ease, from, to, t));
}
