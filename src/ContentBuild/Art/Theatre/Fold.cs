using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>The colours of a clan, and of a scene where it has its own.</summary>
public sealed record Fold(
    string Name, int Clan, string Title, string Motto, SKColor[] Sky, SKColor Far, SKColor Near, SKColor Dark, SKColor Body, SKColor Accent, SKColor Glow)
{
    public static Fold Read(Block block)
    {
        var t = new Traits(block);
        SKColor One(string key) => Tint.Parse(t.Word(key, ""));
        return new(
            block.Name, (int)t.Number("clan", 0), string.Join(' ', t.Words("title")), string.Join(' ', t.Words("motto")),
            [.. t.Words("sky").Select(Tint.Parse)], One("far"), One("near"), One("dark"), One("body"), One("accent"), One("glow"));
    }

    /// <summary>The same Fold with the colours that a scene or figure names for itself.</summary>
    public Fold With(Traits t)
    {
        SKColor One(string key, SKColor otherwise) => t.Has(key) ? Tint.Parse(t.Word(key, "")) : otherwise;
        return this with
        {
            Sky = t.Has("sky") ? [.. t.Words("sky").Select(Tint.Parse)] : Sky,
            Far = One("far", Far),
            Near = One("near", Near),
            Dark = One("dark", Dark),
            Body = One("body", Body),
            Accent = One("accent", Accent),
            Glow = One("glow", Glow),
        };
    }
}
