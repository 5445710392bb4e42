/*
 * Keeps a clan's label and colours apart from its rules, which are in the ClanData row with the
 * same id.
 */
namespace Client.DataModel.Tables;

/// <summary>The colours of a clan.</summary>
[Ref("ClanData")]
public sealed class ClanRecord : MasterRecord<long>
{
    public string ja = "";
    public Rgba ImageColor;
    public Rgba GalaxyBaseColor;
    public Rgba ThunderColor;
    public Rgba ClanReleaseLineColor;
    /// <summary>
    /// One end of a range; change it together with the Max field below.
    /// </summary>
    public Rgba ClanReleaseLineRandomColorMin;
    public Rgba ClanReleaseLineRandomColorMax;
    public Rgba ClanReleaseStarDustColor;
}

public sealed class ClanTable : MasterTable<long, ClanRecord>;
