namespace Nexa;

public class DropRow : RewardRow
{
    /// <summary>Which of several quick fights dropped it, from 1.</summary>
    public int Index { get => Get<int>(); init => Put(value); }
}
