namespace Sixfold.Shared;

public enum StoryKind { Main, Bond, Season, Clan, Elemental, Tutorial }

/// <summary>What a line of a story does.</summary>
public enum StoryDeed { Say, Heading, Section, Place, Music, Ambience, Sound, Enter, Exit, Act, Thing, Shake, Wait, Movie, AskName, LogButton }

/// <summary>A page's text with its speakers, or a deed with its object.</summary>
public sealed record StoryLine(int Number, StoryDeed Deed, string Text)
{
    /// <summary>Who says the text; nobody: it is narration.</summary>
    public string[] Speakers { get; init; } = [];
    /// <summary>A face, a gesture, or both, as figures know them.</summary>
    public string Motion { get; init; } = "normal";
    public string Cue { get; init; } = "";
    /// <summary>Whether a figure enters to the left of those who are already there.</summary>
    public bool Left { get; init; }
    /// <summary>Where a thing is: one of <see cref="ThingPlaces"/>.</summary>
    public string At { get; init; } = "";

    /// <summary>At everybody's feet, or above their heads.</summary>
    public static readonly string[] ThingPlaces = ["middle", "left", "right", "above", "above left", "above right"];
}

/// <summary>What is played in one go: a before the fight, b after it.</summary>
public sealed record StoryPart(char Half, string Synopsis, int Number)
{
    public List<StoryLine> Lines { get; } = [];
}

/// <summary>A story file as it was written.</summary>
public sealed class StoryText(string file, int number, StoryKind kind, long[] id)
{
    public string File => file;
    public int Number => number;
    public StoryKind Kind => kind;
    public string Title { get; set; } = "";
    public List<StoryPart> Parts { get; } = [];
    /// <summary>Faces in a frame, and whose they are.</summary>
    public Dictionary<string, string> Portraits { get; } = [];
    /// <summary>Those who are only heard.</summary>
    public HashSet<string> Voices { get; } = [];
    /// <summary>What the opponent says during the fight between the parts.</summary>
    public List<FightTalk> Talks { get; } = [];

    /// <summary>The story's id, or that of its text step; 0 for an episode, which is found by its place.</summary>
    public long Id => id.Length == 1 ? id[0] : 0;
    public (int Series, int Chapter, int Episode) Episode => id is [var series, var chapter, var episode] ? ((int)series, (int)chapter, (int)episode) : default;
    /// <summary>A story's number is that of its event or character, plus two digits.</summary>
    public long Owner => Id / 100;

    public StoryNames Names(char half = 'a') => kind switch
    {
        StoryKind.Main => StoryNames.Main(Episode.Series, Episode.Chapter, Episode.Episode, 0, half),
        StoryKind.Bond => StoryNames.Bond(Owner, Id),
        StoryKind.Tutorial => StoryNames.Tutorial(Id),
        _ => StoryNames.Event(kind.ToString(), Owner, Id),
    };
}
