namespace Client.Scenes.Fight;

public sealed partial class AbilityContext
{
    /// <summary>One cost of the ability, with the choice made for it.</summary>
    public sealed class CostContext
    {
        private readonly AbilityStep _step;

        public CostContext(long id)
        {
            (Id, _step) = (id, AbilityStep.OfCost(id));
            (Target, Execution) = (_step.Target, _step.NewExecution());
        }

        public long Id { get; }
        public ActionKeyword Keyword => _step.Keyword;
        public TargetContext Target { get; private set; }
        public ExecutionContext Execution { get; }
        public TargetType TargetType => Target.Type;
        public ExecutionType ExecutionType => Execution.Type;
        public bool MayResolveImproper => _step.MayResolveImproper;
        public bool ShouldPriorCostPay => _step.ShouldPriorCostPay;
        public bool IsCancelable => AbilityDefines.IsPublicArea(TargetType, ExecutionType);

        /// <summary>Costs that take nothing are left out.</summary>
        public static CostContext[] CreateArrayFromIds(long[] ids) =>
            [.. ids.Select(id => new CostContext(id)).Where(cost => cost.ExecutionType != ExecutionType.None)];

        public void SetIssuerData(IssuerOfCommandData data) => Execution.SetIssuerData(data);
        public void SetIssuerData(UnitContext[] units) => Execution.SetIssuerData(units, null);

        /// <summary>Only cards that also pass these filters can pay. The record's own target stays as it is.</summary>
        public void Narrow(CardFilterContext[] filters) => Target = new(Target.Type, Target.Values, [.. Target.CardFilters, .. filters]);
    }
}
