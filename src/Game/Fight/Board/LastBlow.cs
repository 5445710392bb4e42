namespace Client.Scenes.Fight;

/// <summary>The latest attack that hit a lead unit: whoever loses by it is told how, and what would have helped.</summary>
public sealed record LastBlow(UnitContext Offence, int Power, UnitContext Defence, int Against)
{
    public static LastBlow Of(UnitContext offence, UnitContext? booster, UnitContext defence) =>
        new(offence, FightUtil.GetOffencePower(offence, booster), defence, FightUtil.GetDefencePower(defence));

    public string Tell()
    {
        var text = GameData.GetLocalizedTextWithFormat(Power == Against ? "FIGHT-JUDGE-BLOW_EQUAL" : "FIGHT-JUDGE-BLOW", Offence.Name, Power, Against);
        var loser = Defence.Player!;
        if (!loser.IsOwner) return text;
        var guard = loser.HandUnits.Find(unit => unit.IsSentinel);
        // It would have helped by itself, for another card.
        var advice = guard != null ? GameData.GetLocalizedTextWithFormat(loser.HandUnits.Count == 1 ? "FIGHT-JUDGE-GUARD_ALONE" : "FIGHT-JUDGE-GUARD_HELD", guard.Name) : loser.HasIntercept ? "" : GameData.GetLocalizedText("FIGHT-JUDGE-NO_GUARD");
        return $"{text}\n{advice}".TrimEnd();
    }
}
