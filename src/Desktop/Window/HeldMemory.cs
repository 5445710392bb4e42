using System.Runtime.InteropServices;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>Linux's C library keeps what the graphics driver has freed: after some changes of scene that is more than the game itself.</summary>
internal static partial class HeldMemory
{
    private const int MostArenas = -8;

    private static bool _isKnown = OperatingSystem.IsLinux();

    /// <summary>Otherwise each thread has a store of its own, and keeps in it what it has unpacked or drawn: half a gigabyte after an hour.</summary>
    public static void Share()
    {
        if (_isKnown) _ = Try(static () => Set(MostArenas, 2));
    }

    /// <summary>On a worker, since it takes longer than a frame.</summary>
    public static void GiveBack()
    {
        if (_isKnown) Background.Run("memory goes back", Trim);
    }

    private static bool Trim() => Try(static () => Trim(0));

    private static bool Try(Func<int> call)
    {
        try
        {
            return call() != 0;
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another C library, which keeps less.
            return _isKnown = false;
        }
    }

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint pad);

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int Set(int what, int value);
}
