using Client.Scenes.Menus;

namespace Sixfold.Game.Boot;

/// <summary>If frame after frame fails, the picture would be frozen. So the player gets a message, and the game restarts at the title.</summary>
public static class Rescue
{
    private const float Patience = 1;

    private static float _failing;
    private static StateStack? _way;

    static Rescue() => World.Resetting += End;

    /// <summary>The way back to the title has begun: no scene ticks any more.</summary>
    public static bool IsUnderWay => _way != null;

    public static void Tick() => _way?.Tick();

    /// <summary>A frame went well.</summary>
    public static void Calm() => _failing = 0;

    public static void Fail()
    {
        Clicks.Forget();
        _failing += Clock.RealDelta;
        if (_failing < Patience) return;
        // If even the message fails, the way back begins without one.
        var tells = _way == null;
        Calm();
        _way = new();
        _way.Push(CoToTitle(_way, tells));
    }

    /// <summary>The game has restarted.</summary>
    public static void End() => (_failing, _way) = (0, null);

    private static IEnumerator CoToTitle(StateStack s, bool tells)
    {
        // These layers belong to whatever has failed, and nothing else would remove them.
        Director.DetachLayer();
        TransitionController.Reset();
        SystemUI.ResetMask();
        SystemUI.SetProcessingIndicatorEnabled(false);
        if (tells) SystemUI.Ask(s, "GAME_STUCK");
        yield return null;
        Director.CanSoftwareReset = true;
        MenuStateDelegates.PushStateSoftwareResetByRebootError(s, ResetReason.Fatal);
        yield return null;
    }
}
