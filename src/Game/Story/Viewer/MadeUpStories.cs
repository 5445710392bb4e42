namespace Client.Scenes.Adventure;

/// <summary>Stories of each kind, to be opened directly.</summary>
internal static class MadeUpStories
{
    [MadeUp("Adventure at episode")]
    private static Parcel? Episode() => Main(1, 2, 0);

    [MadeUp("Adventure behind its fight")]
    private static Parcel? SecondHalf() => Main(1, 2, 1);

    [MadeUp("Adventure at bond")]
    private static Parcel Bond() => new(new AdventureKizunaData(10101, 0, null, 0, true));

    [MadeUp("Adventure at season")]
    private static Parcel Season() => new(new AdventureSeasonData(40000101, 400001, false, null, 0, true));

    private static Parcel? Main(int chapter, int episode, long progress)
    {
        ModelAdventure.SetStoryData(new() { Chapter = chapter, Episode = episode, Progress = progress, IsDebugMenu = true });
        return null;
    }
}
