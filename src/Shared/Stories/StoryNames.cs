namespace Sixfold.Shared;

/// <summary>What a story is called in its bundle. The content build writes these names, the story player asks for them.</summary>
public sealed record StoryNames(string Bundle, string Set, string Chapter, string Book, string Settings, string Label)
{
    /// <param name="half">a: before the fight; b: after it.</param>
    public static StoryNames Main(int series, int chapter, int episode, int movie = 0, char half = 'a') => new(
        $"adv/mainstoryscenariosseries{series:D2}", $"MainStoryScenariosSeries{series:D2}", $"Chapter_{chapter:D2}",
        $"ep_{series:D2}{chapter:D2}{episode:D2}{movie}.book", $"ChapterSettings_{series:D2}{chapter:D2}.book",
        $"{series:D2}{chapter:D2}{episode:D2}{movie}{half}");

    public static StoryNames Bond(long character, long story, int movie = 0) => new(
        "adv/kizunastoryscenario", "KizunaStoryScenarios", $"Character_{character:D7}", $"ep_{story:D9}{movie}.book",
        $"ChapterSettings_{character:D7}.book", $"{story:D9}{movie}");

    /// <param name="kind">Season, Clan or Elemental.</param>
    public static StoryNames Event(string kind, long id, long story, int movie = 0) => new(
        $"adv/{kind.ToLowerInvariant()}storyscenario", $"{kind}StoryScenarios", $"Chapter_{id:D6}",
        $"ep_{story:D8}{movie}.book", $"ChapterSettings_{id:D6}.book", $"{story:D8}{movie}");

    public static StoryNames Tutorial(long id) =>
        new("adv/tutorial", "TutorialStoryProjectScenarios", "Chapter_Tutorial", $"tutorial_{id:D2}.book", "ChapterSettings_Tutorial.book", $"{id:D2}");
}
