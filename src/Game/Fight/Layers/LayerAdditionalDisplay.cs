using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>Guides through a tutorial, and lets the fighters of a story talk. The fight tells it each step.</summary>
public sealed partial class LayerAdditionalDisplay : SceneLayerBase
{
    public bool IsRunning => NotBuilt.Answer(false);

    public void Trigger(TurnProgressId progress, List<StoryFightTalkRecord> talks) => NotBuilt.Answer();
    public void Trigger(CheckProgressId progress, List<StoryFightTalkRecord> talks) => NotBuilt.Answer();
    public void Trigger(AbilityProgressId progress, List<StoryFightTalkRecord> talks) => NotBuilt.Answer();
    /// <summary>Something happened that a script may have waited for.</summary>
    public void ProgrammableWaitEnd(string condition, List<StoryFightTalkRecord> talks) => NotBuilt.Answer();
}
