/*
 * Each row gives a campaign's dates and kind, and CampaignGroup selects the CampaignGroup rows
 * whose CampaignGroupId has the same number.
 */
namespace Client.DataModel.Tables;

/// <summary>A campaign.</summary>
public sealed class CampaignRecord : MasterRecord<long>
{
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    public int Type;
    public long CampaignGroup;
    public int Obj1;
    public int Obj2;
    public int Obj3;
}

public sealed class CampaignTable : MasterTable<long, CampaignRecord>;
