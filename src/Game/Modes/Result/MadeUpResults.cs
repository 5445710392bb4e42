namespace Client.Scenes.FightResult;

/// <summary>All results, without their fights: <c>go "FightResult quick"</c>.</summary>
internal static class MadeUpResults
{
    /// <param name="name">A file of tests/results.</param>
    [MadeUp("FightResult *")]
    private static Parcel Replay(string name) => new(new ResultReplay(File.ReadAllText(Path.Combine(Home.Root, "tests", "results", name + ".json"))));
}
