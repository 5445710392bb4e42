/*
 * Writes small layouts to a temporary folder, runs the UI report over it and compares the problem
 * found with the expected text. The nested types are what the layouts name after the colon, so
 * their names and base classes are part of the test data.
 */
using Sixfold.Game.Boot;

namespace Sixfold.Game.Framework.Tests;

/// <summary>What <c>./dev ui check</c> reports about a screen that was copied with a mistake.</summary>
public class ScreenRootsTests
{
    /// <summary>
    /// Button names in a layout are checked against these members, which is how "Bakc" is answered
    /// with "Back".
    /// </summary>
    private enum LayerTryoutButtonId { None, Back }

    private sealed class SceneTryout : SceneFrame<SceneModel>;

    private sealed class LayerTryout : SceneLayer<SceneModel>
    {
        private readonly Clicked<LayerTryoutButtonId> _clicked = new();
        [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name);
    }

    private sealed class LayerBare : Component;

    [Theory]
    [InlineData("Tryout scene:SceneTryout\n  Model node:SceneModel", null)]
    [InlineData("Tryout scene:SceneTryout\n  Screen canvas", "1: 'Tryout' has no model: its layout needs a line 'Model node:SceneModel'")]
    [InlineData("Tryout layer:LayerTryout\n  Back button \"Back\"", null)]
    [InlineData("Tryout layer:LayerTryout\n  Bakc button \"Back\"", "2: LayerTryout has no button 'Bakc'; did you mean 'Back'?")]
    [InlineData("Tryout layer:LayerBare", "1: 'Tryout' can't be opened: LayerBare must derive from SceneLayer<TModel>")]
    public void Mistakes_name_their_line(string layout, string? expected)
    {
        _ = new Stage();
        Managers.Stand();
        using var folder = new TempFolder();
        folder.Write("Tryout.ui", layout);
        // Line numbers count from 1. Problems in other files are left out; no problem gives null,
        // and more than one makes SingleOrDefault throw, so each layout may hold a single mistake.
        Assert.Equal(expected, UiReport.Of(folder.Path).Problems.Where(p => p.File.EndsWith("Tryout.ui", StringComparison.Ordinal)).Select(p => $"{p.Line}: {p.Text}").SingleOrDefault());
    }
}
