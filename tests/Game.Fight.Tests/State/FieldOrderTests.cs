using System.Reflection;
using Sixfold.Game.FightLab;
using Sixfold.Shared;

namespace Sixfold.Tests.Fight;

/// <summary>Bytes and dictionaries share one list of fields. Its order defines the stored format, which a round trip can't verify.</summary>
public class FieldOrderTests
{
    private const string Attack = "OffenceId BoosterId DefenceId SentinelId DriveTimes CheckCount";
    private const string Pair = "Key Value";

    private const string Unit = "Id TriggerId ZoneId CircleId UniqueId StatusBits UsedAsCost CumulatedDamage ConsumedDamage FluctuationPower FluctuationDrive FluctuationCritical GivenAbilities "
        + "BindUnitId BindStatus UnbindType FieldOrder";

    private const string Collected = "Applied FightType FightSessionId _finishDamage TurnCount Judgement JudgeReason AchievedShpIds AchievedMissionIds AchievedMissions _rideCounts _rideUnitIds _callCount "
        + "_standCounts _standCountsWithAbility _attackCountsInFight _attackCountsInCurrentTurn _counterChargeCount _counterBlastCount _soulCountMax _soulBlastCount _getDriveTriggerTimes _getDamageTriggerTimes "
        + "_boostTimes _lastAttackerId _lastBoosterId _lastShAttackerBasePower _sentinelTimes list _bindOppoHandTimes _superiorCallCounts _drawByTriggerOrAbility _standByTriggerOrAbility _retireOppoRgByAbility "
        + "_bounceAllyRgByAbility _retireAllyRgByAbility _soulChargeCount _returnAllyRgByAbility _sendToDamageByAbility _retireAllyRgOfAbilityByEndP _turnAttackCounter _sCallCountOfSameName _lockCount "
        + "_bindOppoUnitCount _paralyzeCount _attackTotalPowers _beforeShAttackPowers _givenDamages _gutsHeal _retireOppoRgByAttack _superiorRideCounts PowerWhenBeforeAttack";

    private const string Side = "SerializeVersion UserId UniqueId PreemptiveId IsTurnFighter IsCpuOperation IsUserDeck ShouldShowHand TimeLimit RestTime LastTurnCount TimeOutCount FinalTurnUsed EmoteCount "
        + "MaxDamage Damage IssuedSerialNo LatestSerialNo GiveUpRequested GiveUpAccepted RandSeed SendRandCount Commands Units LibraryUnits DisplayingUnits HandUnits FieldUnits SoulUnits DamagedUnits DropUnits "
        + "TriggerUnits BindUnits CollectedData";

    private const string Fight = "SerializeVersion FightType PlayerRole IsSinglePlayer OwnerUserId PreemptiveIndex SkipMulligan InitialDamage Missions TurnCount InitiativeIndex FightPhase TurnProgressId "
        + "CheckProgressId AbilityProgressId IssuedShippingNo TimedOut Judged Judgement JudgeReason IsDoneNormalRide AttackContext P1 P2";

    private const string Setup = "SerializeVersion SavedFilePath StartTime FightType FightRole IsSinglePlayer FightId RoomName NextRoomName PreemptiveUserId TimerMode AutoMode MulliganMode Missions IsQuickFight "
        + "BondsLevel BondsPoint SeasonEventId P1 P2";

    private const string SetupSide = "RandSeed SessionId UserName UserId Rank Comment HonourId EmblemId IsCpu DeckId DeckName DeckItems IsUserDeck PowerAdjustment ShouldShuffle ShouldShowHand MaxDamage "
        + "InitialDamage InitialUsedCb ClanId BgId SleeveId SkinId FriendId Decided";

    private readonly FightContext _fight = Fixture.Read(LabFight.Begin(), "P1 S=3 | P2 S=3").Fight;

    [Fact]
    public void Fields_are_stored_in_the_order_of_the_format()
    {
        _fight.P1.CollectedData.IncAbilityCounter(10000);
        var fight = _fight.ToDictionary();
        var side = fight.Get<JsonMap>("P1");
        var collected = side.Get<JsonMap>("CollectedData");
        var setup = new SettingData { Players = [new() { DeckItems = [new(1, 2)] }, new()] }.ToDictionary();
        (string Fields, JsonMap Map)[] records =
        [
            (Fight, fight), (Attack, fight.Get<JsonMap>("AttackContext")), (Side, side), (Unit, First(side, "Units")), (Collected, collected), (Pair, First(collected, "list")),
            (Setup, setup), (SetupSide, setup.Get<JsonMap>("P1")), ("UnitId TriggerId", First(setup.Get<JsonMap>("P1"), "DeckItems")), ("Id Cleared", First(setup, "Missions")),
        ];
        foreach (var (fields, map) in records) Assert.Equal(fields, string.Join(' ', map.Keys));
    }

    [Fact]
    public void A_side_of_the_setup_is_copied_with_all_its_fields()
    {
        var source = new SettingData.Player();
        var fields = typeof(SettingData.Player).GetFields(BindingFlags.Instance | BindingFlags.Public);
        for (var i = 0; i < fields.Length; i++)
        {
            var type = fields[i].FieldType;
            fields[i].SetValue(source, type == typeof(SettingData.DeckItem[]) ? new SettingData.DeckItem[] { new(i, 1) } : type == typeof(bool) ? !(bool)fields[i].GetValue(source)! : Convert.ChangeType(i + 1, type, null));
        }

        var copy = new SettingData.Player();
        Assert.False(copy.CompareDeck(source));
        copy.CopyFrom(source);
        Assert.True(copy.CompareDeck(source));
        foreach (var field in fields) Assert.Equal(field.GetValue(source), field.GetValue(copy));
        Assert.Equal(source.ToBytes(), SettingData.Player.FromBytes(copy.ToBytes()).ToBytes());
    }

    private static JsonMap First(JsonMap map, string key) => (JsonMap)map.Get<List<object?>>(key)[0]!;
}
