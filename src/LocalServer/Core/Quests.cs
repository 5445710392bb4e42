using System.Reflection;

namespace Sixfold.LocalServer;

/// <summary>Marks a static method for a condition that is looked up instead of counted, so that it may have been met before the quest appeared.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class StandingAttribute(Deed condition) : Attribute
{
    public Deed Condition => condition;
}

/// <summary>A quest that the player has now, whatever table it comes from.</summary>
internal sealed record Quest(int Type, long Id, int Condition, long[] SubCondition, int Times, long Rewards, QuestLog Log)
{
    public const int OfGrade = 1, Daily = 2, Achievement = 3, ForATime = 4;

    private static readonly Dictionary<int, MethodInfo> Standing = Marked.With<StandingAttribute>()
        .ToDictionary(method => (int)method.GetCustomAttribute<StandingAttribute>()!.Condition);

    public int Count(Call c) => Math.Min(Standing.TryGetValue(Condition, out var look) ? (int)look.Call(c)! : Log.Counts.GetValueOrDefault(Id), Times);
    public bool IsClear(Call c) => Count(c) >= Times;
    public bool IsReceived => Log.Received.Contains(Id);
    public bool CanReceive(Call c) => IsClear(c) && !IsReceived;

    /// <summary>Whether a deed counts. Conditions name a clan, a fighter or nothing.</summary>
    public bool Counts(Deed deed, long[] about) =>
        Condition == (int)deed && !SubCondition.Where((wanted, i) => wanted != 0 && wanted != about.ElementAtOrDefault(i)).Any();

    public QuestRow Row(Call c) => new() { QuestId = Id, QuestType = Type, Count = Count(c), IsClear = IsClear(c), IsReceived = IsReceived };
}

/// <summary>The player's quests.</summary>
internal sealed partial class Call
{
    private List<Quest>? _quests;

    public IReadOnlyList<Quest> Quests => _quests ??= [.. QuestsOfGrade(), .. Lasting(Quest.Achievement), .. DailyQuests(), .. EventQuests()];

    /// <summary>The player has done something: all quests that ask for it count it.</summary>
    /// <param name="deed">The deed.</param>
    /// <param name="times">How often.</param>
    /// <param name="about">The clan or fighter, as the quests' <c>SubCondition</c> names them.</param>
    public void Did(Deed deed, int times = 1, params long[] about)
    {
        foreach (var quest in Quests.Where(quest => quest.Counts(deed, about)))
            quest.Log.Counts[quest.Id] = Math.Min(quest.Log.Counts.GetValueOrDefault(quest.Id) + times, quest.Times);
    }

    /// <summary>Forgets the quests: another grade has other ones.</summary>
    public void RenewQuests() => _quests = null;

    /// <summary>The quests that lead to the next grade, including those already rewarded. None if there is no next grade.</summary>
    private IEnumerable<Quest> QuestsOfGrade()
    {
        var next = Master.Get<FightersGradeTable>().Records.Find(row => row.Grade == Player.Grade + 1);
        return next?.QuestId.Where(id => id != 0).Select(id => Known(Of(Quest.OfGrade, id, Doc<QuestLog>()))) ?? [];
    }

    /// <summary>Counts what the player has already done: a quest that asks for something once may come after the deed.</summary>
    private Quest Known(Quest quest)
    {
        if (quest.Times == 1 && HasDone(quest)) quest.Log.Counts[quest.Id] = 1;
        return quest;
    }

    private bool HasDone(Quest quest) => (Deed)quest.Condition switch
    {
        Deed.CraftCard => Lasting(Quest.Achievement).Any(other => other.Condition == quest.Condition && other.Log.Counts.GetValueOrDefault(other.Id) > 0),
        Deed.BeatCharacter => Master.Get<CharacterFightDeckTable>().Records.Exists(fight => fight.CharacterId == quest.SubCondition[0]
            && Doc<Fighters>().Grades.GetValueOrDefault(fight.Id)?.Clears > 0),
        _ => false,
    };

    private IEnumerable<Quest> Lasting(int type) => Master.Get<QuestTable>().Records
        .Where(row => row.Category == type && Periods.Runs(row.StartDate, row.EndDate, now)).Select(row => Of(type, row.Id, Doc<QuestLog>()));

    /// <summary>Today's quests: one of each category, drawn every day.</summary>
    private IEnumerable<Quest> DailyQuests()
    {
        var today = Today<TodaysQuests>();
        if (today.Drawn == null && Yesterdays<TodaysQuests>() is { } before) SendUnfetched(before);
        today.Drawn ??= [.. Master.Get<DailyQuestTable>().Records.GroupBy(row => row.DailyCategory)
            .Select(rows => Chance.Draw(rows, row => row.Probability).QuestId)];
        // An update since this morning may have removed a quest.
        return today.Drawn.Where(id => Master.Get<QuestTable>()[id] != null).Select(id => Of(Quest.Daily, id, today));
    }

    /// <summary>Sends by letter the rewards that were earned but not claimed before the day ended.</summary>
    private void SendUnfetched(TodaysQuests day)
    {
        var drawn = (day.Drawn ?? []).Select(id => Master.Get<QuestTable>()[id]).OfType<QuestRecord>().ToArray();
        var done = drawn.Where(row => day.Counts.GetValueOrDefault(row.Id) >= row.Times).ToList();
        done.AddRange(drawn.Where(row => row.Condition == (int)Deed.DoMissions && done.Count >= row.Times).ToArray());
        SendUnfetched(day, "LETTER_MISSIONS", done.Select(row => (row.Id, row.QuestItemGroupId)));
    }

    private void SendUnfetched(QuestLog log, string line, IEnumerable<(long Id, long Rewards)> done)
    {
        var things = from quest in done
                     where !log.Received.Contains(quest.Id)
                     from item in Master.Get<QuestItemTable>().Records
                     where item.QuestItemGroupId == quest.Rewards
                     group (long)item.Count by item.ItemId;
        foreach (var thing in things.ToArray()) Send(Pell, line, thing.Key, thing.Sum());
        log.Received.UnionWith(done.Select(quest => quest.Id));
    }

    /// <summary>The quests of events, which start over with each run. Unclaimed rewards of the last run come by letter, too.</summary>
    private IEnumerable<Quest> EventQuests()
    {
        foreach (var held in Master.Get<EventQuestGroupTable>().Records)
        {
            var rows = Master.Get<EventQuestTable>().Records.Where(row => row.EventQuestGroupId == held.EventQuestGroupId);
            if (PastRun<QuestLog>(held.Id, held.StartDate, held.EndDate) is { } past)
            {
                var done = rows.Where(row => past.Counts.GetValueOrDefault(row.Id) >= row.Times);
                SendUnfetched(past, "LETTER_EVENT_MISSIONS", done.Select(row => (row.Id, row.QuestItemGroupId)));
            }

            if (!Periods.Runs(held.StartDate, held.EndDate, now)) continue;
            foreach (var row in rows)
            {
                var log = row.DailyResetFlag ? Today<TodaysQuests>() : Run<QuestLog>(held.Id, held.StartDate);
                yield return new(Quest.ForATime, row.Id, row.Condition, row.SubCondition, row.Times, row.QuestItemGroupId, log);
            }
        }
    }

    private Quest Of(int type, long id, QuestLog log)
    {
        var row = Master.Get<QuestTable>()[id] ?? throw new InvalidDataException($"there is no quest {id}");
        return new(type, id, row.Condition, row.SubCondition, row.Times, row.QuestItemGroupId, log);
    }
}
