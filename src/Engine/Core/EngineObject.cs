namespace Sixfold.Engine;

/// <summary>
/// Anything that can be destroyed. A destroyed object equals null; its members can still be called, to no effect.
/// References of an interface type don't notice this: ask <see cref="Alive"/>.
/// </summary>
public abstract class EngineObject
{
    private static int _lastId;

    public virtual string Name { get; set; } = "";

    /// <summary>Never 0 and never reused.</summary>
    public int Id { get; } = System.Threading.Interlocked.Increment(ref _lastId);

    internal bool Gone { get; set; }

    public static bool Alive(object? x) => x is EngineObject e ? !e.Gone : x != null;

    public static bool operator ==(EngineObject? a, EngineObject? b) => ReferenceEquals(a, b) || (!Alive(a) && !Alive(b));
    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    /// <summary>By reference, so that a destroyed object can still be found in a list or map.</summary>
    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);
    public sealed override int GetHashCode() => Id;
    public override string ToString() => $"{Name} ({GetType().Name})";
}
