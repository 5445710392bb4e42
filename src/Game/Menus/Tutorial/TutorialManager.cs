using Client.DataModel.Tables;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>
/// Guides a new player through the menus. Its words and pointers are in content/tables/guide: steps belong to screens, and consist of sub-steps.
/// Each screen calls <see cref="SetupStep"/> when it is entered and, while a step runs, acts only on what <see cref="CheckClicked"/> lets through.
/// One file per subject: SubSteps, Locks, Saving, Lesson.
/// </summary>
public sealed partial class TutorialManager
{
    /// <summary>The episode with the last tutorial fight.</summary>
    public const int TutorialFightCount = 3;

    /// <summary>What a sub-step shows. None is silently skipped: screens still count on its number.</summary>
    public enum Type { None, Adv, Instruction, Tips, InputName, OpenIcon, Max }

    private static readonly PerWorld<TutorialManager> One = new(() => new());
    private static readonly PerWorld<bool> AsksForName = new(() => false);

    private readonly List<long> _pending = [];
    private TutorialInstruction? _shown;
    private AudioPreset? _musicBefore;

    private TutorialManager() { }

    public static TutorialManager Instance => One.Value;
    /// <summary>Whether a story asks for the player's name.</summary>
    public static bool ShowAdventureNameDialog { get => AsksForName.Value; set => AsksForName.Value = value; }

    /// <summary>0 while no step is running.</summary>
    public int RunningStep { get; private set; }
    public long RunningSubStepId { get; private set; }
    /// <summary>Where the player tapped to continue after the current step's last words.</summary>
    public Vector2? LastTap { get; set; }
    public long RunningDataId { get; private set; }
    public Type RunningType { get; private set; }
    /// <summary>The step waits for a tap on what it points at.</summary>
    public bool IsOperateStep { get; private set; }

    public IReadOnlyList<long> TutorialSubStepIds => _pending;
    /// <summary>The answers of the guide's screens.</summary>
    public ResultMenuDialog ResultMenuDialog { get; } = new();
    public bool IsStepRunning => RunningStep != 0 || RunningDataId != 0;
    public bool IsSubStepAllEnd => _pending.Count == 0;
    public bool HasTutorialFinished => !IsStepRunning && (gv.Instance?.My?.Fg ?? 0) != 0;
    public long CompletedStepFlags => GameData.TutorialStep;

    private TutorialStepRecord? Record => GameData.TutorialStepTable?[RunningDataId];

    /// <summary>A start or reset breaks off the running step: it begins again on its own screen.</summary>
    internal static void Forget()
    {
        One.Value = new();
        ShowAdventureNameDialog = false;
    }

    public bool IsRunningStepSame(int step) => IsStepRunning && RunningStep == step;

    /// <summary>Starts the step that is due on this screen. A running step continues, even on other screens.</summary>
    public void SetupStep(TutorialScene scene)
    {
        if (IsStepRunning && !EndByTap(scene)) return;
        var step = TutorialConditions.GetRunStep(scene);
        ResetStep(true);
        if (step == 0 || GameData.TutorialStepTable?.Records.Where(row => row.Step == step).OrderBy(row => row.Id).ToArray() is not { Length: > 0 } rows)
            return;
        RunningStep = step;
        _pending.AddRange(rows.Select(row => row.SubStepId));
        SetShouldShowExclamationIcons(scene);
        if (MusicManager.CurrentSource is var music && music != null) _musicBefore = new(music.Sheet, music.Cue, CueingType.Cliff, MusicFade, 1);
    }

    /// <summary>Whether a screen may act on this click.</summary>
    public bool CheckClicked<TId>(TId clickedId) where TId : struct, Enum =>
        !IsStepRunning || Accepted() is not { } names
        || names.Any(name => Enum.TryParse<TId>(name, out var id) && EqualityComparer<TId>.Default.Equals(id, clickedId));

    /// <summary>A step whose last tap has led to another screen ends there: its own screen can no longer end it.</summary>
    private bool EndByTap(TutorialScene scene)
    {
        if (!IsOperateStep || !IsSubStepAllEnd || GameData.TutorialConditionsTable?[RunningStep]?.Scene == (int)scene) return false;
        var request = ApiReceiver.TakeStateStack();
        Save(request, RunningStep);
        ApiReceiver.AddRequest("UpdateTutorialStep", request);
        ResetStep(false);
        return true;
    }

    /// <summary>The buttons that the sub-step waits for; null if it accepts any.</summary>
    private string[]? Accepted() =>
        GameData.TutorialAcceptButtonIdsTable?.Records.Find(row => row.Step == RunningStep && row.SubStepId == RunningSubStepId)?.ButtonId;

    private void ResetStep(bool shouldPlayPrevMusic)
    {
        _pending.Clear();
        LastTap = null;
        DropInstruction();
        (RunningStep, RunningSubStepId, RunningDataId, RunningType, IsOperateStep) = (0, 0, 0, Type.None, false);
        if (shouldPlayPrevMusic) PlayPrevMusic();
        _musicBefore = null;
    }

    private void PlayPrevMusic()
    {
        if (_musicBefore is not { } music) return;
        var now = MusicManager.CurrentSource;
        if (now == null || (now.Sheet, now.Cue) != (music.CueSheetName, music.CueName)) MusicManager.RequestPlay(music);
    }
}
