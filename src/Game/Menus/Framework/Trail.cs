using Client.Scenes.Parcels;
using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

/// <summary>
/// The screens over a tab of home that have led on to others, the lowest first, each as the parcel that opens it.
/// A player who comes back finds them open again, even from another scene.
/// </summary>
public sealed class Trail
{
    private static readonly PerWorld<Trail> Kept = new(static () => new());

    private readonly List<object> _open = [];
    private readonly Queue<object> _again = [];

    public static Trail Current { get => Kept.Value; internal set => Kept.Value = value; }

    /// <summary>The tab on which home was left.</summary>
    public HomeTopScene Tab { get; set; } = HomeTopScene.Home;
    /// <summary>The event that sent the player to the fighters, and to which they return after as many fights as they like.</summary>
    public MenuScenes? Event { get; set; }
    public bool IsEmpty => _open.Count == 0;

    public void Enter(object screen) => _open.Add(screen);
    public bool Has(object screen) => _open.Contains(screen);

    /// <summary>A screen has closed, with everything above it.</summary>
    public void Leave(object screen)
    {
        var place = _open.IndexOf(screen);
        if (place >= 0) _open.RemoveRange(place, _open.Count - place);
    }

    /// <summary>The player has chosen a tab: nothing that was open comes back.</summary>
    public void Forget()
    {
        _open.Clear();
        _again.Clear();
        Event = null;
    }

    /// <summary>Home starts again: whatever was open opens again, one after the other.</summary>
    /// <param name="screen">What opens over all of it; a <see cref="WayBackParcel"/> adds nothing.</param>
    public void Return(object screen)
    {
        object[] before = [.. _open.TakeWhile(open => open.GetType() != screen.GetType())];
        var sender = Event;
        Forget();
        Event = sender;
        foreach (var open in screen is WayBackParcel ? before : [.. before, screen]) _again.Enqueue(open);
    }

    /// <summary>The next screen to open again over the current one; null when none is left.</summary>
    public object? TakeNext() => _again.TryDequeue(out var next) ? next : null;
}
