using System.Runtime.InteropServices;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>Linux's C library keeps what the graphics driver has freed: after some changes of scene that is more than the game itself.</summary>
internal static partial class HeldMemory
{
    private static bool _isKnown = OperatingSystem.IsLinux();

    /// <summary>On a worker, since it takes longer than a frame.</summary>
    public static void GiveBack()
    {
        if (_isKnown) Background.Run("memory goes back", Trim);
    }

    private static bool Trim()
    {
        try
        {
            return Trim(0) != 0;
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another C library, which keeps less.
            return _isKnown = false;
        }
    }

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint pad);
}
