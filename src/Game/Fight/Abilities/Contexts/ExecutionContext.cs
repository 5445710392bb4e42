namespace Client.Scenes.Fight;

/// <summary>What is done, and the choice made for it. Only this part of a cost or an effect is saved and sent; the rest comes from the record.</summary>
public sealed class ExecutionContext : HasValuesContextBase, IFormed
{
    private ExecutionType _type;
    private IssuerOfCommandData _issuerData = new();

    public ExecutionContext() { }
    public ExecutionContext(ExecutionType type, int[] values) => (_type, Values) = (type, values);

    public ExecutionType Type => _type;
    public IssuerOfCommandData IssuerData => _issuerData;
    public int[] UniqueIds => _issuerData.UniqueIds;
    public long[] UnitIds => _issuerData.UnitIds;
    public byte[] TriggerIds => _issuerData.TriggerIds;
    public CircleId[] CircleIds { get => _issuerData.CircleIds; set => _issuerData.CircleIds = value; }
    /// <summary>-1 = none.</summary>
    public int Option { get => _issuerData.Option; set => _issuerData.Option = value; }

    public bool IsValidUnits => UnitIds.Length > 0 || UniqueIds.Length > 0;
    public bool IsVaildCircleIds => CircleIds.Length > 0 && !CircleIds.Contains(CircleId.None);

    public void SetIssuerData(IssuerOfCommandData data) => _issuerData = data;
    public void SetIssuerData(UnitContext[] units, CircleId[]? circleIds) => _issuerData = new(units) { CircleIds = circleIds ?? [] };

    /// <summary>Takes over what was read or copied for the same cost or effect.</summary>
    public void Take(ExecutionContext other) => (_type, _issuerData) = (other._type, other._issuerData.Copy());

    public void Fields(IForm f)
    {
        f.Enum("Type", ref _type);
        f.Record("IssuerData", ref _issuerData);
    }
}
