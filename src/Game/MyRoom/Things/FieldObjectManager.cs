namespace Client.Scenes.Menus;

/// <summary>Everything in the room, in the order of arrival.</summary>
public sealed class FieldObjectManager
{
    private readonly List<FieldObject> _list = [];

    public IReadOnlyList<FieldObject> List => _list;
    public Room? Room { get; private set; }
    /// <summary>The figures: a new list whenever somebody comes or goes.</summary>
    public List<Character> CharaList { get; private set; } = [];

    public void Register(FieldObject thing)
    {
        if (!_list.Contains(thing)) _list.Add(thing);
        Sort();
    }

    public void Delete(FieldObject thing)
    {
        _list.Remove(thing);
        Sort();
    }

    public void Delete(Predicate<FieldObject> which)
    {
        _list.RemoveAll(which);
        Sort();
    }

    public void UpdateBehavior()
    {
        // By index: nobody comes or goes meanwhile, and a full room allocates nothing.
        for (var i = 0; i < _list.Count; i++) _list[i].UpdateBehavior();
    }

    private void Sort() => (Room, CharaList) = (_list.OfType<Room>().FirstOrDefault(), [.. _list.OfType<Character>()]);

    /// <summary>Hides the wall that the camera looks through, with its edge.</summary>
    public void SetHideWall(Direction wall) => Room?.SetHideMesh(wall);
}
