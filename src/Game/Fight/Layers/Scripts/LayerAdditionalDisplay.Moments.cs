using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>What a talk waits for besides its point of the fight: a card somewhere, an attack, a trigger.</summary>
public sealed partial class LayerAdditionalDisplay
{
    private delegate bool Moment(LayerAdditionalDisplay screen, PlayerContext player, StoryFightTalkRecord talk);

    private const byte Critical = 1, Draw = 2, Stand = 3, Heal = 4;

    private static readonly Dictionary<string, Moment> Moments = new()
    {
        ["Attack"] = (screen, _, talk) => IsMeant(screen.Attacker, talk),
        ["SHAttack"] = (screen, _, talk) => screen.Attacker?.CircleId == CircleId.S && IsMeant(screen.Attacker, talk),
        ["FinalAttack"] = (screen, _, talk) => screen.IsLastBlow(talk),
        ["NoDamageAttack"] = (screen, _, _) => screen.Attacker != null && screen.Defender?.IsSpearhead == true && !screen.Context!.AttackContext.GetIsHitableAttack(),
        ["Hand"] = (_, player, talk) => HandUnitsCheck(player, talk) > 0,
        ["Field"] = (_, player, talk) => FieldUnitsCheck(player, talk) > 0,
        ["Library"] = (_, player, talk) => LibraryUnitsCheck(player, talk) > 0,
        ["Soul"] = (_, player, talk) => SoulUnitsCheck(player, talk) > 0,
        ["DropZone"] = (_, player, talk) => DropZoneUnitsCheck(player, talk) > 0,
        ["DamageZone"] = (_, player, talk) => DamageZoneUnitsCheck(player, talk) > 0,
        ["OpenCard"] = (_, player, talk) => HandUnitsCheck(player, talk) + FieldUnitsCheck(player, talk) > 0,
        ["CanUsedCard"] = (_, player, talk) => HandUnitsCheck(player, talk) + FieldUnitsCheck(player, talk) + LibraryUnitsCheck(player, talk) > 0,
        ["ConsumedCard"] = (_, player, talk) => DamageZoneUnitsCheck(player, talk) + DropZoneUnitsCheck(player, talk) + TriggerZoneUnitsCheck(player, talk) + SoulUnitsCheck(player, talk) > 0,
        ["InDeck"] = (_, player, talk) => AllUnitsCheck(player, talk) > 0,
        ["SH"] = (_, player, talk) => IsMeant(player.SpearheadUnit, talk),
        ["NotHand"] = (_, player, talk) => HandUnitsCheck(player, talk) == 0,
        ["NotField"] = (_, player, talk) => FieldUnitsCheck(player, talk) == 0,
        ["NotLibrary"] = (_, player, talk) => LibraryUnitsCheck(player, talk) == 0,
        ["NotSoul"] = (_, player, talk) => SoulUnitsCheck(player, talk) == 0,
        ["NotDropZone"] = (_, player, talk) => DropZoneUnitsCheck(player, talk) == 0,
        ["NotDamageZone"] = (_, player, talk) => DamageZoneUnitsCheck(player, talk) == 0,
        ["NotHave"] = (_, player, talk) => HandUnitsCheck(player, talk) + FieldUnitsCheck(player, talk) == 0,
        ["NotInDeck"] = (_, player, talk) => AllUnitsCheck(player, talk) == 0,
        // Despite its old name, it holds until that step has been said.
        ["IsDone"] = (screen, _, talk) => !screen._stepPlayFlag.SafeGetElementAt((int)talk.Arg00),
        ["TriggerHeal"] = (_, player, _) => player.TriggerUnit?.TriggerId == Heal,
        ["TriggerDraw"] = (_, player, _) => player.TriggerUnit?.TriggerId == Draw,
        ["TriggerStand"] = (_, player, _) => player.TriggerUnit?.TriggerId == Stand,
        ["TriggerCritical"] = (_, player, _) => player.TriggerUnit?.TriggerId == Critical,
        ["Skill"] = (screen, _, talk) => talk.Skill == "SuperiorRide" && screen.Context!.AbilityManager!.InvokatingAbility is { } ability
            && AbilityContext.IsValid(ability) && ability.ContainsExecutionType(ExecutionType.SuperiorRide),
        ["DropUnit"] = (screen, _, talk) => IsCard(screen.Model!.DroppedCircle?.Card?.Unit, talk.Arg00),
    };

    private UnitContext? Attacker => Valid(Context!.AttackContext.GetOffenceUnit());
    private UnitContext? Defender => Valid(Context!.AttackContext.GetDefenceUnit());

    public static int HandUnitsCheck(PlayerContext player, StoryFightTalkRecord talk) => Count(player.HandUnits, talk);
    public static int FieldUnitsCheck(PlayerContext player, StoryFightTalkRecord talk) => Count(player.FieldUnits, talk);
    public static int LibraryUnitsCheck(PlayerContext player, StoryFightTalkRecord talk) => Count(player.LibraryUnits, talk);
    public static int SoulUnitsCheck(PlayerContext player, StoryFightTalkRecord talk) => Count(player.SoulUnits, talk);
    public static int DropZoneUnitsCheck(PlayerContext player, StoryFightTalkRecord talk) => Count(player.DropUnits, talk);
    public static int DamageZoneUnitsCheck(PlayerContext player, StoryFightTalkRecord talk) => Count(player.DamagedUnits, talk);
    public static int TriggerZoneUnitsCheck(PlayerContext player, StoryFightTalkRecord talk) => Count(player.TriggerUnits, talk);
    public static int AllUnitsCheck(PlayerContext player, StoryFightTalkRecord talk) => Count(player.Units, talk);

    /// <summary>This blow may end the fight: only healing could still help.</summary>
    private bool IsLastBlow(StoryFightTalkRecord talk) => IsCard(Attacker, talk.Arg00) && Defender is { IsSpearhead: true, Player: { } other }
        && other.Damage >= other.MaxDamage - 1 && other.LibraryUnits.FirstOrDefault()?.TriggerId != Heal;

    private static int Count(IEnumerable<UnitContext?> units, StoryFightTalkRecord talk) =>
        units.Count(unit => IsCard(unit, talk.Arg00) || IsCard(unit, talk.Arg01));

    /// <summary>That card, of at least that grade; 0 means any.</summary>
    private static bool IsMeant(UnitContext? unit, StoryFightTalkRecord talk) =>
        UnitContext.IsValid(unit) && (talk.Arg00 == 0 || IsCard(unit, talk.Arg00)) && (talk.Arg01 == 0 || unit.Grade >= talk.Arg01);

    /// <summary>Any print of the card counts.</summary>
    private static bool IsCard(UnitContext? unit, long id) =>
        UnitContext.IsValid(unit) && GameData.UnitIdToCardAbilityId(unit.Id) == GameData.UnitIdToCardAbilityId(id);
    private static UnitContext? Valid(UnitContext? unit) => UnitContext.IsValid(unit) ? unit : null;
}
