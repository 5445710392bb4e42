namespace Plinth.Process;

public sealed partial class TransitionController
{
    private IEnumerator Change(IEnumerator? fadeOut, IEnumerator loadScene, IEnumerator? fadeIn)
    {
        if (fadeOut != null) yield return fadeOut;
        yield return loadScene;
        var seen = Director.PastTime;
        if (fadeIn != null) yield return fadeIn;
        _busy = false;
        while (Director.PastTime - seen < 1) yield return null;
        // The player is in the scene by now: a blocking collection would be a stutter.
        Assets.Sweep(background: true);
        Loop.Host.GiveBack();
    }

    private IEnumerator Load(string nextScene, Callback? cb, Parcel? parcel)
    {
        cb?.Invoke(TransitionTiming.BeforeLoad);
        var op = World.Load(nextScene);
        yield return null;
        (Director.PrevScene, Director.ThisScene) = (Director.ThisScene, nextScene);
        cb?.Invoke(TransitionTiming.AfterLoad);
        while (!op.Done) yield return null;
        if (op.Error != null)
        {
            Log.Warn($"{op.Error}: back to {SharedStateDelegates.BootUp}");
            Director.ThisScene = SharedStateDelegates.BootUp;
            parcel = null;
            yield return op = World.Load(SharedStateDelegates.BootUp);
            if (op.Error != null) Log.Error(op.Error);
        }

        _parcel = parcel;
        HandOver(World.Get(Director.ThisScene), parcel);
        Assets.Sweep();
        _held = true;
        yield return Wait.Until(this, $"{Director.ThisScene} to be ready to be seen", () => !_waiting, Patience);
        _held = false;
    }

    private static void HandOver(Scene scene, Parcel? parcel)
    {
        foreach (var root in scene.Roots.ToArray())
        {
            var recipient = root.Get<IParcelRecipient>();
            if (EngineObject.Alive(recipient)) recipient!.OnReceiveParcel(parcel);
        }
    }
}
