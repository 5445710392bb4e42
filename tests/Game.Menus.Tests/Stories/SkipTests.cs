using Client.Scenes.Adventure;
using Sixfold.Shared;

namespace Sixfold.Game.Menus.Tests;

public class SkipTests
{
    public static TheoryData<string> Stories => [.. Theatre.Stories];

    /// <summary>The expected state comes from the same story without sections, which can't be skipped.</summary>
    [Theory]
    [MemberData(nameof(Stories))]
    public void Skipping_from_any_page_leaves_stage_and_log_as_reading_would(string file)
    {
        var faults = new List<Mistake>();
        var story = Theatre.Read(file, faults);
        Assert.Empty(faults.Select(f => $"{f.Line}: {f.Fault.Message}"));
        foreach (var part in story.Parts)
        {
            var label = story.Names(part.Half).Label;
            var plain = Pages(new(Theatre.Bind(Theatre.Read(file, faults, sections: false))), label);
            var theatre = new Theatre(Theatre.Bind(story));
            var pages = Pages(theatre, label);
            Assert.Equal(plain.Select(page => page.Look), pages.Select(page => page.Look));

            var skips = 0;
            for (var from = 0; from < pages.Count; from++)
            {
                theatre.Begin(label);
                for (var turned = 0; turned < from; turned++) theatre.Turn();
                if (LayerAdventureScenarioViewer.SkipTarget(theatre.Engine) is not { } target) continue;
                LayerAdventureScenarioViewer.AddLabelToBackLog(theatre.Engine, theatre.Engine.Page.Label!.Name);
                LayerAdventureScenarioViewer.Land(theatre.Engine, target);
                theatre.ToPage();
                Assert.Equal(plain[pages.FindIndex(page => page.Section == target)].Look, theatre.Look());
                skips++;
            }

            // Short ones have no sections: a skip leads to their end.
            Assert.Equal(pages.Select(page => page.Section).Distinct().Count() > 1, skips > 0);
        }
    }

    private static List<(string Section, string Look)> Pages(Theatre theatre, string label)
    {
        var pages = new List<(string, string)>();
        theatre.Begin(label);
        do pages.Add((theatre.Engine.Page.Label!.Name, theatre.Look()));
        while (theatre.Turn());
        return pages;
    }
}
