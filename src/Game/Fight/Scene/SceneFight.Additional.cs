using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>Tutorials and stories: a script of their own runs alongside the fight, which reports every step to it.</summary>
public sealed partial class SceneFight
{
    private const string GuideLayer = "Fight_AdditionalDisplay", TalkLayer = "Fight_StoryTalk";

    /// <summary>Of a tutorial, training or challenge.</summary>
    public int FightStep = -1;
    /// <summary>When the fighters of this story may talk.</summary>
    public List<StoryFightTalkRecord> TalkEventRecord { get; private set; } = [];

    public bool IsRunningAdditionalDisplay => Additional?.IsRunning == true;
    private LayerAdditionalDisplay? Additional => Model!.AdditionalDisplayLayer as LayerAdditionalDisplay;
    /// <summary>All parts of an episode share its talks.</summary>
    private long TalkId => Context.Settings!.StoryId / 10 * 10 + 1;

    /// <summary>Pushed before the turns begin.</summary>
    public StateStackResult SqStateInitAdditional(StateStack s)
    {
        s.Pull();
        if (!Shown) return StateStackResult.Exit;
        if (Context.IsTutorialFight || Context.IsExtraFight)
        {
            FightStep = ToFightStep(Context.Settings!.FightId);
            s.Push(SqStatePrepareTutorial);
        }
        else if (Context.IsStoryFight)
        {
            TalkEventRecord = GameData.StoryIdToTalkEventTable(TalkId) ?? [];
            if (TalkEventRecord.Count > 0) s.Push(SqStatePrepareFightTalk);
        }

        return StateStackResult.Exit;
    }

    public void TriggerToAdditionalDisplay(TurnProgressId progress) => Additional?.Trigger(progress, TalkEventRecord);
    public void TriggerToAdditionalDisplay(CheckProgressId progress) => Additional?.Trigger(progress, TalkEventRecord);
    public void TriggerToAdditionalDisplay(AbilityProgressId progress) => Additional?.Trigger(progress, TalkEventRecord);
    public void ProgrammableWaitEnd(string condition) => Additional?.ProgrammableWaitEnd(condition, TalkEventRecord);

    private StateStackResult SqStatePrepareTutorial(StateStack s)
    {
        var (bundle, number) = Context.IsTutorialFight
            ? ("tutorial", FightStep)
            : (Context.IsTrainingFight ? "training" : "challenge", Context.Settings!.FightId);
        return Prepare(s, GuideLayer, "fightdata/" + bundle, $"StepInfo{number}");
    }

    private StateStackResult SqStatePrepareFightTalk(StateStack s) => Prepare(s, TalkLayer, "fightdata/storytalk", $"StoryStepInfo{TalkId}");

    private StateStackResult Prepare(StateStack s, string screen, string bundle, string script)
    {
        switch (s.Phase++)
        {
            case 0:
                s.Push(CoLoadLayers(screen));
                break;
            case 1:
                var layer = Model!.GetLayer<LayerAdditionalDisplay>(screen);
                Model.SetAdditionalDisplayLayer(layer);
                GameHelper.SetActive(layer, true);
                layer?.PrepareStepInfo(s, bundle, script);
                break;
            default:
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }
}
