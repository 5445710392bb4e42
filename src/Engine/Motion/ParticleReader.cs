namespace Sixfold.Engine;

/// <summary>
/// <code>
/// fx Sparkle 1.5                            # seconds; add loop
///   Stars rate=30 life=0.6..1.2 speed=80..160 gravity=200 size=0>16>0 color=#ffe9a8>#ff800000 sprite=ui@spark additive
///   Ring  burst=1 size=40>400 color=#ffffff>#ffffff00
/// </code>
/// </summary>
public static class ParticleReader
{
    private static readonly Dictionary<string, Action<ParticleLine, ValueRange[]>> Numbers = new()
    {
        ["rate"] = (p, v) => p.Rate = v[0].From,
        ["burst"] = (p, v) => p.Burst = v[0].From,
        ["delay"] = (p, v) => p.Delay = v[0].From,
        ["life"] = (p, v) => p.Life = v[0],
        ["speed"] = (p, v) => p.Speed = v[0],
        ["angle"] = (p, v) => p.Angle = v[0].From,
        ["spread"] = (p, v) => p.Spread = v[0].From,
        ["gravity"] = (p, v) => p.Gravity = v[0].From,
        ["drag"] = (p, v) => p.Drag = v[0].From,
        ["flutter"] = (p, v) => p.Flutter = v[0],
        ["size"] = (p, v) => p.Size = v,
        ["turn"] = (p, v) => p.Turn = v[0],
        ["spin"] = (p, v) => p.Spin = v[0],
    };

    private static readonly Dictionary<string, Action<ParticleLine>> Flags = new()
    {
        ["additive"] = p => p.Additive = true,
        ["trail"] = p => p.Trail = true,
        ["along"] = p => p.Along = true,
        ["outward"] = p => p.Outward = true,
        ["plain"] = p => p.Plain = true,
    };

    private static readonly string[] Others = ["area", "color", "sprite", .. Flags.Keys];

    public static List<ParticleFile> Read(string text, string file, List<Problem> wrong)
    {
        var made = new List<ParticleFile>();
        foreach (var block in TextBlock.Read(file, text))
        {
            if (block.Kind != "fx" || block.Name == "" || !ClipReader.Number(block.Head.ElementAtOrDefault(2), out var seconds)
                || block.Head.Skip(3).Any(w => w != "loop"))
            {
                wrong.Add(new(file, block.Line, "an effect begins: fx NAME SECONDS, and loop if it goes on"));
                continue;
            }

            var lines = block.Body.Select(l => ReadLine(l.Text, what => wrong.Add(new(file, l.Line, what))));
            made.Add(new() { Name = block.Name, Seconds = seconds, Loop = block.Head.Length > 3, Lines = [.. lines] });
        }

        return made;
    }

    private static ParticleLine ReadLine(string text, Action<string> wrong)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var line = new ParticleLine { Name = words[0] };
        foreach (var word in words.Skip(1))
        {
            var (key, value) = word.Split('=', 2) is [var k, var v] ? (k, v) : (word, "");
            if (Numbers.TryGetValue(key, out var set) ? Ranges(value) is { } ranges : Other(line, key, value)) set?.Invoke(line, Ranges(value)!);
            else if (Numbers.ContainsKey(key) || Others.Contains(key)) wrong($"{key}: '{value}' can't be read");
            else wrong($"particles have no '{key}'{Problem.Near(key, Numbers.Keys.Concat(Others))}");
        }

        if (line.Rate <= 0 && line.Burst <= 0) wrong($"{line.Name}: without rate or burst nothing comes");
        return line;
    }

    private static bool Other(ParticleLine line, string key, string value)
    {
        switch (key)
        {
            case "sprite":
                line.Sprite = value;
                return value.Contains('@');
            case "area":
                return value.Split(',') is [var w, var h] && ClipReader.Number(w, out line.Area.X) && ClipReader.Number(h, out line.Area.Y);
            case "color":
                var colors = value.Split('>').Select(c => Color.TryParse(c, out var color) ? color : (Color?)null).ToArray();
                if (!colors.Contains(null)) line.Colors = [.. colors.Select(c => c!.Value)];
                return !colors.Contains(null);
            default:
                if (value != "" || !Flags.TryGetValue(key, out var raise)) return false;
                raise(line);
                return true;
        }
    }

    /// <summary>Numbers, or ranges like 4..8, separated by >.</summary>
    private static ValueRange[]? Ranges(string text)
    {
        var ranges = new List<ValueRange>();
        foreach (var part in text.Split('>'))
        {
            var ends = part.Split("..");
            if (ends.Length > 2 || !ClipReader.Number(ends[0], out var from) || !ClipReader.Number(ends[^1], out var to)) return null;
            ranges.Add(new(from, to));
        }

        return [.. ranges];
    }
}
