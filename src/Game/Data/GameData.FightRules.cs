namespace Client.DataModel;

/// <summary>Describes the rules of a fight against the computer to the player. Only the opponent's half of a rule is mentioned.</summary>
public sealed partial class GameData
{
    public const string FIGHT_RULE_NORMAL = "HOME_CHARACTERFIGHT_FIGHT_RULE_NORMAL";
    public const string FIGHT_RULE_ADJUSTMENT_PULS = "HOME_CHARACTERFIGHT_FIGHT_RULE_POWER_ADJUSTMENT_PULS";
    public const string FIGHT_RULE_ADJUSTMENT_MINUS = "HOME_CHARACTERFIGHT_FIGHT_RULE_POWER_ADJUSTMENT_MINUS";
    public const string CHARACTER_FIGHT_RULE_MAX_DAMAGE = "FIGHT_RULE_MAX_DAMAGE_CONSTRAINTS";

    private const int Opponent = 1;

    /// <summary>Everything unusual about a fight, on one line.</summary>
    public static string GetSpecialRules(int ruleId, int powerAdjustmentId)
    {
        var power = powerAdjustmentId == 0 ? "" : GetFightPowerAdjustmentDescription(powerAdjustmentId);
        return string.Join(" · ", new[] { power, GetMaxDamageAdfustmentDescription(ruleId) }.Where(rule => rule != ""));
    }

    public static string GetFightPowerAdjustmentDescription(int powerAdjustmentId)
    {
        var adjustment = powerAdjustmentId == 0 ? null : FightPowerAdjustmentTable?[powerAdjustmentId];
        if (adjustment == null) return GetLocalizedText(FIGHT_RULE_NORMAL);
        var power = adjustment.Values[Opponent];
        return string.Format(GetLocalizedText(power < 1 ? FIGHT_RULE_ADJUSTMENT_MINUS : FIGHT_RULE_ADJUSTMENT_PULS), power);
    }

    /// <summary>The damage at which the fight is lost; empty for the usual limit.</summary>
    public static string GetMaxDamageAdfustmentDescription(int ruleId) =>
        FightRuleTable?[ruleId]?.MaxDamages[Opponent] is (4 or 5) and var limit ? GetLocalizedTextWithFormat(CHARACTER_FIGHT_RULE_MAX_DAMAGE, limit) : "";
}
