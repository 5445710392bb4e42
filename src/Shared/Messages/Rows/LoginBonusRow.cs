namespace Nexa;

public class LoginBonusRow : Row
{
    public long LoginBonusId { get => Get<long>(); init => Put(value); }
    public int Type { get => Get<int>(); init => Put(value); }
    /// <summary>The day reached, from 1.</summary>
    public int Days { get => Get<int>(); init => Put(value); }
}
