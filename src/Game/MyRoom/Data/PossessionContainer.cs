namespace Client.Scenes.Menus;

/// <summary>What the player owns for the room: how much of it is in the warehouse, and how much in the room.</summary>
public sealed class PossessionContainer
{
    public sealed class Content(long id)
    {
        public long Id { get; } = id;
        public FieldObjectData Data { get; } = FieldObjectFactory.CreateData(id);
        public int UnplaceCount { get; set; }
        public int PlacementCount { get; set; }
        public long PossesionCount => GameData.GetItemPossessionCount(Data.ResourceId);
        public bool CanPlace => UnplaceCount > 0;
    }

    private readonly Dictionary<long, Content> _contents = [];

    public IReadOnlyCollection<Content> Contents => _contents.Values;

    public void SetContent(long id, int count)
    {
        if (id != 0) Of(id).UnplaceCount = count;
    }

    /// <summary>Puts things into the warehouse; with <paramref name="updatePlacementCount"/> they come out of the room.</summary>
    public void AddContent(long id, int add, bool updatePlacementCount)
    {
        if (id == 0) return;
        var isNew = !_contents.ContainsKey(id);
        var content = Of(id);
        content.UnplaceCount += add;
        if (updatePlacementCount && !isNew) content.PlacementCount -= add;
    }

    public void SubContent(long id, int sub, bool updatePlacementCount)
    {
        if (GetContent(id) is not { } content) return;
        content.UnplaceCount -= sub;
        if (updatePlacementCount) content.PlacementCount += sub;
    }

    public Content? GetContent(long id) => _contents.GetValueOrDefault(id);
    public IEnumerable<Content> GetList(FieldObjectType type) => Contents.Where(c => c.Data.Type == type);
    public IEnumerable<Content> GetListFromCategory(FurnitureCategory category) => Contents.Where(c => c.Data.Category == category && !c.Data.IsCharacter);
    public void ClearContents() => _contents.Clear();

    private Content Of(long id) => _contents.TryGetValue(id, out var content) ? content : _contents[id] = new(id);
}
