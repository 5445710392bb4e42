namespace Sixfold.ContentBuild.Art;

/// <summary>The sheets of home's five stages, and what the hour shows behind them: <c>texture=hall_wall</c>, <c>texture=town_noon</c>.</summary>
public sealed class HomePictures() : Painting("Art/Rooms", "Art/Menus/StageThings.cs")
{
    private const string Hours = "home/hours.art";
    private const float Density = 1.25f;

    public override IEnumerable<Unit> Units(string content) =>
    [
        .. ArtFile.Read(content, Hours).Select(hour => new Unit("town " + hour.Name)),
        .. HomeStages.Sheets.Keys.Select(name => new Unit("sheet " + name)),
    ];

    public override void Build(string content, Unit unit, Pack pack)
    {
        var book = new ArtBook(content);
        var (kind, name) = (unit.Name.Split(' ')[0], unit.Name.Split(' ')[1]);
        if (kind == "town")
        {
            using var town = new Easel(HomeStages.Width, HomeStages.Height);
            town.Canvas.Translate(HomeStages.Left, HomeStages.Top);
            HomeStages.Town(town.Canvas, new Scene(ArtFile.Read(content, Hours).First(hour => hour.Name == name), book.Scenes["eveningtown"].Home));
            pack.Jpeg("home/town_" + name, "town_" + name, town.Jpeg(), 1);
            return;
        }

        pack.Texture("home/" + name, Easel.Draw(name, (int)(HomeStages.Width * Density), (int)(HomeStages.Height * Density), c =>
        {
            c.Scale(Density);
            c.Translate(HomeStages.Left, HomeStages.Top);
            HomeStages.Sheets[name](c, book.Scenes["eveningtown"].Open(c, 640, 1136, name));
        }));
    }
}
