using System.Text;

namespace Sixfold.ContentBuild.Art;

/// <summary>What all cards share, in the bundle "cards/common": frames, mask, light and icons.</summary>
public sealed class CardFrames : Painting
{
    public override IEnumerable<Unit> Units(string content) => [new("frames")];

    public override void Build(string content, Unit unit, Pack pack)
    {
        using var w = new Workshop(content);
        foreach (var picture in Pictures(w)) pack.Texture("cards/common", picture with { Name = "card_" + picture.Name });
        pack.Put("cards/common", "IllustManager", "template", Encoding.UTF8.GetBytes(Presets()));
    }

    /// <summary>The template that gives the cache of card pictures its frames, by rarity; 0 is a card without one and looks like 1.</summary>
    private static string Presets()
    {
        var values = Enumerable.Range(0, Frames.Count).SelectMany(rarity => new[] { "a", "b" }.SelectMany((form, i) => new[]
        {
            $"RarePresets[{rarity}].Forms[{i}].Frame=card_frame000{Math.Max(1, rarity)}{form}",
            $"RarePresets[{rarity}].Forms[{i}].Mask=card_mask",
            $"RarePresets[{rarity}].Forms[{i}].Glow=card_halo",
        }).Append($"RarePresets[{rarity}].Icon=card_icons").Append($"RarePresets[{rarity}].Materials=card|card_special"));
        return $"""
            IllustManager template:IllustManager
              Kit node:IllustKit {string.Join(' ', values)}
                MaterialPool node:MaterialPool DefaultItems=card|card_special

            """;
    }

    public static IEnumerable<Drawing> Pictures(Workshop w) =>
        Enumerable.Range(1, Frames.Count - 1).SelectMany(rarity => new[] { Frames.Draw(rarity, true), Frames.Draw(rarity, false) })
            .Append(Frames.Mask()).Append(Frames.Halo()).Append(CardIcons.Draw(w.Book, w.Letters));
}
