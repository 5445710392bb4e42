using Client.DataModel.Tables;

namespace Sixfold.ContentBuild.Tables;

/// <summary>An event's missions run for as long as players can fight in it. Their group has the event's number.</summary>
public static class EventMissions
{
    public static void Add(Rows rows)
    {
        var events = rows.Of<SeasonEventRecord>().Select(held => (Row: (object)held, held.Id, held.StartDate, held.EndDate))
            .Concat(rows.Of<ClanEventRecord>().Select(held => ((object)held, held.Id, held.StartDate, held.EndDate)))
            .Concat(rows.Of<ElementalEventRecord>().Select(held => ((object)held, held.Id, held.StartDate, held.EndDate))).ToArray();
        var asked = rows.Of<EventQuestRecord>().Select(mission => mission.EventQuestGroupId).ToHashSet();
        foreach (var (row, id, start, end) in events)
            if (asked.Contains(id))
                rows.Add(new EventQuestGroupRecord { Id = id, EventQuestGroupId = id, StartDate = start, EndDate = end }, rows.PlaceOf(row));
            else rows.Wrong(row, $"the event {id} asks for nothing: content/tables/events/EventQuest.csv has no missions for it");
    }
}
