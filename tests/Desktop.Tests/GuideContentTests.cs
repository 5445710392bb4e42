using Client.DataModel.Tables;
using Client.Scenes.Menus;

namespace Sixfold.Desktop.Tests;

/// <summary>The guide's tables name things of the code.</summary>
public class GuideContentTests
{
    private const int DeckLesson = 6, DeckLessonLength = 23, Letters = 90;

    [Fact]
    public void The_guides_rows_fit_the_screens_that_count_on_them()
    {
        var data = LocalGame.Settings(null, () => DateTime.Now).Master;
        var steps = data.Get<TutorialStepTable>().Records;
        Assert.Equal(Enumerable.Range(1, DeckLessonLength).Select(i => (long)i), steps.Where(row => row.Step == DeckLesson).Select(row => row.SubStepId));
        Assert.All(steps.Where(row => row.Text), row => Assert.InRange(data.Get<TextTable>()[row.TextId]!.ja.Length, 1, Letters));

        var buttons = typeof(TutorialManager).Assembly.GetTypes().Where(type => type.IsEnum && type.Name.EndsWith("ButtonId")).SelectMany(Enum.GetNames).ToHashSet();
        Assert.All(data.Get<TutorialAcceptButtonIdsTable>().Records, row => Assert.Subset(buttons, row.ButtonId.Where(name => name != "").ToHashSet()));
    }
}
