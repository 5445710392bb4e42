using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>All cases in the folder "Cases".</summary>
public class CaseTests
{
    public static TheoryData<string, string, string> Cases => Read("Cases");

    /// <summary>File, commands, expected output.</summary>
    internal static TheoryData<string, string, string> Read(string folder)
    {
        var cases = new TheoryData<string, string, string>();
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, folder), "*.txt").Order(StringComparer.Ordinal))
            foreach (var text in File.ReadAllText(file).Split("\n\n", StringSplitOptions.RemoveEmptyEntries))
            {
                var lines = text.Trim().Split('\n', 2);
                cases.Add(Path.GetFileNameWithoutExtension(file), lines[0], lines.Length > 1 ? lines[1] : "");
            }
        return cases;
    }

    internal static void Compare(string expected, IEnumerable<string> lines) =>
        Assert.Equal(string.Join('\n', expected.Split('\n').Select(line => line.Trim())), string.Join('\n', lines));

    [Theory, MemberData(nameof(Cases))]
    public void Commands_do_what_their_case_says(string family, string doing, string expected) => Check(doing, expected, skipsShows: false);

    [Theory, MemberData(nameof(Cases))]
    public void They_do_the_same_without_shows(string family, string doing, string expected) => Check(doing, expected, skipsShows: true);

    private static void Check(string doing, string expected, bool skipsShows)
    {
        var words = doing.Split(" :: ");
        var lab = Fixture.Read(LabFight.Begin(), words[0]);
        lab.Fight.SetAutoMode(skipsShows);
        lab.Fight.SetAutoSpeed(FightDefines.AutoMultiplierHigh);
        Compare(expected, FightTry.Play(lab, words[1..]));
    }
}
