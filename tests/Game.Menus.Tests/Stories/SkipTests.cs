using Client.Scenes.Adventure;
using Sixfold.Shared;

namespace Sixfold.Game.Menus.Tests;

public class SkipTests
{
    public static TheoryData<string> Stories => [.. Theatre.Stories];

    [Theory]
    [MemberData(nameof(Stories))]
    public void Who_skips_from_any_page_finds_stage_and_log_as_if_he_had_read_on(string file)
    {
        var faults = new List<Mistake>();
        var story = Theatre.Read(file, faults);
        Assert.Empty(faults.Select(f => $"{f.Line}: {f.Fault.Message}"));
        if (story.Parts.Count == 0) return;
        var theatre = new Theatre(Theatre.Bind(story));
        var skips = 0;
        foreach (var part in story.Parts)
        {
            var label = story.Names(part.Half).Label;
            var (sections, pages) = (new Dictionary<string, string>(), 0);
            theatre.Begin(label);
            do
            {
                sections.TryAdd(theatre.Engine.Page.Label!.Name, theatre.Look());
                pages++;
            }
            while (theatre.Turn());

            for (var from = 0; from < pages; from++)
            {
                theatre.Begin(label);
                for (var turned = 0; turned < from; turned++) theatre.Turn();
                if (LayerAdventureScenarioViewer.SkipTarget(theatre.Engine) is not { } target) continue;
                LayerAdventureScenarioViewer.AddLabelToBackLog(theatre.Engine, theatre.Engine.Page.Label!.Name);
                LayerAdventureScenarioViewer.Land(theatre.Engine, target);
                theatre.ToPage();
                Assert.Equal(sections[target], theatre.Look());
                skips++;
            }
        }

        Assert.NotEqual(0, skips);
    }
}
