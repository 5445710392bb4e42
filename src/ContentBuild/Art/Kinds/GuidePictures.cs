namespace Sixfold.ContentBuild.Art;

/// <summary>The hand, the way and the holes with which fights and menus guide a new player.</summary>
public sealed class GuidePictures : Painting
{
    public override IEnumerable<Unit> Units(string content) => [new("guide")];

    public override void Build(string content, Unit unit, Pack pack)
    {
        foreach (var picture in Pointers.Pictures()) pack.Texture(Pack.Boot, picture);
    }
}
