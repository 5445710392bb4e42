namespace Client.Scenes.Fight;

/// <summary>
/// Both totals in a corner, while a question covers the board in the middle of an attack.
/// They disappear once it has hit, since they would look like those of the next one.
/// </summary>
public sealed class CoveredDuel : FightWidget
{
    private const float Seconds = 0.2f;

    [Scene] public Group? Bar;
    /// <summary>P1's and P2's.</summary>
    [Scene] public Label[] Totals = [];
    /// <summary>Points from the attacker's total to the target's.</summary>
    [Scene] public Transform? Arrow;

    protected override void Follow(float dt)
    {
        var attack = Context!.AttackContext;
        var (offence, defence) = (attack.GetOffenceUnit(), attack.GetDefenceUnit());
        var shows = Context.InBattle && Context.TurnProgress <= TurnProgressId.DamageStep_HitCheck
            && Model!.FocusedLayer is LayerChooseBase { ShowsDuel: false } && UnitContext.IsValid(offence) && UnitContext.IsValid(defence);
        if (Bar != null) Bar.Alpha = Math.Clamp(Bar.Alpha + (shows ? dt : -dt) / Seconds, 0, 1);
        if (!shows) return;
        Say(Totals.SafeGetElementAt(offence!.Player!.Index), $"{FightUtil.GetOffencePower(offence, attack.GetBoosterUnit())}");
        Say(Totals.SafeGetElementAt(defence!.Player!.Index), $"{FightUtil.GetDefencePower(defence)}");
        if (Arrow != null) Arrow.LocalAngles = new(0, 0, offence.Player.IsOwner ? 0 : 180);
    }
}
