namespace Sixfold.Game.Menus.Tests;

public sealed class SmallControlTests : IDisposable
{
    public SmallControlTests()
    {
        Loop.Start(new HeadlessHost());
        Layouts.FromSources = true;
    }

    public void Dispose() => Layouts.FromSources = false;

    [Theory]
    [InlineData(0.25f, 0.75f)]
    [InlineData(1.5f, 0)]
    [InlineData(-0.2f, 1)]
    public void A_gauge_moves_its_fill_by_the_pivot(float value, float pivot)
    {
        var gauge = Open("Gauge use part=gauge 250x22").Get<UIGauge>()!;
        gauge.SetValue(value);
        var fill = gauge.GaugeRectTransform!;
        Assert.Equal((pivot, 250, 0), (fill.Pivot.X, fill.Size.X, fill.AnchoredPosition.X));
    }

    [Theory]
    [InlineData(0, false, "0")]
    [InlineData(7, true, "7")]
    [InlineData(99, true, "99")]
    [InlineData(100, true, "99+")]
    public void A_badge_counts_to_99(int count, bool shows, string text)
    {
        var badge = Open("New use part=menuBadge").Get<Badge>()!;
        badge.SetNumber(count);
        Assert.Equal(shows, badge.Object.Active);
        if (shows) Assert.Equal(text, badge.Label!.Text);
    }

    private static SceneObject Open(string text)
    {
        using var folder = new TempFolder();
        World.Load(folder.Write("Small.ui", text));
        Loop.Frame();
        return World.Active.Roots[0];
    }
}
