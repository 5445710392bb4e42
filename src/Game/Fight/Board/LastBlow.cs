namespace Client.Scenes.Fight;

/// <summary>The latest attack that hit a lead unit. Players who lose by it learn how, and what would have helped.</summary>
public sealed record LastBlow(UnitContext Offence, int Power, UnitContext Defence, int Against)
{
    /// <summary>A lower lead can't call guards.</summary>
    private const int GuardGrade = 2;

    /// <summary>The loser's guards that were beaten earlier in this turn.</summary>
    public string[] FallenBefore { get; init; } = [];

    public static LastBlow Of(UnitContext offence, UnitContext? booster, UnitContext defence) =>
        new(offence, FightUtil.GetOffencePower(offence, booster), defence, FightUtil.GetDefencePower(defence));

    public string Tell()
    {
        var text = GameData.GetLocalizedTextWithFormat(Power == Against ? "FIGHT-JUDGE-BLOW_EQUAL" : "FIGHT-JUDGE-BLOW", Offence.Name, Power, Against);
        var loser = Defence.Player!;
        if (!loser.IsOwner || loser.Context!.IsSpectatorRole) return text;
        return $"{text}\n{Advice(loser)}".TrimEnd();
    }

    private string Advice(PlayerContext loser)
    {
        // It would have guarded by itself, at the price of another card.
        if (loser.HandUnits.Find(unit => unit.IsSentinel) is { } sentinel)
            return GameData.GetLocalizedTextWithFormat(
                loser.HandUnits.Count == 1 ? "FIGHT-JUDGE-GUARD_ALONE" : "FIGHT-JUDGE-GUARD_HELD", sentinel.Name, Offence.Name);
        // There was no more room in front, or no unit there would have stopped it.
        if (FallenBefore.Length > 1 || loser.HasIntercept || Offence.IgnoreIntercept) return "";
        return FallenBefore is [var fallen]
            ? GameData.GetLocalizedTextWithFormat("FIGHT-JUDGE-GUARD_FELL", fallen)
            : GameData.GetLocalizedText(Defence.Grade < GuardGrade ? "FIGHT-JUDGE-LOW_LEAD" : "FIGHT-JUDGE-NO_GUARD");
    }
}
