using Client.Scenes.Parcels;
using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

/// <summary>
/// The screens over a tab of home that have led on to others, the lowest first, each as the parcel that opens it.
/// A player who comes back finds them open again, also from another scene.
/// </summary>
public sealed class Trail
{
    private static readonly PerWorld<Trail> Kept = new(static () => new());

    private readonly List<object> _open = [];
    private readonly Queue<object> _again = [];

    public static Trail Current { get => Kept.Value; internal set => Kept.Value = value; }

    /// <summary>Where home was left.</summary>
    public HomeTopScene Tab { get; set; } = HomeTopScene.Home;
    /// <summary>The event that has sent the player to the fighters. It has him back after all the fights that he likes.</summary>
    public MenuScenes? Event { get; set; }
    public bool IsEmpty => _open.Count == 0;

    public void Enter(object screen) => _open.Add(screen);
    public bool Has(object screen) => _open.Contains(screen);

    /// <summary>A screen has closed, with all that lay over it.</summary>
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

    /// <summary>Home begins anew: what was open opens again, one after the other.</summary>
    /// <param name="screen">What opens over all of it, unless that is the way back alone.</param>
    public void Return(object screen)
    {
        object[] before = [.. _open.TakeWhile(open => open.GetType() != screen.GetType())];
        var sender = Event;
        Forget();
        Event = sender;
        foreach (var open in screen is WayBackParcel ? before : [.. before, screen]) _again.Enqueue(open);
    }

    /// <summary>What opens again over what is open now; null when nothing is left.</summary>
    public object? TakeNext() => _again.TryDequeue(out var next) ? next : null;
}
