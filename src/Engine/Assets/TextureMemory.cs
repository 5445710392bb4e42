using System.Collections.Concurrent;
using System.Threading;

namespace Sixfold.Engine;

/// <summary>
/// Frees what textures take: device memory of those that are destroyed or no longer held by anything (finalisers only queue them, the main
/// thread frees), and pixels that were unpacked early for a picture that then isn't drawn for a long time.
/// </summary>
internal static class TextureMemory
{
    /// <summary>How much may wait to be drawn for the first time; unpacking a picture only then costs a frame.</summary>
    private const long MostWaiting = 100_000_000;

    private static readonly ConcurrentQueue<int> Left = new();
    private static readonly ConcurrentQueue<WeakReference<Texture>> Waiting = new();
    /// <summary>
    /// Seconds after the last picture was unpacked until the memory for that is given back.
    /// Otherwise each thread's part of the C library would keep room for the largest one.
    /// </summary>
    private const float Calm = 1.5f;

    private static int _count;
    private static volatile bool _unpacked;
    private static float _calm = float.MaxValue;
    private static long _bytes;

    /// <summary>Living textures.</summary>
    public static int Count => _count;
    /// <summary>The textures' pixels in the program's own memory.</summary>
    public static long Bytes => _bytes;

    public static void Add() => Interlocked.Increment(ref _count);
    public static void Hold(long bytes) => Interlocked.Add(ref _bytes, bytes);

    public static void Wait(Texture texture)
    {
        Waiting.Enqueue(new(texture));
        _unpacked = true;
    }

    public static void Leave(int id)
    {
        Interlocked.Decrement(ref _count);
        Left.Enqueue(id);
    }

    public static void Free()
    {
        // At the program's start there may be no device yet: with nothing to free, this doesn't wait for it.
        while (Left.TryDequeue(out var id)) Loop.Host.Graphics.Free(id);
        GiveBack();
        while (Waiting.TryPeek(out var first))
        {
            var waits = first.TryGetTarget(out var texture) && texture.Unpacked;
            if (waits && _bytes < MostWaiting) break;
            if (waits) texture!.LetGo();
            Waiting.TryDequeue(out _);
        }
    }

    private static void GiveBack()
    {
        if (_unpacked) (_unpacked, _calm) = (false, 0);
        else if (_calm <= Calm && (_calm += Clock.RealDelta) > Calm) Loop.Host.GiveBack();
    }
}
