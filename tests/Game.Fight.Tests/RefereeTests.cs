using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>Whole fights, with the rule check after each command.</summary>
public class RefereeTests
{
    [Fact]
    public void Fights_end_and_repeat_from_their_seeds()
    {
        string[] lines = [.. Enumerable.Range(1, 12).Select(Play)];
        Assert.Equal(12, lines.Distinct().Count());
        Assert.Equal(lines[3], Play(4));
    }

    [Fact]
    public void Saved_fights_go_on_as_they_would_have()
    {
        var told = new StringWriter();
        var line = new ResumedFights(() => Begin(2), every: 11).Play(told);
        Assert.Equal("", told.ToString());
        Assert.True((int)line["saves"]! > 5);
        Assert.Equal(line["saves"], line["same"]);
    }

    [Fact]
    public void Two_clients_stay_in_step_on_a_lossy_connection()
    {
        var told = new StringWriter();
        var line = new TwoClients(LabFight.Begin(3), () => LabFight.Settings(3)).Play(told);
        Assert.Equal("", told.ToString());
        Assert.True((int)line["lost"]! > 0);
        Assert.Equal(line["turns"], line["same"]);
    }

    [Theory]
    [InlineData("1101,1102")]
    [InlineData("wild")]
    public void Abilities_resolve_alike_on_two_clients_and_after_a_save(string decks)
    {
        SettingData Settings() => LabDecks.Take(LabFight.Settings(7), decks);
        var told = new StringWriter();
        var coverage = new AbilityCoverage();
        var whole = new LabFight(LabFight.Begin(7), Settings());
        var referee = new Referee(whole);
        var resolved = coverage.Watch(whole, referee);
        referee.Start();
        referee.Play();
        Assert.InRange(resolved(), 5, 100);

        var two = new TwoClients(LabFight.Begin(7), Settings).Play(told);
        var saves = new ResumedFights(() => new(LabFight.Begin(7), Settings()), every: 9).Play(told);
        Assert.Equal("", told.ToString());
        Assert.Equal(two["turns"], two["same"]);
        Assert.Equal(saves["saves"], saves["same"]);
    }

    [Fact]
    public void A_draw_trigger_may_take_the_last_card_between_two_damages()
    {
        var attack = AbilityCase.Play("P1 S=3@ | P2 S=3 lib=1d,1 :: auto field: when Attacks | OneSelf; do OneSelf -> AddCritical Battle 1 :: attack S S; hits :: S critical +1; won");
        Assert.Equal(attack.Expected, attack.Got);
    }

    private static LabFight Begin(uint seed) => new(LabFight.Begin(seed), LabFight.Settings(seed));

    private static string Play(int seed)
    {
        var lab = Begin((uint)seed);
        var referee = new Referee(lab);
        referee.Start();
        referee.Play();
        return Fingerprint.Text(lab.Fight);
    }
}
