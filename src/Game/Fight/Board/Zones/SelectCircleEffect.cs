namespace Client.Scenes.Fight;

/// <summary>The cursor round a circle: four arrows that point at it, and light that breathes with them.</summary>
public sealed class SelectCircleEffect : Component
{
    private const float Reach = 20;

    [Scene] private Image? _addGlowImage, _arrowImageU, _arrowImageD, _arrowImageL, _arrowImageR;
    /// <summary>From the beat's beginning to its end.</summary>
    [Scene] private Color[] _addGlowGradients = [];
    [Scene] private float _gradientTimeScale = 1;

    protected override void OnFrame()
    {
        var beat = (float)(Clock.SinceStart * _gradientTimeScale % 2);
        if (beat > 1) beat = 2 - beat;
        Place(_arrowImageU, y: 164 - Reach * beat);
        Place(_arrowImageD, y: Reach * beat - 164);
        Place(_arrowImageL, x: Reach * beat - 139);
        Place(_arrowImageR, x: 139 - Reach * beat);
        if (_addGlowImage == null) return;
        if (_addGlowGradients is [var from, .., var to]) _addGlowImage.Color = Color.Mix(from, to, beat);
        _addGlowImage.Transform.LocalScale = new(1 - beat / 7);
    }

    private static void Place(Image? arrow, float? x = null, float? y = null)
    {
        if (arrow == null) return;
        var at = arrow.Transform.LocalPosition;
        arrow.Transform.LocalPosition = new(x ?? at.X, y ?? at.Y, at.Z);
    }
}
