namespace Sixfold.Engine;

/// <summary>
/// Places have their own light: what menus draw in violet takes the colour that styles.ui gives the place. Gold, paper and people keep theirs.
/// It goes out with the scene that it belongs to.
/// </summary>
public class PlaceLight : Component
{
    private const float Seconds = 0.4f;
    private static PlaceLight? _shining;

    private Vector3 _now, _from, _to;
    private string? _place;
    private float _way = 1;

    static PlaceLight() => World.Resetting += () => _shining = null;

    /// <summary>How much of each colour is added to violet.</summary>
    internal static Vector3 Upon(Texture texture) => texture.TakesLight && _shining != null ? _shining._now : default;

    internal static bool Falls(string texture) => Styles.Get("falls", "light")?.Get("on").Split(',')
        .Any(name => name.EndsWith('*') ? texture.StartsWith(name[..^1], StringComparison.Ordinal) : texture == name) == true;

    /// <summary>The first place is lit at once, later ones fade in.</summary>
    protected void Shine(string place)
    {
        if (place == _place) return;
        (_from, _to, _way) = (_now, Of(place), _place == null ? 1 : 0);
        _place = place;
        if (_way == 1) _now = _to;
    }

    protected internal override void OnEnable() => _shining = this;

    protected internal override void OnDisable()
    {
        if (_shining == this) _shining = null;
    }

    protected internal override void OnFrame()
    {
        if (_way == 1) return;
        _way = MathF.Min(1, _way + Clock.Delta / Seconds);
        _now = Vector3.Lerp(_from, _to, _way);
    }

    /// <summary>The table says what becomes of the colour "dusk"; other colours follow to the degree that they are violet.</summary>
    private static Vector3 Of(string place)
    {
        if (!Color.TryParse(Styles.Get("place", place)?.Get("dusk") ?? "", out var there)) return default;
        if (!Color.TryParse(Styles.Get("colour", "dusk")?.Get("value") ?? "", out var dusk)) return default;
        return new Vector3(there.R - dusk.R, there.G - dusk.G, there.B - dusk.B) / (MathF.Min(dusk.R, dusk.B) - dusk.G);
    }
}
