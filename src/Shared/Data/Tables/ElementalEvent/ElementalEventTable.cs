/*
 * Holds an elemental event's dates, title, token and ticket; fights and chapters refer back to its
 * Id.
 */
namespace Client.DataModel.Tables;

/// <summary>An event of fights for points.</summary>
public sealed class ElementalEventRecord : MasterRecord<long>
{
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    [Reward("TokenItemType")] public long TokenId;
    public int TokenItemType;
    public long StoryGroupId;
    /// <summary>
    /// TicketItemType tells which kind of item this id means, so change the two together.
    /// </summary>
    [Reward("TicketItemType")] public long TicketId;
    public int TicketItemType;
    public int InitialTicket;
    [TextId] public string EventNameId = "";
}

public sealed class ElementalEventTable : MasterTable<long, ElementalEventRecord>;
