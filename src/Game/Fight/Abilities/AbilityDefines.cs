namespace Client.Scenes.Fight;

/// <summary>What kinds of targets and executions mean to an invocation.</summary>
public static class AbilityDefines
{
    /// <summary>What a keyword of a cost or effect stands for.</summary>
    private static readonly Dictionary<ActionKeyword, (TargetType Target, CardFilterType Filter, ExecutionType Execution)> KeywordTypeToPreset = new()
    {
        [ActionKeyword.PersonaBlast] = (TargetType.FromHand, CardFilterType.SameCardName, ExecutionType.Discard),
        [ActionKeyword.CounterBlast] = (TargetType.CounterBlast, CardFilterType.None, ExecutionType.CounterBlast),
        [ActionKeyword.SoulBlast] = (TargetType.SoulBlast, CardFilterType.None, ExecutionType.SoulBlast),
        [ActionKeyword.CounterCharge] = (TargetType.CounterCharge, CardFilterType.FaceDown, ExecutionType.CounterCharge),
        [ActionKeyword.SoulCharge] = (TargetType.FromLibraryTop, CardFilterType.None, ExecutionType.SoulCharge),
    };

    private static readonly Dictionary<ExecutionType, string> ExecutionTextId = new()
    {
        [ExecutionType.ReturnToTop] = "FIGHT-ABILITY-EXEC_RETURNTOTOP",
        [ExecutionType.ReturnToBottom] = "FIGHT-ABILITY-EXEC_RETURNTOBOTTOM",
        [ExecutionType.ReturnToLibrary] = "FIGHT-ABILITY-EXEC_RETURNTOLIBRARY",
        [ExecutionType.AddHand] = "FIGHT-ABILITY-EXEC_ADDHAND",
        [ExecutionType.Bounce] = "FIGHT-ABILITY-EXEC_BOUNCE",
        [ExecutionType.SuperiorRide] = "FIGHT-ABILITY-EXEC_SUPERIORRIDE",
        [ExecutionType.PutOnToSC] = "FIGHT-ABILITY-EXEC_PUTONTOSC",
        [ExecutionType.SendToSoul] = "FIGHT-ABILITY-EXEC_SENDTOSOUL",
        [ExecutionType.SoulCharge] = "FIGHT-ABILITY-EXEC_SOULCHARGE",
        [ExecutionType.PutDamage] = "FIGHT-ABILITY-EXEC_SENDTODAMAGE",
        [ExecutionType.FaceUp] = "FIGHT-ABILITY-EXEC_FACEUP",
        [ExecutionType.CounterCharge] = "FIGHT-ABILITY-EXEC_COUNTERCHARGE",
        [ExecutionType.CounterBlast] = "FIGHT-ABILITY-EXEC_COUNTERBLAST",
        [ExecutionType.Drop] = "FIGHT-ABILITY-EXEC_DROP",
        [ExecutionType.Discard] = "FIGHT-ABILITY-EXEC_DISCARD",
        [ExecutionType.Retire] = "FIGHT-ABILITY-EXEC_RETIRE",
        [ExecutionType.SoulBlast] = "FIGHT-ABILITY-EXEC_SOULBLAST",
        [ExecutionType.AddTrigger] = "FIGHT-ABILITY-EXEC_ADDTRIGGER",
        [ExecutionType.AddDamage] = "FIGHT-ABILITY-EXEC_ADDDAMAGE",
        [ExecutionType.AddPower] = "FIGHT-ABILITY-EXEC_ADDPOWER",
        [ExecutionType.AddPowerByRef] = "FIGHT-ABILITY-EXEC_ADDPOWERBYREF",
        [ExecutionType.DecreaseDrive] = "FIGHT-ABILITY-EXEC_DECREASEDRIVE",
        [ExecutionType.AddCritical] = "FIGHT-ABILITY-EXEC_ADDCRITICAL",
        [ExecutionType.AddAbility] = "FIGHT-ABILITY-EXEC_ADDABILITY",
        [ExecutionType.Call] = "FIGHT-ABILITY-EXEC_CALL",
        [ExecutionType.CallNotUnitRC] = "FIGHT-ABILITY-EXEC_CALLNOTUNITRC",
        [ExecutionType.CallToSwapRC] = "FIGHT-ABILITY-EXEC_CALLTOSWAPRC",
        [ExecutionType.Forerunner] = "FIGHT-ABILITY-EXEC_FORERUNNER",
        [ExecutionType.ReturnTOrB] = "FIGHT-ABILITY-EXEC_RETURNTORB",
        [ExecutionType.Stand] = "FIGHT-ABILITY-EXEC_STAND",
        [ExecutionType.Rest] = "FIGHT-ABILITY-EXEC_REST",
        [ExecutionType.Bind] = "FIGHT-ABILITY-EXEC_BIND",
        [ExecutionType.Banish] = "FIGHT-ABILITY-EXEC_BANISH",
        [ExecutionType.Paralyze] = "FIGHT-ABILITY-EXEC_PARALYZE",
        [ExecutionType.LostRestraint] = "FIGHT-ABILITY-EXEC_LOSTRESTRAINT",
        [ExecutionType.LostAllAbility] = "FIGHT-ABILITY-EXEC_LOSTALLABILITY",
        [ExecutionType.AddIntercept] = "FIGHT-ABILITY-EXEC_ADDINTERCEPT",
    };

    public static TargetType ToTargetType(ActionKeyword keyword) => KeywordTypeToPreset.GetValueOrDefault(keyword).Target;
    public static CardFilterType[] GetCardFilterTypes(ActionKeyword keyword) => [KeywordTypeToPreset.GetValueOrDefault(keyword).Filter, CardFilterType.None];
    public static ExecutionType ToExecutionType(ActionKeyword keyword) => KeywordTypeToPreset.GetValueOrDefault(keyword).Execution;

    public static string ToText(ExecutionType type) => GameData.GetLocalizedText(ExecutionTextId.GetValueOrDefault(type, "FIGHT-ABILITY-EXEC_OTHER"));

    /// <param name="type">What kind of target.</param>
    /// <param name="zone">Where they are.</param>
    /// <param name="count">How many; 0 means all.</param>
    public static string ToText(TargetType type, ZoneId zone, int count)
    {
        var id = (zone, type) switch
        {
            (ZoneId.Field, TargetType.Rearguard) => "FIGHT-ABILITY-TARGET_REAGUARD",
            (ZoneId.Field, TargetType.Spearhead) => "FIGHT-ABILITY-TARG_SPEARHEAD",
            (ZoneId.Field, _) => "FIGHT-ABILITY-TARGET_UNIT",
            _ => "FIGHT-ABILITY-TARGET_CARD",
        };
        return count is 0 or 1 ? GameData.GetLocalizedText(id) : GameData.GetLocalizedTextWithFormat(id + "_MANY", count);
    }

    public static bool IsNeedCircleSelect(ExecutionType type) =>
        type is ExecutionType.Call or ExecutionType.CallNotUnitRC or ExecutionType.CallToSwapRC or ExecutionType.Forerunner;
    public static bool IsAbsolutelyCost(ExecutionType type) => type is ExecutionType.CounterBlast or ExecutionType.SoulBlast;
    public static bool IsNeedOptionSelect(ExecutionContext execution) => execution.Type == ExecutionType.ReturnTOrB;
    public static bool IsNeedConfirmAfterResolve(ExecutionContext execution) =>
        execution.Type == ExecutionType.DisplayCard && AbilityUtil.IntValueToFlag(execution.GetValueAtIndex(0));
    public static bool IsReferenceValue(ExecutionType type) => (int)type > 9000;

    /// <summary>Costs that need no screen even if the player can still decline.</summary>
    public static bool ShouldSkipUITargetWithCost(TargetType type) =>
        type is TargetType.FromLibraryTop or TargetType.SoulBlast or TargetType.CounterBlast or TargetType.CounterCharge or TargetType.FromTriggerZone;

    /// <summary>The effect reveals cards that nobody has seen, so it can't be undone.</summary>
    public static bool IsPrivateArea(TargetType target, ExecutionType execution) =>
        target is TargetType.FromLibrary or TargetType.FromLibraryTop || execution == ExecutionType.Draw;
    public static bool IsPublicArea(TargetType target, ExecutionType execution) => !IsPrivateArea(target, execution);
}
