using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>All cases of the folder "Cases".</summary>
public class CaseTests
{
    public static TheoryData<string, string, string> Cases
    {
        get
        {
            var cases = new TheoryData<string, string, string>();
            foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Cases"), "*.txt").Order(StringComparer.Ordinal))
                foreach (var text in File.ReadAllText(file).Split("\n\n", StringSplitOptions.RemoveEmptyEntries))
                {
                    var lines = text.Trim().Split('\n', 2);
                    cases.Add(Path.GetFileNameWithoutExtension(file), lines[0], lines.Length > 1 ? lines[1] : "");
                }
            return cases;
        }
    }

    [Theory, MemberData(nameof(Cases))]
    public void Commands_do_what_their_case_says(string family, string doing, string expected) => Check(doing, expected, skipsShows: false);

    [Theory, MemberData(nameof(Cases))]
    public void Without_shows_they_do_the_same(string family, string doing, string expected) => Check(doing, expected, skipsShows: true);

    private static void Check(string doing, string expected, bool skipsShows)
    {
        var words = doing.Split(" :: ");
        var lab = Fixture.Read(LabFight.Begin(), words[0]);
        lab.Fight.SetAutoMode(skipsShows);
        lab.Fight.SetAutoSpeed(FightDefines.AutoMultiplierHigh);
        var lines = FightTry.Play(lab, [.. words.Skip(1).Select(CommandText.Read)]);
        Assert.Equal(string.Join('\n', expected.Split('\n').Select(line => line.Trim())), string.Join('\n', lines));
    }
}
