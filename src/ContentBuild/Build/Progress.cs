namespace Sixfold.ContentBuild;

/// <summary>Shows people at a terminal how far the build is. With only a few changed files it stays silent.</summary>
public sealed class Progress(int all) : IDisposable
{
    private const int Many = 100;
    private readonly bool _isSeen = all >= Many && !Console.IsErrorRedirected;
    private readonly Lock _lock = new();
    private int _done;

    public void Step()
    {
        if (!_isSeen) return;
        lock (_lock) Console.Error.Write($"\r{++_done * 100 / all} % ");
    }

    public void Dispose()
    {
        if (_isSeen) Console.Error.Write("\r      \r");
    }
}
