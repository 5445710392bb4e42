using Client.DataModel.Tables;
using Client.Scenes.Menus;

namespace Sixfold.Desktop.Tests;

/// <summary>The guide's tables refer to names in the code.</summary>
public class GuideContentTests
{
    private const int DeckLesson = 6, FirstOfDeckLesson = 3, LastOfDeckLesson = 23, Letters = 90;

    [Fact]
    public void The_guides_rows_fit_the_screens_that_count_on_them()
    {
        var data = LocalGame.Settings(null, () => DateTime.Now).Master;
        var steps = data.Get<TutorialStepTable>().Records;
        Assert.Equal(Enumerable.Range(FirstOfDeckLesson, LastOfDeckLesson - FirstOfDeckLesson + 1).Select(i => (long)i), steps.Where(row => row.Step == DeckLesson).Select(row => row.SubStepId));
        Assert.All(steps.Where(row => row.Text), row => Assert.InRange(data.Get<TextTable>()[row.TextId]!.ja.Length, 1, Letters));

        var buttons = typeof(TutorialManager).Assembly.GetTypes().Where(type => type.IsEnum && type.Name.EndsWith("ButtonId")).SelectMany(Enum.GetNames).ToHashSet();
        Assert.All(data.Get<TutorialAcceptButtonIdsTable>().Records, row => Assert.Subset(buttons, row.ButtonId.Where(name => name != "").ToHashSet()));
    }

    /// <summary>Only the tip of the hand touches what it points to, and the words are beside both.</summary>
    [Fact]
    public void The_guides_hand_covers_no_words()
    {
        const float height = 1136, hand = 112, tip = 14, window = 116;
        var data = LocalGame.Settings(null, () => DateTime.Now).Master;
        var pointing = data.Get<TutorialStepTable>().Records.Where(row => (TutorialIcon.Type)row.PointerType == TutorialIcon.Type.Finger && row.EmphasisType != 0).ToArray();
        Assert.NotEmpty(pointing);
        Assert.All(pointing, row =>
        {
            var (from, middle, half, fromAbove) = (row.Pos[1], row.To[1], row.Scale[1] * height / 2, row.Pos[1] > row.To[1]);
            Assert.True(fromAbove ? from >= middle + half - tip : from <= middle - half + tip, $"{row.Id}: the hand lies on what it shows");
            var (low, high) = fromAbove ? (from, from + hand) : (from - hand, from);
            Assert.True(row.TextPosY + window / 2 <= low || row.TextPosY - window / 2 >= high, $"{row.Id}: the hand lies on the text");
            Assert.False(MathF.Abs(row.TextPosY - middle) < half - tip + window / 2, $"{row.Id}: the text lies on what it explains");
        });
    }
}
