namespace Sixfold.Engine;

/// <summary>
/// The button that was clicked since the last tick. Click handlers only <see cref="Take(string, bool)"/> it, the idle state acts on
/// <see cref="Id"/>, the tick's end <see cref="Clear"/>s it. Of several clicks the first one counts.
/// </summary>
/// <typeparam name="TId">The names of the buttons; 0 is none. <c>./dev ui check</c> compares them with the layout.</typeparam>
public sealed class Clicked<TId> where TId : struct, Enum
{
    private int _era;

    public TId Id { get => _era == Clicks.Era ? field : default; private set => (field, _era) = (value, Clicks.Era); }
    /// <summary>Which one, if a button stands for many things: the number of an item, or of a card.</summary>
    public long About { get; private set; }

    private bool IsEmpty => EqualityComparer<TId>.Default.Equals(Id, default);

    /// <param name="name">The button's name.</param>
    /// <param name="interactable">The screen's gate: while it is closed, clicks don't count.</param>
    public void Take(string name, bool interactable = true)
    {
        if (!interactable || !IsEmpty) return;
        if (Enum.IsDefined(typeof(TId), name)) Id = Enum.Parse<TId>(name);
        else Log.Error($"The clicked button '{name}' is none of {typeof(TId).Name}{Problem.Near(name, Enum.GetNames<TId>())}");
    }

    public void Take(TId id, bool interactable = true)
    {
        if (interactable && IsEmpty) Id = id;
    }

    public void Take(TId id, long about, bool interactable = true)
    {
        if (interactable && IsEmpty) (Id, About) = (id, about);
    }

    public void Clear() => (Id, About) = (default, 0);
}

/// <summary>All clicks that wait to be acted on.</summary>
public static class Clicks
{
    internal static int Era { get; private set; }

    /// <summary>Forgets all clicks: one of them has made a frame fail, and would do so again in the next.</summary>
    public static void Forget() => Era++;
}
