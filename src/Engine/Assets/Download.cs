using System.Threading;

namespace Sixfold.Engine;

/// <summary>One download, written by a worker and watched by the main thread. The file gets its real name once it is complete.</summary>
internal sealed class Download
{
    private readonly CancellationTokenSource _cancel = new();
    private readonly TimeSpan _patience = TimeSpan.FromSeconds(Installer.Patience);
    private readonly double _notBefore = Clock.SinceStart + Math.Min(Web.Delay.Value, Installer.Patience);
    private readonly bool _isLost = Web.Delay.Value >= Installer.Patience;
    private long _received, _size = -1;
    private volatile int _code;
    private volatile bool _ended;

    public Download(string url, string path)
    {
        var client = new HttpClient(Trouble.Network, false) { Timeout = Timeout.InfiniteTimeSpan };
        Background.Run("download " + url, async () =>
        {
            try
            {
                return Error = await Fetch(client, url, path);
            }
            finally
            {
                _ended = true;
            }
        });
    }

    /// <summary>A cancelled download ends at once, however slow the network is.</summary>
    public bool Ended => _ended && (_cancel.IsCancellationRequested || Clock.SinceStart >= _notBefore);
    public InstallerError Error { get => _isLost ? InstallerError.Timeout : field; private set; } = InstallerError.Internal;
    public int HttpCode => _code;
    public long Received => Interlocked.Read(ref _received);
    public long ContentSize => Interlocked.Read(ref _size);

    public void Cancel() => _cancel.Cancel();

    private async Task<InstallerError> Fetch(HttpClient client, string url, string path)
    {
        var temp = path + ".tmp";
        var local = false;
        try
        {
            _cancel.CancelAfter(_patience);
            using var reply = await client.GetAsync(url, HttpCompletionOption.ResponseHeadersRead, _cancel.Token);
            _code = (int)reply.StatusCode;
            if (!reply.IsSuccessStatusCode) return InstallerError.Http;
            Interlocked.Exchange(ref _size, reply.Content.Headers.ContentLength ?? -1);
            using var from = await reply.Content.ReadAsStreamAsync(_cancel.Token);
            local = true;
            using (var to = File.Create(temp))
            {
                var buffer = new byte[1 << 16];
                while (true)
                {
                    local = false;
                    _cancel.CancelAfter(_patience);
                    var n = await from.ReadAsync(buffer, _cancel.Token);
                    if (n == 0) break;
                    local = true;
                    Trouble.CheckDisk(path);
                    to.Write(buffer, 0, n);
                    Interlocked.Add(ref _received, n);
                }
            }

            if (ContentSize >= 0 && Received != ContentSize) return InstallerError.Connection;
            local = true;
            File.Move(temp, path, true);
            return InstallerError.None;
        }
        catch (Exception e)
        {
            return local ? InstallerError.Local : KindOf(e);
        }
        finally
        {
            if (File.Exists(temp)) File.Delete(temp);
        }
    }

    private static InstallerError KindOf(Exception e) => e switch
    {
        OperationCanceledException => InstallerError.Timeout,
        HttpRequestException { HttpRequestError: HttpRequestError.NameResolutionError } => InstallerError.Dns,
        HttpRequestException { HttpRequestError: HttpRequestError.SecureConnectionError } => InstallerError.Ssl,
        HttpRequestException or IOException => InstallerError.Connection,
        _ => InstallerError.Internal,
    };
}
