namespace Sixfold.Engine.Tests;

public class ClickedTests
{
    public enum Way { None, Left, Right }

    // Clicks of one tick; ! = the gate is closed.
    [Theory]
    [InlineData("Left", Way.Left, null)]
    [InlineData("Left Right", Way.Left, null)]
    [InlineData("!Left Right", Way.Right, null)]
    [InlineData("!Nowhere", Way.None, null)]
    [InlineData("Rigth Left", Way.Left, "The clicked button 'Rigth' is none of Way; did you mean 'Right'?")]
    [InlineData("1", Way.None, "The clicked button '1' is none of Way")]
    public void The_first_good_click_of_a_tick_counts(string clicks, Way expected, string? error)
    {
        var told = new List<string>();
        void Note(LogLevel level, string text) => told.Add(text);
        Log.Written += Note;
        var clicked = new Clicked<Way>();
        foreach (var name in clicks.Split(' ')) clicked.Take(name.TrimStart('!'), !name.StartsWith('!'));
        Log.Written -= Note;
        Assert.Equal((expected, error), (clicked.Id, told.FirstOrDefault()));
        clicked.Clear();
        Assert.Equal(Way.None, clicked.Id);
    }

    [Fact]
    public void What_was_clicked_belongs_to_the_click_that_counts()
    {
        var clicked = new Clicked<Way>();
        clicked.Take(Way.Left, 7, interactable: false);
        clicked.Take(Way.Left, 8);
        clicked.Take(Way.Left, 9);
        Assert.Equal((Way.Left, 8), (clicked.Id, clicked.About));
    }
}
