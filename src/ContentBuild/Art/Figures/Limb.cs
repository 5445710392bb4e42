using System.Globalization;
using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>What a pose bends: joints by name in degrees, where the eyes go, and whether they are shut.</summary>
public sealed record Bend(IReadOnlyDictionary<string, float> Joints, SKPoint Look, bool Shut)
{
    /// <summary><c>head -14 wing 20 look .6,-.3 shut</c>, after the five numbers of a pose's line; null when nothing is bent.</summary>
    public static Bend? Read(Block pose, string[] words, int line)
    {
        if (words.Length == 0) return null;
        var joints = new Dictionary<string, float>();
        var (look, shut) = (default(SKPoint), false);
        for (var i = 0; i < words.Length; i++)
        {
            if (words[i] == "shut") shut = true;
            else if (i + 1 == words.Length) throw pose.Wrong(line, $"'{words[i]}' needs a number behind it");
            else if (words[i] == "look") look = Limb.Point(pose, words[++i], line);
            else joints[words[i]] = Limb.Number(pose, words[++i], line);
        }

        return new(joints, look, shut);
    }
}

/// <summary>When a facet of an eye is seen.</summary>
public enum Lid { Always, Open, Shut }

/// <summary>A point round which facets turn. On the middle line it turns the whole; beside that, it turns both sides like wings.</summary>
public sealed record Joint(string Name, SKPoint At);

/// <summary>One facet where it belongs on a figure, and what moves it.</summary>
/// <param name="Facet">The facet; that of a part is drawn around the origin.</param>
/// <param name="At">Where the part is put.</param>
/// <param name="IsTwin">Whether both sides show the facet as written, such as the light in two eyes.</param>
/// <param name="Joint">What turns the facet.</param>
/// <param name="Look">How far the facet follows the eyes.</param>
/// <param name="Lid">Whether the facet belongs to open or to shut eyes.</param>
/// <param name="Line">Where the facet is written in the figure's file.</param>
public sealed record Limb(Facet Facet, SKPoint At, bool IsTwin, Joint? Joint, float Look, Lid Lid, int Line)
{
    /// <summary>How far a pupil of full size moves.</summary>
    private const float Reach = .036f;

    /// <summary>Lines of a figure: facets, <c>use eye .23,-.10 .9</c> and <c>joint head 0,.1</c>.</summary>
    public static Limb[] ReadAll(Block figure, IReadOnlyDictionary<string, Block> parts)
    {
        var limbs = new List<Limb>();
        Joint? joint = null;
        foreach (var (text, line) in figure.Lines)
        {
            var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            switch (words[0])
            {
                case "joint":
                    joint = words.Length == 3 ? new(words[1], Point(figure, words[2], line))
                        : words.Length == 1 ? null
                        : throw figure.Wrong(line, "a joint is written: joint head 0,.1 (and 'joint' alone ends it)");
                    break;
                case "use" or "one":
                    if (words.Length < 3) throw figure.Wrong(line, $"a part is written: {words[0]} eye .23,-.10 .9");
                    if (!parts.TryGetValue(words[1], out var part))
                        throw figure.Wrong(line, $"there is no part '{words[1]}'{Engine.Problem.Near(words[1], parts.Keys)}");
                    limbs.AddRange(Put(
                        part, Point(figure, words[2], line), words.Length > 3 ? Number(figure, words[3], line) : 1,
                        words.Length > 4 ? Number(figure, words[4], line) : 0, words[0] == "use", joint, line));
                    break;
                default:
                    limbs.Add(new(Facet.Read(figure, text, line), default, false, joint, 0, Lid.Always, line));
                    break;
            }
        }

        return [.. limbs];
    }

    /// <summary>
    /// Facets after the line "look" follow the eyes (until "still"); those after "shut" are seen instead of all the others when the eyes are closed.
    /// </summary>
    private static IEnumerable<Limb> Put(Block part, SKPoint at, float size, float turn, bool twice, Joint? joint, int line)
    {
        var (look, lid) = (0f, part.Lines.Exists(l => l.Text == "shut") ? Lid.Open : Lid.Always);
        foreach (var (text, own) in part.Lines)
        {
            if (text == "look") look = Reach * size;
            else if (text == "still") look = 0;
            else if (text == "shut") (look, lid) = (0, Lid.Shut);
            else
            {
                var facet = Facet.Read(part, text, own);
                var path = new SKPath();
                facet.Path.Transform(SKMatrix.CreateRotationDegrees(turn).PostConcat(SKMatrix.CreateScale(size, size)), path);
                // A part that appears only once is drawn as written.
                var colour = twice ? facet.Colour : char.ToUpperInvariant(facet.Colour);
                yield return new(facet with { Path = path, Stroke = facet.Stroke * size, Colour = colour }, at, twice && at.X != 0, joint, look, lid, line);
            }
        }
    }

    public bool IsSeen(Bend? bend) => Lid == Lid.Always || Lid == Lid.Shut == (bend?.Shut ?? false);

    /// <summary>From the facet to the figure.</summary>
    /// <param name="side">1 the right half, -1 the left one, and how far each is foreshortened.</param>
    /// <param name="isMirrored">The left half mirrors the right one.</param>
    /// <param name="bend">The pose.</param>
    public SKMatrix Place(float side, bool isMirrored, Bend? bend)
    {
        var shape = SKMatrix.CreateTranslation(At.X, At.Y);
        var degrees = Joint == null || bend == null ? 0 : bend.Joints.GetValueOrDefault(Joint.Name);
        var isPaired = Joint != null && Joint.At.X != 0;
        if (degrees != 0 && isPaired) shape = shape.PostConcat(Turned(degrees));
        var placed = isMirrored ? shape.PostConcat(SKMatrix.CreateScale(side, 1)) : At.X == 0 ? shape : SKMatrix.CreateTranslation(At.X * side, At.Y);
        if (bend != null && Look != 0) placed = placed.PostConcat(SKMatrix.CreateTranslation(bend.Look.X * Look, bend.Look.Y * Look));
        return degrees != 0 && !isPaired ? placed.PostConcat(Turned(degrees)) : placed;

        SKMatrix Turned(float angle) => SKMatrix.CreateRotationDegrees(angle, Joint!.At.X, Joint.At.Y);
    }

    internal static float Number(Block block, string word, int line) =>
        float.TryParse(word, CultureInfo.InvariantCulture, out var v) ? v : throw block.Wrong(line, $"'{word}' is no number");

    internal static SKPoint Point(Block block, string word, int line) =>
        word.Split(',') is [var x, var y]
            ? new(Number(block, x, line), Number(block, y, line))
            : throw block.Wrong(line, $"'{word}' is no point like .23,-.10");
}
