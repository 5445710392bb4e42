/*
 * Sets the dates and title of an event that features characters.
 */
namespace Client.DataModel.Tables;

/// <summary>Days on which some characters fight.</summary>
public sealed class EventCharacterFightRecord : MasterRecord<long>
{
    public int NumOfEventChara;
    /// <summary>
    /// Five slots that start at 0; ids are int here, though CharacterRecord is keyed by long.
    /// </summary>
    [Ref("Character")] public int[] CharacterIds = new int[5];
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    [TextId] public string EventNameId = "";
}

public sealed class EventCharacterFightTable : MasterTable<long, EventCharacterFightRecord>;
