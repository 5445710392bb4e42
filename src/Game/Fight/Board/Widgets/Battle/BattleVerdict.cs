namespace Client.Scenes.Fight;

/// <summary>What both totals mean: from aiming until the blow, whether it would hit; then whether it did, or by how much it missed.</summary>
public sealed class BattleVerdict : FightWidget
{
    /// <summary>Both totals look alike after a hit and a miss: this one word tells them apart.</summary>
    private const float Seconds = 0.12f, MissSize = 1.4f;

    [Scene] public Group? Chip;
    [Scene] public Label? Label;
    /// <summary>Too weak, strong enough.</summary>
    [Scene] public Color[] Colors = [];
    private int? _missedBy;

    /// <summary>The verdict stays until both totals disappear.</summary>
    public void Miss(int by) => _missedBy = by;

    protected override void Follow(float dt)
    {
        var (turn, other) = (Context!.TurnPlayer, Context.NonTurnPlayer);
        var (offence, defence) = (turn.UIContext?.BattlePower, other.UIContext?.BattlePower);
        var shows = offence?.IsActive == true && defence?.IsActive == true;
        if (!shows) _missedBy = null;
        // Abilities may still add to the attack: it's too early to call it weak.
        else if (Context.TurnProgress is TurnProgressId.Battle_Start or TurnProgressId.AttackStep_Check1 && offence!.Power < defence!.Power) shows = false;
        if (Chip != null)
            (Chip.Alpha, Chip.Transform.LocalScale) = (Math.Clamp(Chip.Alpha + (shows ? dt : -dt) / Seconds, 0, 1), new(_missedBy != null ? MissSize : 1));
        if (!shows) return;
        // The blow makes the target's total count down: that number means nothing.
        var hasHit = defence!.IsFalling && _missedBy == null;
        var lacks = hasHit ? 0 : _missedBy ?? defence.Power - offence!.Power;
        Say(Label, GameData.GetLocalizedTextWithFormat(KeyFor(hasHit, lacks, offence!.Chance), lacks));
        if (Label != null) Label.Color = Colors.SafeGetElementAt(lacks <= 0 && LastCard == null ? 1 : 0);
    }

    /// <summary>The warning that the reveal takes, or may take, the player's last card, so that the fight is lost before the blow; otherwise null.</summary>
    private string? LastCard =>
        Context!.TurnProgress >= TurnProgressId.DriveStep_TakeTrigger ? null
        : Context.AttackContext.GetOffenceUnit() is not { IsOwnerUnit: true, MayTakeLastCard: true } lead ? null
        : lead.TakesLastCard ? "FIGHT-AIM_LAST_CARD" : "FIGHT-AIM_PERHAPS_LAST_CARD";

    private string KeyFor(bool hasHit, int lacks, int chance)
    {
        if (_missedBy != null) return "FIGHT-AIM_MISSED";
        if (hasHit) return "FIGHT-AIM_HIT";
        return LastCard ?? lacks switch
        {
            < 0 => "FIGHT-AIM_HITS",
            0 => "FIGHT-AIM_EVEN",
            _ when lacks <= chance => "FIGHT-AIM_CHANCE",
            _ => CouldBeHelped(Context!.AttackContext) ? "FIGHT-AIM_ALONE" : "FIGHT-AIM_WEAK",
        };
    }

    /// <summary>Whether a unit behind the attacker could help, if the attack were pulled from there instead.</summary>
    private static bool CouldBeHelped(AttackContext attack) =>
        attack.GetBoosterUnit() == null && attack.GetOffenceUnit() is { IsStanding: true } front && FightUtil.HelperOf(front) != null;
}
