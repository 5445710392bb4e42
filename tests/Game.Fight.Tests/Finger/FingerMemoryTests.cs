using System.Numerics;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight.Finger;

/// <summary>Quick fingers are ahead of the fight: nothing that they intended gets lost, and nothing happens twice.</summary>
public class FingerMemoryTests
{
    private readonly FingerMemory _finger = new();
    private readonly PlayerContext _player = Fixture.Read(LabFight.Begin(), "P1 S=3 R1=1 hand=1,2 | P2 S=3").Fight.P1;

    private CardNodes First => _player.HandCards[0];
    private CardNodes Second => _player.HandCards[1];
    private CardNodes OnBoard => FightUtil.ToCircle(_player.GetFieldUnitAt(CircleId.R1)!)!.Card!;

    [Fact]
    public void Cards_are_played_in_the_order_in_which_they_were_pulled_and_then_the_phase_ends()
    {
        Pull(OnBoard, First, Second);
        _finger.AnnounceEnd();
        // The ride phase doesn't move units on the field: they wait for the main phase.
        Assert.Equal([First, Second, null], Next(3, alsoOfField: false));
        Assert.False(_finger.TakeEnd());
        Assert.Equal([OnBoard, null], Next(2, alsoOfField: true));
        Assert.Equal([true, false], [_finger.TakeEnd(), _finger.TakeEnd()]);
    }

    [Fact]
    public void A_pulled_card_that_now_shows_another_unit_is_ignored()
    {
        Pull(First, Second);
        First.Setup(Second.Unit!);
        Assert.Equal([Second, null], Next(2, alsoOfField: true));
    }

    [Fact]
    public void When_the_turn_is_over_cards_go_back_into_the_hand()
    {
        Pull(OnBoard, First);
        _finger.Carry(Second);
        _finger.AnnounceEnd();
        Assert.Equal([First, Second], _finger.ForgetPulls());
        Assert.Equal((null, null, false), (_finger.Carried, _finger.NextPull(true), _finger.TakeEnd()));
    }

    [Fact]
    public void Pulling_a_unit_again_changes_its_target()
    {
        foreach (var (offence, defence) in new[] { (2, 1), (4, 1), (2, 3) }) _finger.Announce(new EarlyAttack(offence, 0, defence, 0));
        Assert.Equal([new(4, 0, 1, 0), new(2, 0, 3, 0), null], new[] { _finger.NextAttack(), _finger.NextAttack(), _finger.NextAttack() });
    }

    [Fact]
    public void A_unit_tapped_again_neither_attacks_nor_boosts()
    {
        foreach (var (offence, booster) in new[] { (2, 0), (4, 6), (8, 0) }) _finger.Announce(new EarlyAttack(offence, booster, 1, 0));
        Assert.Equal([true, true, false], new[] { 2, 6, 4 }.Select(_finger.TakeBackAttack));
        Assert.Equal([8, null], new[] { _finger.NextAttack()?.Offence, _finger.NextAttack()?.Offence });
    }

    /// <summary>The power missing at the time of the pull, the power missing now, and how much abilities may add.</summary>
    [Theory]
    [InlineData(0, 5000, 0, true)]
    [InlineData(0, 5000, 5000, false)]
    [InlineData(3000, 8000, 3000, true)]
    [InlineData(1000, 6000, 0, false)]
    public void An_attack_is_regretted_if_it_would_have_hit_but_now_misses(int lacked, int lacks, int gains, bool isRegretted) =>
        Assert.Equal(isRegretted, new EarlyAttack(2, 0, 1, lacked).IsRegretted(lacks, gains));

    /// <summary>The times in seconds at which the button is tapped.</summary>
    [Theory]
    [InlineData("1 1.3 2", "1 2")]
    [InlineData("1 1.7 2.4", "1 1.7 2.4")]
    public void A_double_tap_ends_one_phase(string taps, string counted) =>
        Assert.Equal(counted, string.Join(' ', taps.Split(' ').Where(tap => _finger.IsSingleTap(double.Parse(tap, System.Globalization.CultureInfo.InvariantCulture)))));

    [Theory]
    [InlineData(2, true)]
    [InlineData(2.1, false)]
    public void A_tap_to_read_a_unit_soon_expires(double later, bool reads)
    {
        _finger.AnnounceReading(OnBoard.Unit!, 10);
        Assert.Equal(reads, _finger.TakeTapped(10 + later) != null);
        Assert.False(_finger.HasTapped);
    }

    private void Pull(params CardNodes[] cards)
    {
        foreach (var card in cards) _finger.Announce(new EarlyPull(card, card.Unit!, null, Vector3.Zero));
    }

    private CardNodes?[] Next(int count, bool alsoOfField) => [.. Enumerable.Range(0, count).Select(_ => _finger.NextPull(alsoOfField)?.Card)];
}
