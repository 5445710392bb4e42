namespace Sixfold.Engine;

public enum InstallerStatus { Stop, Busy, Complete, Error }
public enum InstallerError { None, Timeout, Memory, Local, Dns, Connection, Ssl, Http, Internal }

/// <summary>Copies a URL into a file. What it reports only moves on in <see cref="Step"/>.</summary>
public sealed class Installer : IDisposable
{
    private static readonly List<Installer> Working = [];

    private Download? _download;
    private bool _stopping;

    static Installer() => World.Resetting += () =>
    {
        foreach (var i in Working)
        {
            i._download!.Cancel();
            i._download = null;
            i.Reset(InstallerStatus.Stop);
        }

        Working.Clear();
    };

    /// <summary>Seconds without a byte after which a download fails.</summary>
    public static float Patience { get; set; } = 60;

    public InstallerStatus Status { get; private set; }
    public InstallerError Error { get; private set; }
    /// <summary>0 until a server has answered.</summary>
    public int HttpCode { get; private set; }
    public long Received { get; private set; }
    /// <summary>-1 while unknown.</summary>
    public long ContentSize { get; private set; } = -1;

    public void Copy(string url, string path)
    {
        if (_download != null) throw new InvalidOperationException("An installer copies one file at a time");
        Reset(InstallerStatus.Busy);
        _download = new(url, path);
        Working.Add(this);
    }

    /// <summary>A running copy reports the stop in a later step, once it has let go of its file.</summary>
    public void Stop()
    {
        if (_download == null) Reset(InstallerStatus.Stop);
        else _download.Cancel();
        _stopping = _download != null;
    }

    public void Dispose() => Stop();

    /// <summary>Moves all installers on a step.</summary>
    public static void Step()
    {
        foreach (var i in Working.ToArray()) i.Advance(i._download!);
    }

    private void Advance(Download d)
    {
        var ended = d.Ended;
        (HttpCode, Received, ContentSize) = (d.HttpCode, d.Received, d.ContentSize);
        if (!ended) return;
        _download = null;
        Working.Remove(this);
        if (_stopping) Reset(InstallerStatus.Stop);
        else (Status, Error) = (d.Error == InstallerError.None ? InstallerStatus.Complete : InstallerStatus.Error, d.Error);
    }

    private void Reset(InstallerStatus status)
    {
        (Status, Error, HttpCode, Received, ContentSize, _stopping) = (status, InstallerError.None, 0, 0, -1, false);
    }
}
