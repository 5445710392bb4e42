namespace Sixfold.LocalServer;

/// <summary>Episodes that are open, by their ids.</summary>
internal sealed class Stories
{
    public SortedDictionary<long, Episode> All { get; set; } = [];

    /// <summary>Opens an episode; one that is open already stays as it is.</summary>
    public bool Open(long id) => All.TryAdd(id, new());

    public IEnumerable<T> Rows<T>() where T : StoryRow, new() => All.Keys.Select(Row<T>);

    public T Row<T>(long id) where T : StoryRow, new()
    {
        var episode = All[id];
        return new StoryRow
        {
            StoryId = id,
            IsNew = !episode.IsPlayed,
            IsClear = episode.IsClear,
            MissionCleared1 = episode.Missions[0],
            MissionCleared2 = episode.Missions[1],
            MissionCleared3 = episode.Missions[2],
        }.As<T>();
    }

    public sealed class Episode
    {
        public bool IsPlayed { get; set; }
        public bool IsClear { get; set; }
        public bool[] Missions { get; set; } = new bool[3];
    }
}
