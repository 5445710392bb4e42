namespace Nexa;

public class SpecialDiceRow : Row
{
    public long SeasonEventSpecialDiceId { get => Get<long>(); init => Put(value); }
    public long Count { get => Get<long>(); init => Put(value); }
    public bool IsFree { get => Get<bool>(); init => Put(value); }
}
