using Plinth.Networking;

namespace Plinth.Foundation;

/// <summary>The kept root manager. It ticks everything else once a frame, before all other frame hooks.</summary>
[Order(-1000)]
public sealed partial class Director : Singleton<Director>
{
    public static float DeltaTime => HoldTime ? 0 : Clock.Delta;
    public static float RealTime => HoldTime ? 0 : Clock.RealDelta;
    public static float FixedDeltaTime => 0.02f;
    public static float TimeScale { get => Clock.Scale; set => Clock.Scale = value; }

    /// <summary>Frame times read 0: for a second pass over the same stacks within one frame.</summary>
    public static bool HoldTime { get; set; }

    public static DateTime StartupTime => NotBuilt.Answer(Clock.Now);
    /// <summary>Follows the server's clock after a login, the machine's before.</summary>
    public static DateTime CurrentTime => NotBuilt.Answer(Clock.Now);
    public static double PastTime => NotBuilt.Answer(Clock.SinceStart);
    public static ulong FrameCount => NotBuilt.Answer((ulong)Clock.Frame);
    public static ulong FixedCount => NotBuilt.Answer(1ul);

    public static IAttachableLayer? AttachedLayer => NotBuilt.Answer<IAttachableLayer>();
    public static IReadOnlyList<SceneFrameBase> SceneFrames => NotBuilt.Answer<SceneFrameBase[]>([]);
    public static CommManager? CommManager => NotBuilt.Answer<CommManager>();

    public static bool CanSoftwareReset { get; set; } = true;
    public static bool BootUpFinished { get; set; }
    public static string PrevScene { get; set; } = "";
    public static string ThisScene { get; set; } = "";
    public static string NextScene { get; set; } = "";

    public static void SetStartupTime(DateTime time) => NotBuilt.Answer();
    public static void AttachLayer(IAttachableLayer layer) => NotBuilt.Answer();
    public static void DetachLayer() => NotBuilt.Answer();
    public static void EnterSceneFrame(SceneFrameBase frame) => NotBuilt.Answer();
    public static void LeaveSceneFrame(SceneFrameBase frame) => NotBuilt.Answer();
    public static void ClearSceneFrame() => NotBuilt.Answer();
    public static void LockObject(SceneObject o) => NotBuilt.Answer();
    public static void RemoveLockedObject(SceneObject o) => NotBuilt.Answer();
    public static void RemoveLockedObjects() => NotBuilt.Answer();
    public static void Reboot() => NotBuilt.Answer();
}

/// <summary>A layer that the director runs before the scene frames.</summary>
public interface IAttachableLayer
{
    void Tick();
    void Attach();
    void Detach();
    bool Closed { get; }
    /// <summary>While it is open, no scene frame ticks.</summary>
    bool IsModal { get; }
    bool IsModeless { get; }
}
