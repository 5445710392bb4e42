using System.Globalization;

namespace Sixfold.Engine;

/// <summary>
/// <code>
/// clip DialogOpen 0.3                       # seconds; add loop, pingpong or hold
///   Frame.scale 0 0.8; 0.3 1 outBack        # time value easing; …
///   at 0.1 OnPlaySE "common pop_up"
/// </code>
/// </summary>
internal static class ClipReader
{
    public static Clip Read(TextBlock block, List<Problem> wrong)
    {
        if (!Number(block.Head.ElementAtOrDefault(2), out var length))
            wrong.Add(new(block.File, block.Line, $"clip {block.Name}: its length in seconds is missing"));
        var wrap = ClipWrap.Default;
        foreach (var word in block.Head.Skip(3))
            if (!Named(word, out wrap)) wrong.Add(new(block.File, block.Line, $"'{word}' is none of: once, loop, pingpong, hold"));
        var tracks = new List<ClipTrack>();
        var events = new List<ClipEvent>();
        foreach (var (line, text) in block.Body)
        {
            var at = text.StartsWith("at ", StringComparison.Ordinal);
            if (at && ReadEvent(text) is { } e) events.Add(e);
            else if (at) wrong.Add(new(block.File, line, "an event is written: at SECONDS METHOD \"argument\""));
            else if (ReadTrack(text, why => wrong.Add(new(block.File, line, why))) is { } track) tracks.Add(track);
        }

        return new Clip { Name = block.Name, Length = length, Wrap = wrap, Tracks = tracks, Events = [.. events.OrderBy(e => e.Time)] };
    }

    private static ClipEvent? ReadEvent(string text)
    {
        var words = text.Split(' ', 4, StringSplitOptions.RemoveEmptyEntries);
        if (words.Length < 3 || !Number(words[1], out var time)) return null;
        return new(time, words[2], words.Length > 3 ? words[3].Trim().Trim('"') : null);
    }

    private static ClipTrack? ReadTrack(string text, Action<string> wrong)
    {
        var (name, values) = text.Split(' ', 2) is [var n, var v] ? (n, v) : (text, "");
        var dot = name.IndexOf('.');
        if (dot < 0)
        {
            wrong($"'{name}' names no property: write Node.property, or .property for the player's own object");
            return null;
        }

        var property = name[(dot + 1)..];
        if (!property.Contains('.') && !ClipTargets.Names.Contains(property))
        {
            wrong($"there is no property '{property}'{Problem.Near(property, ClipTargets.Names)}");
            return null;
        }

        var keys = new List<ClipKey>();
        foreach (var key in values.Split(';'))
        {
            var words = key.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var ease = Ease.Linear;
            if (words.Length is < 2 or > 3 || !Number(words[0], out var time) || !Value(property, words[1], out var value))
                wrong($"'{key.Trim()}' is no key: write SECONDS VALUE, and an easing if you like");
            else if (words.Length == 3 && !Named(words[2], out ease)) wrong($"there is no easing '{words[2]}'{Problem.Near(words[2], Enum.GetNames<Ease>())}");
            else if (keys.Count > 0 && keys[^1].Time > time) wrong($"the key at {words[0]} comes after a later one");
            else keys.Add(new(time, value, words[1], ease));
        }

        return keys.Count == 0 ? null : new(name[..dot], property, [.. keys]);
    }

    /// <summary>Numbers with commas, a colour, on or off. A single number is the scale of all axes, or the turn in the picture's plane.</summary>
    private static bool Value(string property, string word, out Vector4 value)
    {
        value = default;
        if (property == "sprite") return true;
        if (word is "on" or "off")
        {
            value.X = word == "on" ? 1 : 0;
            return true;
        }

        if (Color.TryParse(word, out var color))
        {
            value = new(color.R, color.G, color.B, color.A);
            return true;
        }

        var parts = word.Split(',');
        if (parts.Length > 4) return false;
        for (var i = 0; i < parts.Length; i++)
        {
            if (!Number(parts[i], out var number)) return false;
            value[i] = number;
        }

        if (property == "scale" && parts.Length == 1) value = new(value.X, value.X, value.X, 0);
        if (property == "scale" && parts.Length == 2) value.Z = 1;
        if (property == "turn" && parts.Length == 1) value = new(0, 0, value.X, 0);
        return true;
    }

    public static bool Number(string? word, out float number) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);

    private static bool Named<T>(string word, out T value) where T : struct, Enum => Enum.TryParse(word, true, out value) && !char.IsDigit(word[0]);
}
