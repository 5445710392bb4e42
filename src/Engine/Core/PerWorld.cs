namespace Sixfold.Engine;

/// <summary>
/// Holds a static that can change, so that every run and every test starts the same:
/// <c>private static readonly PerWorld&lt;List&lt;string&gt;&gt; Told = new(() => []);</c>
/// The value is made when first asked for, and again after <see cref="World.Reset"/>.
/// </summary>
public sealed class PerWorld<T>
{
    private readonly Func<T> _make;
    private T _value = default!;
    private bool _made;

    public PerWorld(Func<T> make)
    {
        _make = make;
        World.Resetting += () => (_value, _made) = (default!, false);
    }

    public T Value
    {
        get
        {
            if (!_made) Value = _make();
            return _value;
        }
        set => (_value, _made) = (value, true);
    }
}
