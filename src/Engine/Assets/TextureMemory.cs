using System.Collections.Concurrent;

namespace Sixfold.Engine;

/// <summary>Device memory of textures that are destroyed or that nobody holds any more. Finalisers only queue, the main thread frees.</summary>
internal static class TextureMemory
{
    private static readonly ConcurrentQueue<int> Left = new();
    private static int _count;

    /// <summary>Living textures.</summary>
    public static int Count => _count;

    public static void Add() => System.Threading.Interlocked.Increment(ref _count);

    public static void Leave(int id)
    {
        System.Threading.Interlocked.Decrement(ref _count);
        Left.Enqueue(id);
    }

    public static void Free(IGraphics graphics)
    {
        while (Left.TryDequeue(out var id)) graphics.Free(id);
    }
}
