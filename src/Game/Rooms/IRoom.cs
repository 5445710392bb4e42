namespace Plinth.Networking;

/// <summary>
/// The room that two clients and their spectators share, as one of them sees it. Properties always arrive, calls may get lost.
/// Everything arrives on the main thread, between frames.
/// </summary>
public interface IRoom
{
    string Name { get; }
    RoomPlayer Self { get; }
    IReadOnlyList<RoomPlayer> Others { get; }
    IReadOnlyDictionary<string, object> Properties { get; }

    /// <summary>A null removes the property.</summary>
    void Set(string key, object? value);
    /// <summary>Writes only if the property has the expected value; null = isn't set.</summary>
    void Set(string key, object? value, object? expected);
    /// <summary>Sets a property of the local player.</summary>
    void SetOwn(string key, object? value);

    /// <summary>Calls a procedure by name on all other clients.</summary>
    void Call(string name, byte[] bytes);
    /// <summary>The caller's id, the procedure's name and its data.</summary>
    event Action<int, string, byte[]> Called;
}

public sealed class RoomPlayer(int id)
{
    /// <summary>The player's number, the same for as long as their place is kept; -1 outside rooms.</summary>
    public int Id { get; internal set; } = id;
    /// <summary>The player has left, but their place is kept.</summary>
    public bool IsInactive;
    public Dictionary<string, object> Properties { get; } = [];

    internal void Apply(IReadOnlyDictionary<string, object?> changed)
    {
        foreach (var (key, value) in changed)
            if (value == null) Properties.Remove(key);
            else Properties[key] = value;
    }
}
