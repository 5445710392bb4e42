namespace Client.DataModel.Tables;

/// <summary>Season points for a deed in a fight.</summary>
public sealed class ShpRecord : MasterRecord<long>
{
    public int Point;
    public long OpenCondition;
    public long[] SubCondition = new long[5];
}

public sealed class ShpTable : MasterTable<long, ShpRecord>
{
    private const long ForStamina = 181;

    /// <summary>What each deed of a fight is worth. The one for stamina counts every point spent, and is left out if there was none.</summary>
    public IEnumerable<long> Worth(IEnumerable<long> deeds, long stamina) =>
        deeds.Where(id => id != ForStamina || stamina > 0).Select(id => (this[id]?.Point ?? 0) * (id == ForStamina ? stamina : 1));
}
