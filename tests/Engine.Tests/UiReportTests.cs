namespace Sixfold.Engine.Tests;

public class UiReportTests
{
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
        private readonly Clicked<Way> _clicked = new();

        [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name);
    }

    [Fact]
    public void Mistakes_are_told_at_once()
    {
        Loop.Start(new HeadlessHost());
        var folder = Directory.CreateTempSubdirectory("ui-").FullName;
        File.WriteAllText(Path.Combine(folder, "Kiosk.ui"), """
            Kiosc layer:LayerKiosk anim=Nowhere
              Buy button "Buy"
              Leav button "Leave"
              Help button "Help"
              Price txt "12"
              Volume node:Slider 100x20
            """);
        File.WriteAllText(Path.Combine(folder, "Crossing.ui"), """
            Crossing layer:LayerCrossing
              Left button "Left"
              There button click=OnClickedButton(Right) "Right"
              Rigth button "Right"
            """);
        var report = UiReport.Of(folder);
        Assert.Equal([
            "1: there is no animator 'Nowhere'",
            "1: the layer is named 'Kiosc', its scene 'Kiosk': they must be alike",
            "3: LayerKiosk has no button 'Leav'; did you mean 'Leave'?",
            "5: there is no widget kind 'txt'; did you mean 'text'?",
            "6: nobody can touch the slider Kiosc/Volume: say 'touch'",
        ], report.Problems.Where(p => p.File.EndsWith("Kiosk.ui")).OrderBy(p => p.Line).Select(p => $"{p.Line}: {p.Text}"));
        Assert.Equal("4: LayerCrossing has no button 'Rigth'; did you mean 'Right'?", report.Problems.Where(p => p.File.EndsWith("Crossing.ui")).Select(p => $"{p.Line}: {p.Text}").Single());
        Assert.EndsWith("Kiosk.ui:1: Kiosc has no line for PriceLabel", report.Unplaced.Single());
        Assert.DoesNotContain("LayerKiosk", report.Undrawn);
    }
}
