namespace Client.Scenes.Fight;

/// <summary>The latest attack that hit a lead unit: whoever loses by it is told how, and what would have helped.</summary>
public sealed record LastBlow(UnitContext Offence, int Power, UnitContext Defence, int Against)
{
    public static LastBlow Of(UnitContext offence, UnitContext? booster, UnitContext defence) =>
        new(offence, FightUtil.GetOffencePower(offence, booster), defence, FightUtil.GetDefencePower(defence));

    public string Tell()
    {
        var text = GameData.GetLocalizedTextWithFormat("FIGHT-JUDGE-BLOW", Offence.Name, Power, Against);
        var loser = Defence.Player!;
        var guard = loser.IsOwner ? loser.HandUnits.Find(unit => unit.IsSentinel) : null;
        return guard == null ? text : $"{text}\n{GameData.GetLocalizedTextWithFormat("FIGHT-JUDGE-GUARD_HELD", guard.Name)}";
    }
}
