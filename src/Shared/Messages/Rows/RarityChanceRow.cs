namespace Nexa;

/// <summary>Hundredths of a percent.</summary>
public class RarityChanceRow : Row
{
    public long GachaGroupId { get => Get<long>(); init => Put(value); }
    public int Rarity { get => Get<int>(); init => Put(value); }
    public double Probability { get => Get<double>(); init => Put(value); }
}
