namespace Scenario;

/// <summary>A small object that a story mentions. It stands up at the figures' feet, or comes down above their heads.</summary>
public sealed class StageThing : Component
{
    private const float Size = 176, Floor = -282, Sky = 470, Aside = 200, Rise = 0.42f;
    /// <summary>Things in the air hang by a thread, like everything above a paper stage.</summary>
    private const float Thread = 2, Length = 240;
    private static readonly Color ThreadColor = new(0.92f, 0.78f, 0.5f, 0.8f);

    private bool _hangs;
    private Transform _hinge;

    public void Enter(Texture? picture, string at, Camera camera)
    {
        _hangs = at.StartsWith("above", StringComparison.Ordinal);
        var canvas = Object.GetOrAdd<Canvas>();
        // Things on the floor are in front of the speakers, but behind the footlights; those in the air hang behind all figures.
        (canvas.Camera, canvas.SortingLayer, canvas.Order) = (camera, _hangs ? "Default" : "Layer4", _hangs ? 0 : 8);
        _hinge = new SceneObject("Hinge", Transform).Transform;
        _hinge.LocalPosition = new(
            at.EndsWith("left", StringComparison.Ordinal) ? -Aside : at.EndsWith("right", StringComparison.Ordinal) ? Aside : 0, _hangs ? Sky : Floor, 0);
        var paper = new SceneObject("Paper", _hinge).Add<RawImage>();
        (paper.Texture, paper.Transform.Pivot) = (picture, new(0.5f, _hangs ? 1 : 0));
        paper.Transform.Resize(Size, Size);
        if (_hangs) Hang();
        Tween.Run(this, 88, 0, Rise, Ease.OutBack, Fold);
    }

    public void Leave(float seconds) => Tween.Run(this, 0, 88, seconds, Ease.InQuad, Fold, () => World.Destroy(Object));

    private void Hang()
    {
        var thread = new SceneObject("Thread", _hinge).Add<RawImage>();
        (thread.Color, thread.Transform.Pivot, thread.Transform.LocalPosition) = (ThreadColor, new(0.5f, 0), new(0, -Size * 0.34f, 0));
        thread.Transform.Resize(Thread, Length);
        thread.Transform.Index = 0;
    }

    private void Fold(float angle) => _hinge.LocalAngles = new(_hangs ? -angle : angle, 0, 0);
}
