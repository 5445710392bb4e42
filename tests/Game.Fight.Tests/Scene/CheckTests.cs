using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>What check timings and attacks do to a position: the cases in the folder "Checks", printed by <c>./dev fight try</c>.</summary>
public class CheckTests
{
    public static TheoryData<string, string, string> Cases => CaseTests.Read("Checks");

    [Theory, MemberData(nameof(Cases))]
    public void Checks_do_what_their_case_says(string family, string doing, string expected)
    {
        var words = doing.Split(" :: ");
        CaseTests.Compare(expected, FightTry.Play(Fixture.Read(LabFight.Begin(), words[0]), words[1..]));
    }
}
