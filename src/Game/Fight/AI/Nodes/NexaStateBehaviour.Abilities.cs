namespace Client.Scenes.Fight.AI;

/// <summary>Questions that several nodes ask the mind's own ability engine.</summary>
public abstract partial class NexaStateBehaviour
{
    /// <summary>Forgets earlier thoughts and works on this copy from now on.</summary>
    protected void SetupOfAbilityManager(AIFightContext context)
    {
        AbilityManager.ClearInducedList();
        AbilityManager.ClearInduction();
        AbilityManager.ClearActives();
        AbilityManager.SetUp(context);
    }

    protected static List<UnitContext> GetSearchUnitsToList(AIFightContext context)
    {
        var units = new List<UnitContext>();
        context.MyContext.AddSearchUnitsToList(units);
        context.OppoContext.AddSearchUnitsToList(units);
        return units;
    }

    protected AbilityContext[] GetInvokableActiveList(List<UnitContext> units, params IInduction[] inductions)
    {
        AbilityManager.AddInduction(inductions);
        AbilityManager.InductionCheck(units);
        AbilityManager.RegistActiveList();
        return AbilityManager.GetInvokableAbilitiesFromActiveList();
    }

    /// <summary>Whether riding this card from the hand would trigger an ability with the keyword.</summary>
    protected bool IsInvokeKeywordAbility(AbilityKeyword keyword, UnitContext unit)
    {
        var copy = new AIFightContext(Context.OriginalFightContext);
        if (copy.UniqueIdToUnit(unit.UniqueId) is not { } rider) return false;
        copy.MyContext.RemoveUnitFromZone(rider);
        var ridden = copy.MyContext.RideUnit(rider);
        SetupOfAbilityManager(copy);
        return Array.Exists(GetInvokableActiveList(
            GetSearchUnitsToList(copy), new InductionWhenAppear(FightPhase.Ride, ZoneId.Hand, rider, null),
            new InductionWhenRide(FightPhase.Ride, rider, ridden)),
            ability => ability.Keyword == keyword);
    }
}
