using Client.Scenes.Menus;
using Scenario;

namespace Client.Scenes.Adventure;

/// <summary>A skip leads to the next section, and from the last one to where the story leads.</summary>
public sealed partial class LayerAdventureScenarioViewer
{
    private const float SkipFade = 0.15f;

    private IEnumerator StateSkip_(StateStack s)
    {
        var answer = LayerAdventureSkipDialog.Open(s, this, SynopsisOf(CurrentData.GetSynopsisTextKey()), isLast: SkipTarget(AdvEngine) == null);
        yield return null;
        if (answer.Button == DialogButtonId.Button2 && !AdvEngine.Ended)
        {
            var target = SkipTarget(AdvEngine);
            ModelAdventure.SkipTargetNo = 0;
            if (target == null)
            {
                AdvEngine.End();
                AdvEngine.Sound.StopAll(0);
            }
            else
            {
                AddLabelToBackLog(AdvEngine, AdvEngine.Page.Label!.Name);
                PushStateFadeOut(s, SkipFade, false);
                yield return null;
                Land(AdvEngine, target);
                PushStateFadeIn(s, SkipFade);
                yield return null;
            }
        }

        AdvEngine.Config.AutoPage = ModelAdventure.IsAuto;
    }

    /// <summary>The label of the next section; null if the story is over.</summary>
    public static string? SkipTarget(ScenarioEngine engine)
    {
        if (engine.Page.Label is not { EndsScenario: false } label) return null;
        var target = $"{label.Name.Split('_')[0]}_{ModelAdventure.SkipTargetNo:D2}";
        return engine.Find(target) != null ? target : null;
    }

    /// <summary>Empties the stage and starts the section on it, as if the player had read up to there.</summary>
    public static void Land(ScenarioEngine engine, string label)
    {
        engine.Page.End();
        engine.Player.Clear();
        engine.Windows.Close();
        engine.Jump(label);
    }

    /// <summary>Fills the log with what the skip passes over, from the current page on.</summary>
    public static void AddLabelToBackLog(ScenarioEngine engine, string label)
    {
        if (engine.Find(label) is not { } skipped) return;
        CharacterInfo? WhoIn(ScenarioPageData page) => page.Commands.LastOrDefault(c => c.Id == "Character") is { } speaker ? new(speaker.Row) : null;
        foreach (var page in skipped.Pages.Skip(engine.Page.Number))
        {
            if (page.Text == null || page.WindowName == ScenarioPage.TitleWindow) continue;
            if (page.Commands.Find(IsSaid) is not { } text) continue;
            engine.Log.AddPage();
            engine.Log.Add(text, WhoIn(page));
        }
    }

    /// <summary>Whether a text is more than a page break.</summary>
    private static bool IsSaid(ScenarioCommand command) =>
        command.Id == "Text" && command.Row[Cell.Text] is not ("" or "BrPage") && command.Row[Cell.PageCtrl] != "BrPage";

    private static string SynopsisOf(string key) => key == "" || GameData.GetLocalizedText(key) is var text && text == key ? "" : text;
}
