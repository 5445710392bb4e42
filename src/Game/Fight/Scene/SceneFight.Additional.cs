using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>Tutorials and stories: the fight tells them every step.</summary>
public sealed partial class SceneFight
{
    /// <summary>Of a tutorial, training or challenge.</summary>
    public int FightStep = -1;
    public List<StoryFightTalkRecord> TalkEventRecord { get; } = [];

    public bool IsRunningAdditionalDisplay => Additional?.IsRunning == true;
    private LayerAdditionalDisplay? Additional => Model!.AdditionalDisplayLayer as LayerAdditionalDisplay;

    public StateStackResult SqStateInitAdditional(StateStack s)
    {
        s.Pull();
        return NotBuilt.Answer(StateStackResult.Exit);
    }

    public void TriggerToAdditionalDisplay(TurnProgressId progress) => Additional?.Trigger(progress, TalkEventRecord);
    public void TriggerToAdditionalDisplay(CheckProgressId progress) => Additional?.Trigger(progress, TalkEventRecord);
    public void TriggerToAdditionalDisplay(AbilityProgressId progress) => Additional?.Trigger(progress, TalkEventRecord);
    public void ProgrammableWaitEnd(string condition) => Additional?.ProgrammableWaitEnd(condition, TalkEventRecord);
}
