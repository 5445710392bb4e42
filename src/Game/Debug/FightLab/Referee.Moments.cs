using Client.Scenes.Fight;
using static Client.Scenes.Fight.TurnProgressId;

namespace Sixfold.Game.FightLab;

/// <summary>Single moments of a fight, each with the check that follows it.</summary>
public sealed partial class Referee
{
    public void Do(params ICommand?[] commands)
    {
        lab.Issue([.. commands, CommandManager.CreateCheckTiming()]);
        RunChecks();
    }

    public void Use(AbilityContext ability)
    {
        Invoke(ability);
        RunChecks();
    }

    public void Reach(TurnProgressId progress)
    {
        Fight.SetFightPhase(Ranges.First(range => progress >= range.Value.First && progress <= range.Value.Last).Key);
        Do(Go(progress));
    }

    public void DeclareAttack(UnitContext offence, UnitContext? booster, UnitContext defence)
    {
        Fight.SetFightPhase(FightPhase.Battle);
        Aim(offence, booster, defence);
        Do(new CommandAttack(offence, booster, defence), Go(AttackStep_Check1));
    }

    /// <summary>The drive step begins.</summary>
    public void Drive() => Do(BeginDrive());

    /// <summary>The attack hits, or is guarded.</summary>
    public void Hit() => Do(HitCheck());
}
