using Server.Common;

namespace Sixfold.Game.Menus.Tests;

public sealed class BarTests
{
    private static readonly DateTime Noon = new(2026, 7, 1, 12, 0, 0);

    public BarTests()
    {
        World.Reset();
        new SceneObject("player").Add<gv>();
    }

    /// <summary>The displayed value, and how far the moment has moved from which the next point is counted.</summary>
    [Theory]
    [InlineData(9, 12, 14, 11, 10)]
    [InlineData(11, 12, 60, 12, 5)]
    [InlineData(9, 12, 4, 9, 0)]
    [InlineData(15, 12, 60, 15, 0)]
    [InlineData(9, 12, -30, 9, -30)]   // the clock was ahead: the next point still comes within minutes, as on the server
    [InlineData(0, 100, 10_000_000, 100, 500)]
    public void Stamina_comes_back_by_the_clock(int had, int most, int minutes, int has, int moved)
    {
        gv.Instance!.updateFg(1, had, most, Noon);
        Director.SetStartupTime(Noon.AddMinutes(minutes).AddSeconds(-Clock.SinceStart));
        Assert.Equal(has, StaminaHelper.GetStamina());
        Assert.Equal(Noon.AddMinutes(moved), gv.Instance.My!.LastRecoveredTime);
    }

    /// <summary>Whether a battery is shown, how full it is, and whether it has the charging mark.</summary>
    [Theory]
    [InlineData(BatteryStatus.Unknown, 0, false, 0, false)]
    [InlineData(BatteryStatus.Charging, 0.4f, true, 0.4f, true)]
    [InlineData(BatteryStatus.Discharging, 0.4f, true, 0.4f, false)]
    [InlineData(BatteryStatus.NotCharging, 0.8f, true, 0.8f, false)]
    [InlineData(BatteryStatus.Full, 0.97f, true, 1, true)]
    public void The_header_shows_time_and_power(BatteryStatus status, float level, bool isShown, float full, bool isFed)
    {
        gv.Instance!.updateFg(1, 5, 5, Noon);
        Director.SetStartupTime(Noon.AddMinutes(-175).AddSeconds(-Clock.SinceStart));
        var (header, before) = (new SceneObject("header").Add<UIMenuHeader>(), Device.Power);
        header.TimesOfDayNumber = new SceneObject("clock", header.Transform).Add<Label>();
        header.BatteryIcon = new SceneObject("mark", header.Transform).Add<Image>();
        header.BatteryGauge = new SceneObject("battery", header.Transform).Add<UIGauge>();
        header.BatteryGauge.GaugeRectTransform = new SceneObject("charge", header.BatteryGauge.Transform).Transform;
        Device.Power = () => (status, level);
        header.Initialize();
        header.Fsm.Tick();
        Device.Power = before;
        Assert.Equal(("09:05", isShown, isFed), (header.TimesOfDayNumber.Text, header.BatteryGauge.Object.Active, header.BatteryIcon.Object.Active));
        Assert.Equal(full, 1 - header.BatteryGauge.GaugeRectTransform.Pivot.X, 3);
    }

    [Theory]
    [InlineData("GemShop Menu", MenuHeaderButtonId.GemShop)]
    [InlineData("Nonsense", MenuHeaderButtonId.None)]
    [InlineData("Nonsense StaminaRecovery", MenuHeaderButtonId.StaminaRecovery)]
    public void The_first_tap_counts(string taps, MenuHeaderButtonId id)
    {
        var header = new SceneObject("header").Add<UIMenuHeader>();
        foreach (var tap in taps.Split(' ')) SceneObject.Call(header, "OnClickedButton", tap);
        Assert.Equal(id, header.ClickedId);
    }

    [Theory]
    [InlineData(MenuScenes.Story, 0)]
    [InlineData(MenuScenes.CardMenu, 2)]
    [InlineData(MenuScenes.MyRoom, 4)]
    [InlineData(MenuScenes.LoginBonus, 4)]
    public void A_scene_lights_its_tab(MenuScenes scene, int lit)
    {
        var footer = new SceneObject("footer").Add<UIMenuFooter>();
        SceneObject[] tabs = [.. Enumerable.Range(0, 5).Select(i => new SceneObject($"{i}", footer.Transform))];
        footer.ToggleImages = [.. tabs.Select(tab => { tab.Add<Image>(); return tab.Add<UGuiToggleImage>(); })];
        footer.Animators = [.. tabs.Select(tab => tab.Add<Animator>())];
        footer.Buttons = [.. tabs.Select(tab => tab.Add<Button>())];
        Assert.True(footer.SetSelectedButton(scene));
        Assert.Equal([lit], Enumerable.Range(0, 5).Where(i => footer.ToggleImages[i].Enabled));
    }

    [Fact]
    public void A_switched_image_gets_its_own_colour_back()
    {
        var lamp = new SceneObject("lamp");
        var (image, toggle) = (lamp.Add<Image>(), lamp.Add<UGuiToggleImage>());
        (image.Color, toggle.DisabledColor) = (new(1, 0.8f, 0.2f, 1), new(1, 1, 1, 0.2f));
        toggle.SetToggle(false);
        Assert.Equal(toggle.DisabledColor, image.Color);
        toggle.SetToggle(true);
        Assert.Equal(new(1, 0.8f, 0.2f, 1), image.Color);
    }
}
