/*
 * Each row ties a period to a SeasonEventStamina row, a token and a first story.
 */
namespace Client.DataModel.Tables;

/// <summary>Days of an event with stamina of its own.</summary>
public sealed class SeasonEventOpenRecord : MasterRecord<long>
{
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    [Date] public string DisplayEndDate = "";
    [Ref("SeasonEventStamina")] public long SeasonEventStaminaId;
    public int TokenItemType;
    /// <summary>
    /// The attribute names TokenItemType because this row has no plain Type column to tell the kind
    /// of thing the id belongs to.
    /// </summary>
    [Reward("TokenItemType")] public long TokenItemId;
    [Ref("SeasonEventStory")] public long FirstStoryId;
    [TextId] public string EventNameId = "";
}

public sealed class SeasonEventOpenTable : MasterTable<long, SeasonEventOpenRecord>;
