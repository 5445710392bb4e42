namespace Client.Scenes.Fight;

/// <summary>A kind with the values that a card gives it.</summary>
public abstract class HasValuesContextBase
{
    /// <summary>Belongs to the record; never change it.</summary>
    public int[] Values { get; init; } = [];

    /// <summary>Past the end the last value repeats.</summary>
    public int GetValueAtIndex(int index) => Values.Length == 0 ? 0 : Values[Math.Clamp(index, 0, Values.Length - 1)];
}

internal static class AbilityTables
{
    /// <summary>Row 0 replaces a missing one.</summary>
    public static T RowOrEmpty<T>(this MasterTable<long, T>? table, long id) where T : MasterRecord<long>, new() => table?[id] ?? table?[0] ?? new();
}
