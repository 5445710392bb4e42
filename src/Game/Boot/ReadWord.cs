using Client.Scenes.Menus;
using Scenario;

namespace Sixfold.Game.Boot;

internal static class ReadWord
{
    [ScriptWord("read", ": taps through the story until it ends or asks for a name")]
    public static IEnumerator Run(ScriptPlayer p, ScriptLine line)
    {
        var engine = World.Find<ScenarioEngine>();
        if (engine == null) throw new ScriptFailure("no story is told");
        while (engine != null && !engine.Ended && !TutorialManager.ShowAdventureNameDialog)
        {
            engine.OnClickedPage();
            yield return null;
        }
    }
}
