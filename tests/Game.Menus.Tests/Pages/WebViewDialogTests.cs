using Client.DataModel;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Menus.Tests;

public sealed class WebViewDialogTests : IDisposable
{
    public WebViewDialogTests() => Layouts.FromSources = true;

    public void Dispose() => Layouts.FromSources = false;

    private sealed class Screen : SceneFrameBase;

    /// <summary>Opened twice, since whatever a dialog doesn't set stays from the last time.</summary>
    [Fact]
    public void A_page_asks_like_any_dialog_and_fills_the_space_of_missing_buttons()
    {
        var stage = new Stage();
        Managers.Stand();
        World.Load("Menus_WebViewDialog", add: true);
        var screen = new SceneObject("screen").Add<Screen>();
        stage.Frames(2);
        var (from, heights) = (new Opener(screen, new(), new(), null, null), new List<float>());
        foreach (var (buttons, pressed, answer) in new[] { (Array.Empty<string>(), "Close", DialogButtonId.Button4), (["Later", "Good"], "Button2", DialogButtonId.Button2), ([], "Close", DialogButtonId.Button4) })
        {
            var said = LayerMenuWebViewDialog.Open(screen.Fsm, from, new() { Title = "Terms", Format = DialogFormat.DefaultL, BackKey = DialogButtonId.Button1, Cross = DialogButtonId.Button4, Buttons = buttons }, "TermsService");
            stage.Frames(60);
            var dialog = (LayerMenuWebViewDialog)screen.TickLayer;
            Assert.Equal(buttons.Length, dialog.Buttons.Count(button => button.Object.Active));
            heights.Add(dialog.WebView!.Transform.Size.Y);
            dialog.Object.All<Button>(Reach.Below).Single(button => button.Name == pressed).Clicked.Raise();
            stage.Frames(30);
            Assert.Equal((answer, screen, true), (said.Button, screen.TickLayer, screen.Fsm.IsEmpty));
        }

        Assert.True(heights[0] > heights[1] && heights[0] == heights[2]);
    }
}
