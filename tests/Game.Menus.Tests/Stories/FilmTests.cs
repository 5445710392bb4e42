using Scenario;

namespace Sixfold.Game.Menus.Tests;

public class FilmTests
{
    private const string Story = "1-1-3.story";

    [Theory]
    // The layer named by the row, the layer on which the film ends up, and the reported mistake.
    [InlineData("", "Default", "")]
    [InlineData("Front", "Layer4", "")]
    [InlineData("Cellar", "Default", "book:7: Cellar is not contained in layer setting")]
    public void A_film_plays_on_its_layer(string named, string lies, string wrong)
    {
        var theatre = new Theatre(Theatre.Bind(Theatre.Read(Story, [])));
        var settings = new ScenarioSettings(
        [
            new("Texture", [["film", "film", "Video"]]),
            new("Layer", [["Behind", "Character", "Layer1"], ["Film", "Sprite", "Default"], ["Front", "Sprite", "Layer4"]]),
        ]);
        new AdvCustomCommandMwMoviePlay(new(["MwMoviePlay", "film", "", named], "book", 7), settings).DoCommand(theatre.Engine);
        Assert.Equal(wrong, theatre.TakeErrors());
        Assert.Equal(lies, Assert.Single(theatre.Engine.Graphics.SpriteRoot).Object.Get<GraphicLayer>()!.Canvas.SortingLayer);
    }

    /// <summary>The film ends after the story's first line.</summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void A_film_fades_unless_the_player_hurries(bool hurries, int films)
    {
        var story = Theatre.Read(Story, []);
        var theatre = new Theatre(Theatre.Bind(story));
        theatre.Begin(story.Names().Label);
        if (!hurries) theatre.Wait();
        theatre.Turn();
        Assert.Equal(films, theatre.Engine.Graphics.SpriteRoot.Count);
    }
}
