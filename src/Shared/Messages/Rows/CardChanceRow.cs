namespace Nexa;

/// <summary>Hundredths of a percent.</summary>
public class CardChanceRow : Row
{
    public long GachaGroupId { get => Get<long>(); init => Put(value); }
    public long CardId { get => Get<long>(); init => Put(value); }
    public double Probability { get => Get<double>(); init => Put(value); }
}
