namespace Sixfold.Tests.Fight;

/// <summary>The bytes of every trigger event, with values that count up here, too.</summary>
public class EventWireTests
{
    private static readonly (IInduction Event, string Fields)[] Table =
    [
        (new InductionBeginOfTurn(), ""),
        (new InductionBeginOfFightPhase(FightPhase.StandUp), "03"),
        (new InductionBeginOfBattleStep(BattleStep.Drive), "03"),
        (new InductionEndOfBattle(), ""),
        (new InductionEndOfTurn(), ""),
        (new InductionWhenRide(FightPhase.StandUp, rideUniqueId: 4, inSoulUniqueId: 5), "03 04 05"),
        (new InductionWhenAppear(FightPhase.StandUp, ZoneId.Damage, CircleId.R5, uniqueId: 4, abilityUnitId: 7), "03 04 05 06 07"),
        (new InductionWhenAttack(offenceUniqueId: 3, boosterUniqueId: 4, defenceUniqueId: 5), "03 04 05"),
        (new InductionWhenRest(FightPhase.StandUp, uniqueIds: [4], circleIds: [CircleId.R4]), "03 01 04 01 05"),
        (new InductionWhenStand(FightPhase.StandUp, targetId: 4), "03 04"),
        (new InductionBeforeHit { OffenceId = 3, DefenceId = 4, Phase = FightPhase.Battle }, "03 04"),
        (new InductionWhenAttackHit(FightPhase.StandUp, offenceUniqueId: 4, boosterUniqueId: 5, defenceUniqueId: 7, CircleId.R5), "03 04 05 07 06"),
        (new InductionWhenDraw(FightPhase.StandUp, preemptiveId: 4, count: 5), "03 04 05"),
        (new InductionWhenSendToSoul(FightPhase.StandUp, targetIds: [4], sourceId: 5), "03 01 04 05"),
        (new InductionWhenDrop(FightPhase.StandUp, targetId: 4, ZoneId.Damage, sourceId: 6), "03 04 05 06"),
        (new InductionWhenRetire(FightPhase.StandUp, targetIds: [4], circleIds: [CircleId.R4], sourceId: 6), "03 01 04 01 05 06"),
        (new InductionDriveCheckReveal(checkUnitId: 3, preemptiveId: 4), "03 04"),
        (new InductionWhenBounce(FightPhase.StandUp, returnUniqueId: 4, ZoneId.Damage, CircleId.R5), "03 04 05 06"),
    ];

    public static TheoryData<InductionId> Ids => [.. TriggeredContext.TypeOf.Keys];

    [Theory, MemberData(nameof(Ids))]
    public void Fields_travel_in_their_order(InductionId id)
    {
        var (induction, fields) = Table.Single(row => row.Event.Id == id);
        induction.IsUsed = true;
        var expected = $"{(int)id:x2} 01 {fields}".TrimEnd();
        Assert.Equal(expected, Hex(induction));

        var buffer = new byte[16];
        var (end, offset) = (induction.Serialize(ref buffer, 0), 0);
        var read = TriggeredContext.ToInduction(buffer, ref offset);
        Assert.IsType(induction.GetType(), read);
        Assert.Equal(expected, Hex(read));
        Assert.Equal(end, offset);
    }

    private static string Hex(IInduction induction)
    {
        var buffer = new byte[16];
        var length = induction.Serialize(ref buffer, 0);
        return BitConverter.ToString(buffer, 0, length).Replace('-', ' ').ToLowerInvariant();
    }
}
