using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The season board's own lesson: two marks in its layout say where the finger points, and where the light falls.</summary>
public sealed class SeasonEventTutorialInstruction : Component
{
    [Scene] public TutorialIcon? Pointer;
    [Scene] public TutorialEmphasis? Emphasis;
    [Scene] public Transform? TargetPointer, TargetEmphasis;

    /// <summary>Everything is dim, and nothing is pointed at.</summary>
    public void Init()
    {
        Show();
        Pointer?.Set(TutorialIcon.Type.None, Vector2.Zero);
        Emphasis?.Set(TutorialEmphasis.Type.Fill, Vector2.Zero, Vector2.Zero);
    }

    public void Set()
    {
        SoundManager.PlayCommon("select");
        Show();
        var (finger, light, size) = (TargetPointer!.LocalPosition, TargetEmphasis!.LocalPosition, TargetEmphasis.LocalScale);
        Pointer?.Set(TutorialIcon.Type.Finger, new(finger.X, finger.Y), new(light.X, light.Y));
        Emphasis?.Set(TutorialEmphasis.Type.Quad, new(light.X, light.Y), new(size.X, size.Y));
    }

    public void Reset() => GameHelper.SetActive(this, false);

    private void Show()
    {
        GameHelper.SetActive(TargetPointer, false);
        GameHelper.SetActive(TargetEmphasis, false);
        GameHelper.SetActive(this, true);
    }
}
