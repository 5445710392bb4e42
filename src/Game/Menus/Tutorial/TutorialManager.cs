namespace Client.Scenes.Menus;

/// <summary>
/// Guides a new player through the menus. Each screen calls <see cref="SetupStep"/> when it is entered and, while a step runs,
/// acts only on what <see cref="CheckClicked"/> lets through.
/// </summary>
public sealed partial class TutorialManager
{
    /// <summary>The episode with the last tutorial fight.</summary>
    public const int TutorialFightCount = 3;

    public enum Type { None, Adv, Instruction, Tips, InputName, OpenIcon, Max }

    public static TutorialManager Instance { get; } = new();
    /// <summary>A story asks for the player's name.</summary>
    public static bool ShowAdventureNameDialog { get; set; }

    /// <summary>0 while none runs.</summary>
    public int RunningStep => NotBuilt.Answer(0);
    public long RunningSubStepId => NotBuilt.Answer(0L);
    /// <summary>The step waits for a tap on what it points at.</summary>
    public bool IsOperateStep => NotBuilt.Answer(false);
    public bool IsStepRunning => NotBuilt.Answer(false);
    public bool IsSubStepAllEnd => NotBuilt.Answer(true);
    public bool HasTutorialFinished => NotBuilt.Answer(true);
    public long CompletedStepFlags => GameData.TutorialStep;
    public bool IsRunningStepSame(int step) => NotBuilt.Answer(false);

    /// <summary>Loads what the guide shows.</summary>
    public void Prepare(StateStack s) => NotBuilt.Answer();
    public void SetupStep(TutorialScene scene) => NotBuilt.Answer();
    public void RunNextSubStep(StateStack s, SceneLayerBase layer, SceneLayerMap layerMap, Camera? uiCamera) => NotBuilt.Answer();
    public bool RunSubStep(long subStepId, StateStack s, SceneLayerBase layer, SceneLayerMap layerMap, Camera? uiCamera) => NotBuilt.Answer(false);
    public void RunNextSubStepOnSelfLayer(StateStack s, SceneLayerBase layer) => NotBuilt.Answer();
    public bool RunSubStepOnSelfLayer(long subStepId, SceneLayerBase layer) => NotBuilt.Answer(false);
    public void HideSubStepInstruction() => NotBuilt.Answer();
    public void FinishRunningStep(StateStack s, bool shouldPlayPrevMusic) => NotBuilt.Answer();
    public void FinishStep(StateStack s, int step, bool shouldPlayPrevMusic) => NotBuilt.Answer();
    public void Save(StateStack s, int step) => NotBuilt.Answer();

    /// <summary>Whether a screen may act on this click.</summary>
    public bool CheckClicked<TId>(TId clickedId) where TId : struct, Enum => NotBuilt.Answer(true);
}
