using Client.Scenes.Fight;
using static Client.Scenes.Fight.CheckProgressId;

namespace Sixfold.Game.FightLab;

/// <summary>Abilities: those that were triggered, side by side and type by type, and those that the turn player uses.</summary>
public sealed partial class Referee
{
    /// <summary>More abilities than a check can bring, unless one triggers itself for ever.</summary>
    private const int MaxInvocations = 200;

    private static readonly Dictionary<CheckProgressId, (bool OfTurnPlayer, AbilityType Type)> Order = new()
    {
        [AutoAbility_Invoke_TpFAuto] = (true, AbilityType.ForerunnerAutomatic),
        [AutoAbility_Invoke_TpPAuto] = (true, AbilityType.PriorityAutomatic),
        // The names of these two are swapped.
        [AutoAbility_Invoke_NpFAuto] = (false, AbilityType.PriorityAutomatic),
        [AutoAbility_Invoke_NpPAuto] = (false, AbilityType.ForerunnerAutomatic),
        [AutoAbility_Invoke_NpNAuto] = (false, AbilityType.NormalAutomatic),
    };

    private int _invocations;

    public Invocation Invocation { get; } = new(lab, player);

    private AbilityManager Abilities => Fight.AbilityManager!;

    private ICommand?[] InvokeNext(CheckProgressId at)
    {
        if (at == AutoAbility_Invoke_TpNAuto) return InvokeChosen();
        var (ofTurnPlayer, type) = Order[at];
        if (Abilities.GetInvokablesFromActives(ofTurnPlayer, type) is { } ability) return Invoke(ability);
        return at is AutoAbility_Invoke_TpPAuto or AutoAbility_Invoke_NpNAuto ? [Go(at + 1)] : Local(at + 1);
    }

    /// <summary>The turn player chooses which of their abilities comes first. Any that they decline are dropped.</summary>
    private ICommand?[] InvokeChosen()
    {
        var abilities = Abilities.GetInvokableTpNAutosFromActives(doRemove: true);
        if (abilities.Length == 0) return [Go(AutoAbility_Invoke_NpFAuto)];
        if (abilities.Length == 1 && !abilities[0].NeedChooseInvokeAbility(Fight)) return Invoke(abilities[0]);
        if (player.Ability(abilities) is { } ability)
        {
            ability.OnAnyChoose();
            return Invoke(ability);
        }

        foreach (var declined in abilities) Abilities.RemoveForActives(declined);
        return Local(AutoAbility_Invoke_NpFAuto);
    }

    private ICommand?[] EndAbilities() =>
        !Abilities.IsClearableActives ? [Go(AutoAbility_Start)]
        : Abilities.IsVaildInductions ? [Go(InductionCheck_Start)]
        : [new CommandEndOfAutoAbilities(), new CommandResetContinuous()];

    private ICommand?[] Invoke(AbilityContext ability)
    {
        if (++_invocations > MaxInvocations) throw new InvalidOperationException($"Abilities trigger each other without an end, the latest was {ability}");
        Invocation.Run(ability);
        return [];
    }

    /// <summary>Uses an ability, if the turn player has one for this moment.</summary>
    private ICommand?[]? Activate()
    {
        var units = new List<UnitContext>();
        Me.GetSearchUnitsToList(units);
        var abilities = units.SelectMany(Abilities.GetActivatableAbilities).ToArray();
        return abilities.Length == 0 ? null : Invoke(Chance.Decide.Pick(abilities));
    }
}
