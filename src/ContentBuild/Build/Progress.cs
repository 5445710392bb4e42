namespace Sixfold.ContentBuild;

/// <summary>Tells whoever waits at a terminal how far it is. A few changed files need none.</summary>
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
