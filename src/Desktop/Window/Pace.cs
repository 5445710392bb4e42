using Sixfold.Engine;
using static SDL.SDL3;

namespace Sixfold.Desktop;

/// <summary>When a window takes its steps: as many a second as the scene wants, even if the machine can't draw as many pictures.</summary>
internal sealed class Pace
{
    private double _due, _caughtUpAt;

    private static bool IsCovered => Plinth.Process.TransitionController.ITransition?.GetRatio() >= 1 || Plinth.Process.SystemUI.LoadingCanvas?.Alpha >= 1;

    /// <summary>
    /// Behind the full cover or a loading card, screens take some twenty steps before they can be seen, and some more after a dialog before they react again.
    /// These don't each wait for a picture: on a slow machine, taps would be lost for a second. A finger that is down is followed picture by picture.
    /// </summary>
    /// <param name="catchesUp">Whether to take the steps for which the last picture has left no time.</param>
    public void Hurry(bool catchesUp)
    {
        var now = Loop.Host.SinceStart;
        var (until, missed) = (now + 1.0 / Clock.TargetFps, catchesUp ? (now - _caughtUpAt) * Clock.TargetFps - 1.5 : 0);
        while ((IsCovered || missed-- > 0 && Input.Touches.Count == 0) && Loop.Host.SinceStart < until)
        {
            Loop.Frame();
            SDL_DelayPrecise(200_000);
        }

        _caughtUpAt = Loop.Host.SinceStart;
    }

    /// <summary>As many frames a second as the scene wants; a late one isn't made up for.</summary>
    public void Wait()
    {
        var now = Loop.Host.SinceStart;
        _due = Math.Max(_due + 1.0 / Clock.TargetFps, now - 0.002);
        if (_due > now) SDL_DelayPrecise((ulong)((_due - now) * 1e9));
    }
}
