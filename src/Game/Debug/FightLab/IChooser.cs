using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>The choices that a player makes about abilities.</summary>
public interface IChooser
{
    /// <summary>The ability to use first; null = none of them.</summary>
    AbilityContext? Ability(AbilityContext[] abilities);
    /// <summary>Null = the ability isn't used after all.</summary>
    UnitContext[]? Cards(CardSelectorBase selector, bool mayCancel);
    CircleId[] Circles(ICircleSelector selector);
    /// <summary>Counts from 1.</summary>
    int Option();
}

/// <summary>Chooses at random among all allowed answers.</summary>
public sealed class ChooserByChance : IChooser
{
    public AbilityContext? Ability(AbilityContext[] abilities) =>
        Array.TrueForAll(abilities, ability => !ability.IsMust) && Once(6) ? null : Chance.Decide.Pick(abilities);
    public UnitContext[]? Cards(CardSelectorBase selector, bool mayCancel) => mayCancel && Once(8) ? null : selector.AutoResolverFunc();
    public CircleId[] Circles(ICircleSelector selector) => selector.AutoResolverFunc();
    public int Option() => Once(2) ? 2 : 1;

    private static bool Once(int times) => Chance.Decide.Int(0, times) == 0;
}
