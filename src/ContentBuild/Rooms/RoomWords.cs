using System.Globalization;
using System.Numerics;
using Sixfold.ContentBuild.Art;
using SkiaSharp;

namespace Sixfold.ContentBuild.Rooms;

/// <summary>A line of content/room, word by word.</summary>
internal sealed class RoomWords(Block block, int line, string text, Furniture furniture)
{
    private readonly Queue<string> _words = new(text.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    public bool More => _words.Count > 0;
    public string Next() => _words.TryDequeue(out var word) ? word : throw Wrong("the line ends too early");
    public float Number() => Number(Next());
    public Vector3 Point() => new(Number(), Number(), Number());
    public SKColor Paper() => Paper(Next());
    public SKColor Paper(string name) => furniture.Paper(name) ?? throw Wrong($"'{name}' is no paper: see papers.room");
    public ArtFault Wrong(string what) => block.Wrong(line, what);

    public IEnumerable<string> Rest()
    {
        while (More) yield return Next();
    }

    public IEnumerable<Vector3> Corners()
    {
        while (More)
        {
            var n = Next().Split(',').Select(Number).ToArray();
            yield return n.Length == 3 ? new(n[0], n[1], n[2]) : throw Wrong("a corner has three numbers: x,y,z");
        }
    }

    private float Number(string word) => float.TryParse(word, CultureInfo.InvariantCulture, out var v) ? v : throw Wrong($"'{word}' is no number");
}
