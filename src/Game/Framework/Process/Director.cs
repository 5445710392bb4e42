using Plinth.AssetBundles;
using Plinth.Devices;
using Plinth.Media.Middleware;
using Plinth.Networking;
using Sixfold.Game.Boot;

namespace Plinth.Foundation;

/// <summary>The kept root manager. It ticks everything else once a frame, before all other frame hooks.</summary>
[ScriptOrder(-1000)]
public sealed partial class Director : Singleton<Director>
{
    private static readonly List<SceneFrameBase> Frames = [];
    private static readonly List<SceneObject> Locked = [];
    private static IAttachableLayer? _attached;

    static Director()
    {
        World.Resetting += Forget;
        Wait.GaveUp += _ => Log.Info(Whereabouts.Text);
        ScriptPlayer.Whereabouts = () => Whereabouts.Text;
    }

    public static IAttachableLayer? AttachedLayer => EngineObject.Alive(_attached) ? _attached : null;
    /// <summary>The frames of scenes, in the order in which they entered.</summary>
    public static IReadOnlyList<SceneFrameBase> SceneFrames => Frames;
    public static CommManager? CommManager { get; private set; }

    public static bool CanSoftwareReset { get; set; } = true;
    /// <summary>The boot scene has run since the last reboot.</summary>
    public static bool BootUpFinished { get; set; }
    public static string PrevScene { get; set; } = "";
    public static string ThisScene { get; set; } = "";
    public static string NextScene { get; set; } = "";

    protected override void OnCreate()
    {
        if (!Persist()) return;
        Chance.Seed((uint)Clock.Now.Ticks);
        if (AssetBundleManager.Instance == null) Object.Add<AssetBundleManager>();
        AssetBundleManager.SetSourceAssetBundleUri(AssetBundleServerRoot);
        CommManager = Object.Add<CommManager>();
    }

    protected override void OnFrame()
    {
        FixedCount += (ulong)Clock.FixedSteps;
        Rescue.Tick();
        try
        {
            TickAll();
            Rescue.Calm();
        }
        catch
        {
            Log.Info(Whereabouts.Text);
            Rescue.Fail();
            throw;
        }
    }

    private static void TickAll()
    {
        AssetBundleManager.Tick();
        TouchDispatcher.Tick(DeltaTime);
        AskTime();
        ApiReceiver.Tick();
        if (AttachedLayer is { } layer)
        {
            layer.Tick();
            if (layer.Closed) DetachLayer();
            else if (layer.IsModal) return;
        }

        if (ApiReceiver.ProcessBlocking || Rescue.IsUnderWay) return;
        for (var i = 0; i < Frames.Count; i++) Frames[i].Tick();
    }

    /// <summary>The first one attached stays.</summary>
    public static void AttachLayer(IAttachableLayer layer) => _attached = AttachedLayer ?? layer;

    public static void DetachLayer()
    {
        AttachedLayer?.Detach();
        _attached = null;
    }

    public static void EnterSceneFrame(SceneFrameBase frame)
    {
        if (Frames.Contains(frame)) return;
        Frames.Add(frame);
        frame.OnEnter();
    }

    public static void LeaveSceneFrame(SceneFrameBase frame)
    {
        if (!Frames.Contains(frame)) return;
        frame.OnLeave();
        Frames.Remove(frame);
    }

    public static void ClearSceneFrame()
    {
        foreach (var frame in Frames.ToArray()) frame.OnLeave();
        Frames.Clear();
    }

    /// <summary>Keeps an object across scene changes until the next reboot.</summary>
    public static void LockObject(SceneObject o)
    {
        World.Keep(o);
        Locked.Add(o);
    }

    public static void RemoveLockedObject(SceneObject o)
    {
        if (Locked.Remove(o)) World.Destroy(o);
    }

    public static void RemoveLockedObjects()
    {
        foreach (var o in Locked) World.Destroy(o);
        Locked.Clear();
    }

    /// <summary>Puts the framework back as it was after its creation. Scene frames, the environment and the clocks stay.</summary>
    public static void Reboot()
    {
        CanSoftwareReset = true;
        BootUpFinished = false;
        Rescue.End();
        FrameCount = FixedCount = 1;
        _assetBundleServerRoot = _htmlServerRoot = "";
        AssetBundleManager.Reset();
        MusicManager.Abort();
        SoundManager.Abort();
        VoiceManager.Abort();
        CueManager.ReleaseAll();
        ApiReceiver.Reset();
        // An opponent who still waits in a room must see that nobody is left there.
        CommManager?.Abort();
        DetachLayer();
        RemoveLockedObjects();
        // What held these is gone with its scene: nothing else would remove them.
        SystemUI.ResetMask();
        SystemUI.SetProcessingIndicatorEnabled(false);
    }

    private static void Forget()
    {
        Frames.Clear();
        Locked.Clear();
        (_attached, CommManager) = (null, null);
        (CanSoftwareReset, BootUpFinished, HoldTime) = (true, false, false);
        (PrevScene, ThisScene, NextScene) = ("", "", "");
        (PastTime, FrameCount, FixedCount, _startupTime) = (0, 1, 1, null);
        (_settingsTable, _environmentIndex, _assetBundleServerRoot, _htmlServerRoot) = (null, 0, "", "");
    }
}

/// <summary>A layer that the director runs before the scene frames.</summary>
public interface IAttachableLayer
{
    void Tick();
    void Attach();
    void Detach();
    bool Closed { get; }
    /// <summary>While the layer is open, no scene frame ticks.</summary>
    bool IsModal { get; }
    bool IsModeless { get; }
}
