namespace Client.Scenes.Menus;

/// <summary>Lessons that take place on a single screen.</summary>
public sealed partial class TutorialManager
{
    /// <summary>Runs the current step's parts one after the other, until it waits for an action of the player, or is done.</summary>
    public IEnumerator CoRunStep(StateStack s, IOpener from)
    {
        do
        {
            RunNextSubStep(s, from);
            yield return null;
        }
        while (!IsOperateStep && !IsSubStepAllEnd);
        var tapped = TapOnShown;
        if (!IsOperateStep) FinishRunningStep(s, shouldPlayPrevMusic: true);
        yield return null;
        if (tapped is { } place) from.Opener.Layer.Run(CoTap(place));
    }

    /// <summary>Repeats a tap: a player who answers "Tap here" right there has said what they want. The screen gets it once the lesson is over.</summary>
    private static IEnumerator CoTap(Vector2 place)
    {
        yield return null;
        yield return null;
        Input.HitsAt(place).Select(static hit => hit.Object.Get<Button>()).FirstOrDefault(EngineObject.Alive)?.OnClick(new());
    }

    /// <summary>Where the player tapped away the last words, if that was on the place they point at.</summary>
    private Vector2? TapOnShown
    {
        get
        {
            if (LastTap is not { } tap || Record is not { } shown) return null;
            var screen = new Vector2(Director.TargetScreenSize.X, Director.TargetScreenSize.Y);
            var off = Vector2.Abs(tap - screen / 2 - new Vector2(shown.To[0], shown.To[1])) * 2;
            return off.X <= shown.Scale[0] * screen.X && off.Y <= shown.Scale[1] * screen.Y ? tap : null;
        }
    }

    /// <summary>Says what is due on this screen, word by word, each until it is tapped away. Another screen's lesson continues there.</summary>
    public void PushStateLesson(StateStack s, IOpener from, TutorialScene scene)
    {
        SetupStep(scene);
        if (GameData.TutorialConditionsTable?[RunningStep]?.Scene == (int)scene) s.Push(CoRunStep(s, from));
    }
}
