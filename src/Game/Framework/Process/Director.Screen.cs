namespace Plinth.Foundation;

/// <summary>0 = none.</summary>
public enum NetworkReachability
{
    NotReachable,
    MobileData,
    LocalNetwork,
}

/// <summary>The design area on the machine's screen. The engine's screen always has the design's size, so nothing here changes anything at run time.</summary>
public sealed partial class Director
{
    public static Vector3 TargetScreenSize => new(Screen.Width, Screen.Height, 0);
    public static int TargetScreenWidth => Screen.Width;
    public static int TargetScreenHeight => Screen.Height;
    public static Vector3 NativeScreenSize => new(Screen.Width, Screen.Height, 0);
    public static int NativeScreenWidth => Screen.Width;
    public static int NativeScreenHeight => Screen.Height;
    public static Vector3 ScreenSize => NativeScreenSize;
    public static int ScreenWidth => NativeScreenWidth;
    public static int ScreenHeight => NativeScreenHeight;
    public static NetworkReachability InternetReachability => Device.Online ? NetworkReachability.LocalNetwork : NetworkReachability.NotReachable;

    private static ScreenFit Fit => new(TargetScreenWidth, TargetScreenHeight, NativeScreenWidth, NativeScreenHeight);

    public static Rect GetTargetViewport() => Fit.Viewport;
    public static Vector3 NormalizePosition(Vector3 position) => Fit.Normalize(position);
    public static Vector3 NativeToTargetScreenPosition(Vector3 position, bool shouldClamp = false) => Fit.ToTarget(position, shouldClamp);
    public static Vector3 TargetToNativeScreenPosition(Vector3 position) => Fit.ToNative(position);
}
