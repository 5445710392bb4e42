using Client.Scripts;
using Client.Scripts.IAP;
using Plinth.Devices;
using Plinth.Media.Middleware;
using Server.Common;

namespace Sixfold.Game.Boot;

/// <summary>The managers that outlive every scene. They exist before the first one, even if a scene is opened on its own.</summary>
public static class Managers
{
    private static readonly Type[] Kinds =
    [
        typeof(GameData), typeof(gv), typeof(Director), typeof(TouchDispatcher), typeof(ApiReceiver), typeof(SharedCoroutines), typeof(SharedStateDelegates),
        typeof(CueManager), typeof(SoundManager), typeof(MusicManager), typeof(VoiceManager), typeof(Purchaser), typeof(Notifications),
    ];

    /// <summary>The managers with a layout of the same name, from the lowest to the topmost.</summary>
    private static readonly Type[] Drawn = [typeof(TransitionController), typeof(SystemUI)];

    public static void Stand()
    {
        if (Director.Instance != null) return;
        // A calm click takes longer than a tap on glass.
        TouchDispatcher.SetConfig(new() { TapTime = 0.45f });
        var root = new SceneObject("Managers");
        foreach (var kind in Kinds) root.Add(kind);
        foreach (var kind in Drawn)
        {
            var layout = Layouts.Shipped(kind.Name);
            if (layout != null) World.Copy(layout);
            else root.Add(kind);
        }
    }
}
