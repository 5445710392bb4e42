namespace Sixfold.Shared;

/// <summary>Everything that a story can name. Nobody has to declare anything.</summary>
public sealed class StoryWords
{
    /// <summary>Characters who have figures, with their skins.</summary>
    public required IReadOnlyDictionary<string, long> Speakers { get; init; }
    public required IReadOnlyCollection<string> Faces { get; init; }
    public required IReadOnlyCollection<string> Gestures { get; init; }
    public required IReadOnlyCollection<string> Places { get; init; }
    /// <summary>Small pictures that can be put on the stage.</summary>
    public required IReadOnlyCollection<string> Things { get; init; }
    public required IReadOnlyCollection<string> Films { get; init; }
    /// <summary>Cues with their sheets.</summary>
    public required IReadOnlyDictionary<string, string> Music { get; init; }
    public required IReadOnlyDictionary<string, string> Sounds { get; init; }
    /// <summary>Whether a page's text has room in its window.</summary>
    public Func<string, bool> Fits { get; init; } = _ => true;
    /// <summary>The same for what is said in a fight.</summary>
    public Func<string, bool> FitsInFight { get; init; } = _ => true;
}
