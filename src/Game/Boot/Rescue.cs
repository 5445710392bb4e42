using Client.DataModel;
using Client.Scenes.Menus;

namespace Sixfold.Game.Boot;

/// <summary>A frame that fails again and again would leave a dead picture. So the player is told, and the game starts again at the title.</summary>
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
        // A player who can't even be told is led back without a word.
        var tells = _way == null;
        Calm();
        _way = new();
        _way.Push(CoToTitle(_way, tells));
    }

    /// <summary>The game has begun anew.</summary>
    public static void End() => (_failing, _way) = (0, null);

    private static IEnumerator CoToTitle(StateStack s, bool tells)
    {
        // These layers belong to what has failed, and nobody else would take them away.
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
