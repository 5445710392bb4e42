/*
 * Joins the parts of a clan event: its dates, its items and the group numbers that select fights,
 * story, levels and draws from the other event tables. A group number matches a group column
 * there, not a row's Id.
 */
namespace Client.DataModel.Tables;

/// <summary>An event around one clan.</summary>
public sealed class ClanEventRecord : MasterRecord<long>
{
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    [Date] public string GachaEndDate = "";
    public long FightDeckGroupId;
    public long StoryLevelGroupId;
    public long StoryGroupId;
    public long GachaMoveiGroupId;
    public long GachaGroupId;
    public int GachaTokenConsumption;
    [Ref("Item")] public long ChallengeItemId;
    [Ref("Item")] public long TokenId;
    [Ref("Item")] public long EventCoinId;
    public long PickUpGroupId;
}

public sealed class ClanEventTable : MasterTable<long, ClanEventRecord>;
