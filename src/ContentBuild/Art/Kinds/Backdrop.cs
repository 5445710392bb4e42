namespace Sixfold.ContentBuild.Art;

/// <summary>The picture "background" behind all menus: a quiet evening without figures.</summary>
public sealed class Backdrop : Painting
{
    private const string SceneName = "oldtown";

    public override IEnumerable<Unit> Units(string content) => [new("background")];

    public override void Build(string content, Unit unit, Pack pack)
    {
        using var easel = Paint(new ArtBook(content).Scenes[SceneName], 1280, 2272);
        pack.Jpeg("boot", "background", easel.Jpeg());
    }

    public static Easel Paint(Scene scene, int width, int height)
    {
        var easel = new Easel(width, height);
        var scale = width / 504f;
        easel.Canvas.Scale(scale);
        var stage = scene.Open(easel.Canvas, 504, height / scale, scene.Name);
        scene.Back(stage);
        scene.Front(stage);
        Finish.Draw(stage);
        return easel;
    }
}
