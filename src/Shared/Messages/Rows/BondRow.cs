namespace Nexa;

/// <summary>The player's bonds with a character.</summary>
public class BondRow : Row
{
    public long CharacterId { get => Get<long>(); init => Put(value); }
    public int BondsLevel { get => Get<int>(); init => Put(value); }
    public int BondsPoint { get => Get<int>(); init => Put(value); }
}
