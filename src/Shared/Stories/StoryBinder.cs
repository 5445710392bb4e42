namespace Sixfold.Shared;

/// <summary>Binds stories into the sets of their bundles.</summary>
public static class StoryBinder
{
    public static IEnumerable<(string Bundle, string Name, ScenarioSet Set)> Bind(IEnumerable<StoryText> stories, StoryWords words, Action<Mistake> report) =>
        from story in stories
        where story.Parts.Count > 0
        group story by (story.Names().Bundle, story.Names().Set) into set
        let chapters = set.GroupBy(s => s.Names().Chapter).Select(chapter => Chapter(chapter.Key, [.. chapter], words, report))
        select (set.Key.Bundle, set.Key.Set, new ScenarioSet { Chapters = [.. chapters] });

    private static ScenarioChapter Chapter(string name, StoryText[] stories, StoryWords words, Action<Mistake> report)
    {
        var books = stories.Select(story => StoryWriter.Write(story, report)).ToList();
        var lines = stories.SelectMany(s => s.Parts).SelectMany(p => p.Lines).ToArray();
        var who = lines.SelectMany(l => l.Deed == StoryDeed.Enter ? [l.Text] : l.Speakers).Distinct().Where(words.Speakers.ContainsKey);
        var portraits = stories.SelectMany(s => s.Portraits).DistinctBy(p => p.Key);
        return new(name,
        [
            new("Character",
            [
                .. who.Select(n => new[] { n, $"z2e_{words.Speakers[n]}", "Custom" }),
                .. portraits.Select(p => new[] { p.Key, $"fs_{words.Speakers[p.Value]}", "Facial" }),
            ]),
            new("Texture",
            [
                .. Used(StoryDeed.Place).Select(p => new[] { p, p, "Place" }),
                .. Used(StoryDeed.Thing).Select(t => new[] { StoryWriter.ThingLabel(t), t, "Thing" }),
                .. Used(StoryDeed.Movie).Select(f => new[] { f, f, "Video" }),
            ]),
            new("Sound",
            [
                .. Used(StoryDeed.Music).Select(c => new[] { c, c, "Bgm", words.Music[c] }),
                .. Used(StoryDeed.Ambience, StoryDeed.Sound).Select(c => new[] { c, c, "Se", words.Sounds[c] }),
            ]),
            new("Layer", [["Film", "Sprite", "Default"]]),
        ], books);

        IEnumerable<string> Used(params StoryDeed[] deeds) => lines.Where(l => deeds.Contains(l.Deed) && l.Text != "").Select(l => l.Text).Distinct();
    }
}
