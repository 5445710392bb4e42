using Server.Common;

namespace Client.DataModel;

/// <summary>The tutorial's progress: a bit for each step that is done; bit 0 is the whole tutorial.</summary>
public sealed partial class GameData
{
    public const int TutorialStepOfPrologue = 1;
    public const int TutorialStepOfMyRoom = 7;
    /// <summary>The tutorial's last story.</summary>
    public const long TutorialEndStoryId = 10100031;

    public const string KeyOfFirstTimeTutorial = "Talk.FirstTimeTalk";

    private const long AllDone = 1;

    /// <summary>The steps that are done; before the login all of them, so that the tutorial stays out of the way.</summary>
    public static long TutorialStep =>
        DebugOptions.TutorialEnabled ? DebugOptions.GetTutorialStep : IsLoggedIn ? gv.Instance?.My?.TutorialStep ?? AllDone : AllDone;

    public static bool IsTutorialFinished => IsTutorialStepFinished(0);
    public static bool HasPrologueFinished => IsTutorialStepFinished(TutorialStepOfPrologue);
    public static bool HasMyRoomReleased => IsTutorialStepFinished(TutorialStepOfMyRoom);
    public static bool HasTutorialStoryFinished =>
        IsTutorialFinished || IsLoggedIn && gv.Instance?.UserStoriesList?.Exists(story => story.StoryId == TutorialEndStoryId && story.IsClear) == true;

    public static int CompletedFirstTimeTalk
    {
        get => GetPrefsInt(KeyOfFirstTimeTutorial, 0);
        set => SetPrefsInt(KeyOfFirstTimeTutorial, value);
    }

    public static bool IsTutorialStepFinished(int step) => (TutorialStep & (AllDone | 1L << step)) != 0;
}
