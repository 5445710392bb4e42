using SDL;
using Sixfold.Engine;

namespace Sixfold.Desktop.Tests;

public sealed class WindowPowerTests
{
    [Theory]
    [InlineData(SDL_PowerState.SDL_POWERSTATE_NO_BATTERY, -1, BatteryStatus.Unknown, 0)]
    [InlineData(SDL_PowerState.SDL_POWERSTATE_ERROR, -1, BatteryStatus.Unknown, 0)]
    [InlineData(SDL_PowerState.SDL_POWERSTATE_ON_BATTERY, 40, BatteryStatus.Discharging, 0.4f)]
    [InlineData(SDL_PowerState.SDL_POWERSTATE_ON_BATTERY, -1, BatteryStatus.Unknown, 0)]   // better none than an empty one
    [InlineData(SDL_PowerState.SDL_POWERSTATE_CHARGING, 40, BatteryStatus.Charging, 0.4f)]
    [InlineData(SDL_PowerState.SDL_POWERSTATE_CHARGED, 99, BatteryStatus.Full, 1)]
    [InlineData(SDL_PowerState.SDL_POWERSTATE_CHARGED, 80, BatteryStatus.NotCharging, 0.8f)]
    public void A_battery_shows_what_the_system_reports(SDL_PowerState state, int percent, BatteryStatus status, float level) =>
        Assert.Equal((status, level), WindowPower.Read(state, percent));
}
