using SDL;
using Sixfold.Engine;
using static SDL.SDL3;

namespace Sixfold.Desktop;

/// <summary>How full the machine's battery is. Some systems are slow to answer: they are asked now and then, and only while somebody looks.</summary>
internal static unsafe class WindowPower
{
    private const double Seconds = 10;
    private const int AsGoodAsFull = 95;
    private static (BatteryStatus, float) _last;
    private static double _due;

    public static (BatteryStatus Status, float Level) Ask()
    {
        if (Clock.SinceStart < _due) return _last;
        _due = Clock.SinceStart + Seconds;
        int seconds, percent;
        var state = SDL_GetPowerInfo(&seconds, &percent);
        return _last = Read(state, percent);
    }

    /// <param name="state">What the system says.</param>
    /// <param name="percent">-1: it doesn't know.</param>
    internal static (BatteryStatus Status, float Level) Read(SDL_PowerState state, int percent) => state switch
    {
        SDL_PowerState.SDL_POWERSTATE_CHARGED when percent is < 0 or >= AsGoodAsFull => (BatteryStatus.Full, 1),
        _ when percent < 0 => (BatteryStatus.Unknown, 0),
        SDL_PowerState.SDL_POWERSTATE_ON_BATTERY => (BatteryStatus.Discharging, percent / 100f),
        SDL_PowerState.SDL_POWERSTATE_CHARGING => (BatteryStatus.Charging, percent / 100f),
        // Some batteries are spared: plugged in, they stay at four fifths.
        SDL_PowerState.SDL_POWERSTATE_CHARGED => (BatteryStatus.NotCharging, percent / 100f),
        _ => (BatteryStatus.Unknown, 0),
    };
}
