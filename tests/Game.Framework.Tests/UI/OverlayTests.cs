using Plinth.UI;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Framework.Tests;

public class OverlayTests
{
    private readonly Stage _stage = new();

    public OverlayTests()
    {
        Managers.Stand();
        _stage.Frames(2);
    }

    [Fact]
    public void The_mask_stays_until_its_last_holder_lets_go()
    {
        var mask = SystemUI.Mask!;
        Assert.Equal([2, 3, 2], new[] { mask.SetEnabled(true), mask.SetEnabled(true), mask.SetEnabled(false) });
        _stage.Frames(10);
        Assert.Equal((true, 0.375f), (SystemUI.MaskEnabled, mask.Color.A));
        Assert.Equal([1, 1], new[] { mask.SetEnabled(false), mask.SetEnabled(false) });
        _stage.Frames();
        Assert.InRange(mask.Color.A, 0.2f, 0.3f);
        _stage.Frames(3);
        Assert.False(SystemUI.MaskEnabled);
    }

    /// <summary>A page that was still loading used to hold both: the title could never be touched again.</summary>
    [Fact]
    public void A_reset_releases_what_a_removed_screen_held()
    {
        SystemUI.SetMaskEnabled(true);
        SystemUI.SetConnectingEnabled(true);
        Director.Reboot();
        _stage.Frames(10);
        Assert.Equal((false, true), (SystemUI.MaskEnabled, SystemUI.HasProcessingIndicatorHidden));
    }

    /// <summary>At 30 ticks a second: the tick at which it was switched off, when it was visible, and how far it got.</summary>
    [Theory]
    [InlineData(6, 0, 0.4f)]
    [InlineData(36, 1, 3)]
    public void The_waiting_sign_spares_short_waits_and_shows_long_ones_to_the_end(int off, float alpha, float most)
    {
        var sign = SystemUI.Processing!;
        var (seen, top) = (0f, 0f);
        SystemUI.SetConnectingEnabled(true);
        for (var i = 1; i <= 100; i++)
        {
            if (i == 30) Assert.False(SystemUI.HasProcessingIndicatorShown);
            if (i == 32 && off > 32) Assert.True(SystemUI.HasProcessingIndicatorShown);
            if (i == off + 1) SystemUI.SetConnectingEnabled(false);
            _stage.Frames();
            (seen, top) = (MathF.Max(seen, sign.CanvasGroup!.Alpha), MathF.Max(top, sign.T));
        }

        Assert.Equal((alpha, most), (seen, top), (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.01f);
        Assert.Equal((true, false), (SystemUI.HasProcessingIndicatorHidden, sign.Body!.Active));
    }

    [Theory]
    [InlineData(1080, 1920, "T B", 2, false)]
    [InlineData(1440, 3040, "T B", 109, true)]
    [InlineData(1536, 2048, "L R", 107, true)]
    [InlineData(640, 1136, "T B L R", 1, true)]
    public void Bars_fill_the_screen_around_the_design(int width, int height, string shown, float thickness, bool art)
    {
        var box = SystemUI.LetterBox!;
        Assert.True(box.Apply(Director.TargetScreenSize, new(width, height, 0)));
        var bars = Enum.GetValues<LetterBox.Id>().Zip(new[] { box.RectT!, box.RectB!, box.RectL!, box.RectR! }).Where(b => b.Second.Object.Active).ToArray();
        Assert.Equal(shown, string.Join(' ', bars.Select(b => b.First)));
        Assert.All(bars, b => Assert.Equal(thickness, MathF.Min(b.Second.Size.X, b.Second.Size.Y)));
        Assert.All(bars, b => Assert.Equal(art ? Color.White : Color.Black, b.Second.Object.Get<Image>()!.Color));
    }

    /// <summary>Heights are measured from the bottom of the screen.</summary>
    [Theory]
    [InlineData(0, 124)]
    [InlineData(100, 278)]
    public void A_passing_note_is_low_but_hides_no_button(float height, float expected)
    {
        var button = new SceneObject("button", new SceneObject("canvas").Add<Canvas>().Transform);
        button.Add<Image>().Touchable = true;
        button.Add<Button>();
        (button.Transform.AnchorMin, button.Transform.AnchorMax, button.Transform.Pivot) = (new(0.5f, 0), new(0.5f, 0), new(0.5f, 0));
        (button.Transform.AnchoredPosition, button.Transform.SizeDelta) = (new(0, 162, 0), new(592, height));
        Assert.True(SystemUI.Note(new() { Caption = "Saved", BackId = -1, CloseId = -1 }, null));
        _stage.Frames(30);
        Assert.Equal(expected, World.Find<PassingNote>()!.Transform.AnchoredPosition.Y);
    }

    [Fact]
    public void A_loading_card_that_has_not_arrived_comes_and_goes()
    {
        SystemUI.ShowLoadingWithUnitId(5);
        SystemUI.ShowLoadingWithUnitId(6);
        _stage.Frames(10);
        var card = SystemUI.LoadingCanvas!;
        Assert.Equal((1, true, false), (card.Alpha, card.Visible, card.Loading));
        SystemUI.HideLoading();
        _stage.Frames(10);
        Assert.Equal((0, false), (card.Alpha, card.Body!.Active));
    }
}
