namespace Sixfold.Engine;

/// <summary>What came back from a server. Error is null unless no answer came.</summary>
public sealed record WebReply(int Code, IReadOnlyDictionary<string, string> Headers, byte[] Body, string? Error)
{
    public string Text => System.Text.Encoding.UTF8.GetString(Body);
}

/// <summary>Web requests through the host. Answers arrive at a frame's start.</summary>
public static class Web
{
    public static AsyncOp<WebReply> Get(string url, IReadOnlyDictionary<string, string>? headers = null, float seconds = 15) => throw new NotSupportedException();
    public static AsyncOp<WebReply> Post(string url, IReadOnlyDictionary<string, string> form, IReadOnlyDictionary<string, string>? headers = null, float seconds = 15) => throw new NotSupportedException();
}

public enum InstallerStatus { Stop, Busy, Complete, Error }
public enum InstallerError { None, Timeout, Memory, Local, Dns, Connection, Ssl, Http, Internal }

/// <summary>Copies a URL into a file. It moves on only in <see cref="Step"/>.</summary>
public sealed class Installer : IDisposable
{
    public InstallerStatus Status => InstallerStatus.Stop;
    public InstallerError Error => InstallerError.None;
    public int HttpCode => 0;
    public long Received => 0;
    public long ContentSize => -1;

    public void Copy(string url, string path) { }
    public void Stop() { }
    public void Dispose() { }

    /// <summary>Moves all installers on.</summary>
    public static void Step() { }
}
