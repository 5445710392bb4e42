/*
 * Holds a nation's label, image names and colour; ClanDataRecord.NationId points to these rows.
 */
namespace Client.DataModel.Tables;

/// <summary>A nation of clans.</summary>
public sealed class NationRecord : MasterRecord<long>
{
    public string ja = "";
    public string BaseName = "";
    public string IconName = "";
    public Rgba ImageColor;
}

public sealed class NationTable : MasterTable<long, NationRecord>;
