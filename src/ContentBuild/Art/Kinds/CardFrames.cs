namespace Sixfold.ContentBuild.Art;

/// <summary>What all cards share, in the bundle "cards/common": frames, mask, light and icons.</summary>
public sealed class CardFrames : Kind
{
    public override IEnumerable<Unit> Units(string content) => [new("frames", "art/marks.art", "fonts/bold.ttf")];

    public override void Build(string content, Unit unit, Pack pack)
    {
        using var w = new Workshop(content);
        foreach (var picture in Pictures(w)) pack.Texture("cards/common", picture with { Name = "card_" + picture.Name });
    }

    public static IEnumerable<Drawing> Pictures(Workshop w) =>
        Enumerable.Range(1, Frames.Count - 1).SelectMany(rarity => new[] { Frames.Draw(rarity, true), Frames.Draw(rarity, false) })
            .Append(Frames.Mask()).Append(Frames.Halo()).Append(CardIcons.Draw(w.Book, w.Letters));
}
