/*
 * Runs the checks for scene files over small examples with planted mistakes. The private layers
 * and enums are the code side; the .ui texts, written to a temporary folder, are the scene side,
 * and UiReport compares the two. The second test gives ClipRests a scene built in code.
 */
namespace Sixfold.Engine.Tests;

public class UiReportTests
{
    /// <summary>
    /// Nothing here refers to this enum; its name alone ties it to LayerKiosk, whose buttons it
    /// lists.
    /// </summary>
    private enum LayerKioskButtonId { None, Buy, Leave }

    private sealed class LayerKiosk : Component
    {
        [Scene] public Label? PriceLabel;
        [Scene] public Button? Help;

        [SceneCall] private void OnClickedButton(string name) { }
    }

    private enum Way { None, Left, Right }

    private sealed class LayerCrossing : Component
    {
        /// <summary>
        /// Here the type argument tells which buttons the layer knows.
        /// </summary>
        private readonly Clicked<Way> _clicked = new();

        [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name);
    }

    [Fact]
    public void All_mistakes_are_listed()
    {
        Loop.Start(new HeadlessHost());
        using var folder = new TempFolder();
        // The numbers in the messages count these lines from 1. "Buy" is in the enum and "Help" is
        // a field, so neither is reported.
        folder.Write("Kiosk.ui", """
            Kiosc layer:LayerKiosk anim=Nowhere
              Buy button "Buy"
              Leav button "Leave"
              Help button "Help"
              Price txt "12"
              Volume node:Slider 100x20
              Terms text 300x20 size=12 "No paper back"
            """);
        // "There" is no member of Way, but its click passes "Right", which is, so only "Rigth" is
        // a mistake.
        folder.Write("Crossing.ui", """
            Crossing layer:LayerCrossing
              Left button "Left"
              There button click=OnClickedButton(Right) "Right"
              Rigth button "Right"
            """);
        var report = UiReport.Of(folder.Path);
        Assert.Equal([
            "1: there is no animator 'Nowhere'",
            "1: the layer is named 'Kiosc', its scene 'Kiosk': they must be alike",
            "3: LayerKiosk has no button 'Leav'; did you mean 'Leave'?",
            "5: there is no widget kind 'txt'; did you mean 'text'?",
            "6: nobody can touch the slider Kiosc/Volume: say 'touch'",
            "7: the text Kiosc/Terms is only 12 high: give it a larger box or fewer words; 16 can be read",
        ], report.Problems.Where(p => p.File.EndsWith("Kiosk.ui")).OrderBy(p => p.Line).Select(p => $"{p.Line}: {p.Text}"));
        Assert.Equal("4: LayerCrossing has no button 'Rigth'; did you mean 'Right'?", report.Problems.Where(p => p.File.EndsWith("Crossing.ui")).Select(p => $"{p.Line}: {p.Text}").Single());
        Assert.EndsWith("Kiosk.ui:1: Kiosc has no line for PriceLabel", report.Unplaced.Single());
        Assert.DoesNotContain("LayerKiosk", report.Undrawn);
    }

    /// <summary>If a clip leaves a card in a size other than its layout's, the card's picture is distorted.</summary>
    [Theory]
    [InlineData(0.5f, 1f, true)]
    [InlineData(0.5f, 0.5f, false)]
    [InlineData(1f, 1.5f, false)]
    public void A_clip_begins_or_ends_where_the_layout_puts_a_node(float given, float end, bool isWrong)
    {
        Loop.Start(new HeadlessHost());
        var root = new SceneObject("Pack");
        var card = new SceneObject("Card", root.Transform).Transform;
        card.LocalScale = new(given);
        ClipKey Key(float time, float scale) => new(time, new(scale, scale, scale, 0), $"{scale}", Ease.Linear);
        // The clip scales the card from 0 to the given end. With a layout scale of 0.5, ending at
        // 1 is reported and ending at 0.5 is not; at a layout scale of 1, even an end of 1.5
        // passes.
        root.Add<ClipPlayer>().Clips.Add(new() { Name = "Rise", Length = 1, Tracks = [new("Card", "scale", [Key(0, 0), Key(1, end)])] });
        Assert.Equal(isWrong, new ClipRests().Check([new("Pack.ui", [new() { Name = "Card" }], [root])]).Any());
    }
}
