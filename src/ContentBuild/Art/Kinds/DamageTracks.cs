using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// The damage tracks of a fight: a slot for each damage that a player can take. The upper half shows them empty, the lower half full;
/// the material "damage" takes each slot from one or the other.
/// </summary>
public sealed class DamageTracks : Painting
{
    public const int Slot = 88, Most = 8;

    public override IEnumerable<Unit> Units(string content) => [new("damage tracks")];

    public override void Build(string content, Unit unit, Pack pack)
    {
        foreach (var track in Pictures()) pack.Texture("atlases/fight", track);
    }

    public static IEnumerable<Drawing> Pictures() =>
        from player in new[] { 1, 2 }
        from slots in Enumerable.Range(1, Most)
        select Easel.Draw($"fight@damage_p{player}_{slots}", slots * Slot, 2 * Slot, c =>
        {
            for (var i = 0; i < slots; i++)
            {
                var last = slots - i <= 2;
                One(c, i, 0, new(58, 30, 76), last ? new(208, 112, 84) : new(170, 138, 170));
                One(c, i, 1, last ? new(236, 56, 44) : player == 1 ? new(246, 150, 40) : new(72, 142, 214), new(255, 240, 206));
                Flame(c, i);
            }
        });

    private static void One(SKCanvas c, int column, int row, SKColor ground, SKColor rim)
    {
        c.Save();
        c.Translate((column + .5f) * Slot, (row + .5f) * Slot);
        c.Scale(Slot / (float)CardIcons.Cell);
        CardIcons.Gem(c, ground, rim);
        c.Restore();
    }

    private static void Flame(SKCanvas c, int column)
    {
        c.Save();
        c.Translate((column + .5f) * Slot, Slot * 1.5f);
        Lights.Glow(c, 0, 2, 34, new(255, 244, 190), SKBlendMode.Plus);
        Paper.Polygon(c, new(255, 250, 220), 0, -22, -13, 6, 0, 18);
        Paper.Polygon(c, new(255, 220, 140), 0, -22, 13, 6, 0, 18);
        c.Restore();
    }
}
