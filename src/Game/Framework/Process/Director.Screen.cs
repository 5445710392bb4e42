namespace Plinth.Foundation;

/// <summary>0 = none.</summary>
public enum NetworkReachability
{
    NotReachable,
    MobileData,
    LocalNetwork,
}

/// <summary>Sizes and positions of the design area on the machine's screen. Here both are equal.</summary>
public sealed partial class Director
{
    public static Vector3 TargetScreenSize => new(Screen.Width, Screen.Height, 0);
    public static int TargetScreenWidth => Screen.Width;
    public static int TargetScreenHeight => Screen.Height;
    public static Vector3 NativeScreenSize => new(Screen.Width, Screen.Height, 0);
    public static int NativeScreenWidth => (int)NativeScreenSize.X;
    public static int NativeScreenHeight => (int)NativeScreenSize.Y;
    public static Vector3 ScreenSize => NativeScreenSize;
    public static int ScreenWidth => NativeScreenWidth;
    public static int ScreenHeight => NativeScreenHeight;
    public static NetworkReachability InternetReachability => Device.Online ? NetworkReachability.LocalNetwork : NetworkReachability.NotReachable;

    public static bool ApplyScreenSize() => NotBuilt.Answer(false);
    public static Rect GetTargetViewport() => NotBuilt.Answer(new Rect(0, 0, 1, 1));
    public static Vector3 NormalizePosition(Vector3 position) => NotBuilt.Answer(position);
    public static Vector3 NativeToTargetScreenPosition(Vector3 position, bool shouldClamp = false) => NotBuilt.Answer(position);
    public static Vector3 TargetToNativeScreenPosition(Vector3 position) => NotBuilt.Answer(position);
}
