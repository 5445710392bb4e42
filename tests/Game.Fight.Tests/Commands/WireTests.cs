namespace Sixfold.Tests.Fight;

/// <summary>
/// The bytes of every command that is sent. The values are chosen to count up on the wire: this reveals swapped fields,
/// which a mere round trip can't detect.
/// </summary>
public class WireTests
{
    private static readonly int[] Three = [3], ThreeFour = [3, 4];

    /// <summary>A command, and its own fields; flags are 1.</summary>
    private static readonly (CommandBase Command, string Fields)[] Table =
    [
        (new CommandEndOfCommands(), ""),
        (new CommandTurnProgress(TurnProgressId.Deal_End), "03"),
        (new CommandCheckProgress(CheckProgressId.DefeatCheck_End), "03"),
        (new CommandAbilityProgress(AbilityProgressId.Cost_SelectTarget), "03"),
        (new CommandExtendTime(preemptiveId: 3, value: 2.5f, resetTimeOut: true), "03 ca 40 20 00 00 01"),
        (new CommandSyncTime(preemptiveId: 3, timeLimit: 2.5f, restTime: 1.5f), "03 ca 40 20 00 00 ca 3f c0 00 00"),
        (new CommandAddInductions([new InductionWhenDraw(FightPhase.Ride, 7, 8), new InductionEndOfTurn { IsUsed = true }]), "02 0d 00 06 07 08 05 01"),
        (new CommandResetContinuous(), ""),
        (new CommandInductionCheck(), ""),
        (new CommandRegistActives(), ""),
        (new CommandEndOfAutoAbilities(), ""),
        (new CommandSetCostTarget(new IssuerOfCommandData { UniqueIds = [3], UnitIds = [4], TriggerIds = [200], CircleIds = [CircleId.R5], Option = 7 }), "01 03 01 04 01 cc c8 01 06 07"),
        (new CommandCostsPay(), ""),
        (new CommandStartOfEffect(), ""),
        (new CommandSetEffectTarget(new IssuerOfCommandData { UniqueIds = [3], Option = -1 }), "01 03 00 00 00 ff"),
        (new CommandSetEffectOption(3), "03"),
        (new CommandSetRefParam(), ""),
        (new CommandEndOfEffect(), ""),
        (new CommandFinalizeInvoke(), ""),
        (new CommandStandUp(), ""),
        (new CommandPlayMovie(FightPhase.Battle), "08"),
        (new CommandChangePhase(FightPhase.StandUp, preemptiveId: 4), "03 04"),
        (new CommandEmote(preemptiveId: 3, emoteId: 4), "03 04"),
        (new CommandJudgement(judgement: 3, JudgeReason.TimeOut), "03 04"),
        (new CommandLibraryOut(3), "03"),
        (new CommandMulligan(preemptiveId: 3, selectedIds: [4], replacedIds: [5], shuffledIds: [6, 7]), "03 01 04 01 05 02 06 07"),
        (new CommandShuffleLibrary(preemptiveId: 3, count: 4), "03 04"),
        (new CommandDraw(preemptiveId: 3, count: 4, CommandDraw.ReasonId.AbilityEffect, sourceId: 5, immediate: true), "03 04 03 05 01"),
        (new CommandDrop(Three, CommandDrop.ReasonId.UseAsCost, shouldPublish: true, sourceId: 4), "01 03 04 01 05"),
        (new CommandBounce(Three, sourceId: 4), "01 03 04"),
        (new CommandReturn(Three, toBottom: true, CommandReturn.LogTagId.Simple, shouldPublish: false, sourceId: 4), "01 03 01 00 04"),
        (new CommandDrawUnit(Three, shouldOpen: true), "01 03 01"),
        (new CommandSetUnitStatus(Three, UnitStatusBits.Dominate, value: true, sourceId: 5), "01 03 04 01 05"),
        (new CommandStand(Three, CommandStand.StandReason.AbilityEffect, sourceId: 5), "01 03 04 05"),
        (new CommandRest(Three, CommandRest.Reason.Cost, sourceId: 4), "01 03 04 03"),
        (new CommandParalyze(Three, sourceId: 4), "01 03 04"),
        (new CommandLostRestraint(targetId: 3, sourceId: 4, isDuringTurn: true), "03 04 01"),
        (new CommandLoadCards([3, 4]), "02 03 04"),
        (new CommandAddPower(Three, Expiration.Battle, value: 5, CommandAddPower.Reason.SilentAbility, sourceId: 6), "01 03 02 05 04 06"),
        (new CommandAddCritical(Three, value: 4, Expiration.Turn, isSilent: true, sourceId: 5), "01 03 04 03 01 05"),
        (new CommandHit(targetId: 3, damage: 4, power: 5), "03 04 05"),
        (new CommandSendToDamage(Three, CommandSendToDamage.LogTagId.Put, needsCollect: true, faceDown: false, sourceId: 4), "01 03 01 00 04"),
        (new CommandHeal(ThreeFour, CommandHeal.HealReason.Ability), "02 03 04 03"),
        (new CommandAttackGuard(3), "03"),
        (new CommandLastDamage(3), "03"),
        (new CommandGiveDamageToUnit(uniqueId: 3, value: 4), "03 04"),
        (new CommandResetUnitDamage(3), "03"),
        (new CommandDecreaseDrive(targetId: 3, Expiration.Turn, value: 4), "03 03 04"),
        (new CommandCounterCorB(ThreeFour, CommandCounterCorB.ReasonId.FaceUp, sourceId: 5), "02 03 04 03 05"),
        (new CommandSoulCharge(Three, sourceId: 4), "01 03 04"),
        (new CommandSoulBlast(Three, sourceId: 4), "01 03 04"),
        (new CommandSendToSoul(Three, CommandSendToSoul.LogTagId.Cost, sourceId: 4), "01 03 02 04"),
        (new CommandBind(Three, sourceId: 4, faceDown: true, unbindType: 5), "01 03 04 01 05"),
        (new CommandBanish(3), "03"),
        (new CommandSoulToSpearhead(3), "03"),
        (new CommandRide(3), "03"),
        (new CommandCall(CircleId.R2, targetId: 4), "03 04"),
        (new CommandRetire(Three, CommandRetire.RetireReason.Effect, sourceId: 4), "01 03 04 03"),
        (new CommandMove(3), "03"),
        (new CommandSwap(uniqueId0: 3, uniqueId1: 4), "03 04"),
        (new CommandAttack(offenceUniqueId: 3, boosterUniqueId: 4, defenceUniqueId: 5), "03 04 05"),
        (new CommandTakeTrigger(preemptiveId: 3, TriggerId.Heal, driveTimes: 5), "03 01 04 05"),
        (new CommandReturnTrigger(3), "03"),
        (new CommandSetSentinel(3), "03"),
        (new CommandSentinel(3), "03"),
        (new CommandDoCloseStep(), ""),
        (new CommandDoEndPhase(3), "03"),
        (new CommandFinalizeEndPhase(3), "03"),
        (new CommandEndOfTurn(), ""),
        (new CommandEndOfPhase(FightPhase.StandUp, FightPhase.Stand), "03 04"),
        (new CommandEndOfCheck(), ""),
        (new CommandPhaseLoop(3), "03"),
        (new CommandAddHandUnit(preemptiveId: 3, unitId: 4, triggerId: 5, shouldOpen: true), "03 04 05 01"),
        (new CommandSuperiorRide(targetId: 3, shouldPublish: true), "03 01"),
        (new CommandSuperiorCall(preemptiveId: 3, unitIds: [4], triggerIds: [5], circles: [CircleId.R5], sourceId: 7, shouldRest: true), "03 01 04 01 05 00 01 06 07 00 01"),
        (new CommandForerunner(targetId: 3, CircleId.R3), "03 04"),
        (new CommandPutOnToSc(3), "03"),
        (new CommandAddTrigger(targetId: 3, TriggerId.Heal), "03 04"),
        (new CommandAddAbility(targetId: 3, abilityId: 4, isSilent: true, sourceId: 5, Expiration.Turn), "03 04 05 01 03"),
        (new CommandDisplayCard(preemptiveId: 3, targetIds: [4], sourceId: 5, isPublish: true, CommandDisplayCard.LogTag.Publish), "03 01 04 05 01 01"),
        (new CommandTimeOut(turnCount: 3, preemptiveId: 4) { Buf = new() { HasTimedOut = true, LastTurnCount = 5, TimeOutCount = 6, TimeOutContinuous = 7, LastTimeOutTurn = 8 } }, "03 04 01 05 06 07 08"),
        (new CommandSync
        {
            Phase = ResyncPhase.ContextRequest, Reply = ResyncReply.NotReady, RequesterId = 4, ResponderId = 5, IsValidContext = true, TurnCount = 6,
            InitiativeIndex = 7, PreemptiveIndex = 8, TurnProgress = TurnProgressId.StandUp_Start, PlayerRole = FightRole.Spectator, Bytes = [10],
        }, "03 03 04 05 01 06 07 08 09 02 c4 01 0a"),
        (new CommandLoadLibrary(preemptiveId: 3, targetIds: [4, 5]), "03 02 04 05"),
        (new CommandGiveUpRequest(3), "03"),
        (new CommandGiveUpAccept(3), "03"),
        (new CommandDecline { OwnerIds = [3], Numbers = [4], AbilityIds = [5, 6] }, "01 03 01 04 02 05 06"),
    ];

    public static TheoryData<int> Ids => [.. CommandManager.Types.Keys.Where(id => id != (int)CommandId.InitializeInvoke)];

    [Theory, MemberData(nameof(Ids))]
    public void Fields_travel_in_their_order(int id)
    {
        var (command, fields) = Table.Single(row => (int)row.Command.Id == id);
        (command.ShippingNo, command.SerialNo) = (1, 2);
        var expected = $"{id:x2} 01 02 {fields}".TrimEnd();
        Assert.Equal(expected, Hex(command));

        var offset = 1;
        var read = CommandManager.ToCommand([0, .. Bytes(command)], ref offset)!;
        Assert.IsType(command.GetType(), read);
        Assert.Equal(expected, Hex(read));
        Assert.Equal(1 + expected.Length / 3 + 1, offset);
    }

    [Theory]
    [InlineData(26), InlineData(56), InlineData(88), InlineData(-1)]
    public void Ids_without_a_class_read_as_nothing(int id)
    {
        var offset = 0;
        Assert.Null(CommandManager.ToCommand([(byte)id, 1, 2, 3], ref offset));
        Assert.Equal(0, offset);
    }

    [Fact]
    public void Known_bytes()
    {
        Assert.Equal("23 01 02 01 06 02 09", Numbered(new CommandStand([6], CommandStand.StandReason.Trigger, 9)));
        Assert.Equal("24 01 02 01 06 09 03", Numbered(new CommandRest([6], CommandRest.Reason.Cost, 9)));
        Assert.Equal("28 01 02 01 06 03 cd 13 88 01 09", Numbered(new CommandAddPower([6], Expiration.Turn, 5000, CommandAddPower.Reason.Trigger, 9)));
        Assert.Equal("51 01 02 06 cd 03 fc 09 00 03", Numbered(new CommandAddAbility(6, 1020, false, 9, Expiration.Turn)));
    }

    [Theory]
    [InlineData("23 01 02")]               // ends before its fields
    [InlineData("23 01 02 05 06 02 09")]   // announces more items than there are bytes left
    [InlineData("23 01 02 a1 61 02 09")]   // a text instead of a number
    [InlineData("06 01 02 01 63 00")]      // an event that doesn't exist
    public void Damaged_bytes_fail(string hex)
    {
        var offset = 0;
        Assert.Throws<InvalidDataException>(() => CommandManager.ToCommand(Convert.FromHexString(hex.Replace(" ", "")), ref offset));
    }

    /// <summary>Code that reads received data catches only these two kinds of exceptions.</summary>
    [Fact]
    public void One_wrong_byte_never_fails_in_another_way()
    {
        foreach (var (command, _) in Table)
        {
            var bytes = Bytes(command);
            for (var place = 0; place < bytes.Length; place++)
                for (var value = 0; value < 256; value++)
                {
                    byte[] damaged = [.. bytes];
                    damaged[place] = (byte)value;
                    var offset = 0;
                    var failure = Record.Exception(() => CommandManager.ToCommand(damaged, ref offset));
                    Assert.True(failure is null or InvalidDataException or OverflowException, $"{command} as {Convert.ToHexString(damaged)}: {failure}");
                }
        }
    }

    private static string Numbered(CommandBase command)
    {
        (command.ShippingNo, command.SerialNo) = (1, 2);
        return Hex(command);
    }

    private static string Hex(CommandBase command) => BitConverter.ToString(Bytes(command)).Replace('-', ' ').ToLowerInvariant();

    private static byte[] Bytes(CommandBase command)
    {
        var buffer = new byte[16];
        var length = command.Serialize(ref buffer, 0);
        return buffer[..length];
    }
}
