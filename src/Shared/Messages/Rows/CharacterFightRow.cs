namespace Nexa;

/// <summary>The player's record in one grade of a fighter's quest.</summary>
public class CharacterFightRow : KeptRow
{
    public long CharacterFightId { get => Get<long>(); init => Put(value); }
    public int ClearCount { get => Get<int>(); init => Put(value); }
    /// <summary>Progress towards the next grade.</summary>
    public int StartCount { get => Get<int>(); init => Put(value); }
    public bool MissionCleared1 { get => Get<bool>(); init => Put(value); }
    public bool MissionCleared2 { get => Get<bool>(); init => Put(value); }
    public bool MissionCleared3 { get => Get<bool>(); init => Put(value); }
    public bool IsStockLimited { get => Get<bool>(); init => Put(value); }
    /// <summary>Fights left, if they are limited.</summary>
    public int StockCount { get => Get<int>(); init => Put(value); }
    /// <summary>Refills bought; the price of the next one depends on it.</summary>
    public int RecoverCount { get => Get<int>(); init => Put(value); }
}
