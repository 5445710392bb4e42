/*
 * Exercises what the engine stores and fetches: preferences, background results, web answers and
 * installed files. Start hands the loop a headless host with a temporary data folder and an HTTP
 * handler whose answers the test chooses. Calling Start again within a test acts as a restart over
 * the same folder, so values read after it must have come from disk. Loop.Frame moves everything
 * on: it saves preferences and delivers results, so the place of each call matters to the
 * assertions around it. The loop, Prefs and Installer.Patience are static, which is why each test
 * begins with a fresh start and sets the patience it needs.
 */
namespace Sixfold.Engine.Tests;

public sealed class StorageTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("sixfold-").FullName;

    private string Preferences => Path.Combine(_folder, "preferences");

    /// <summary>
    /// xUnit creates a new instance for each test and each row of a theory, so every case gets its
    /// own folder and its own start.
    /// </summary>
    public StorageTests() => Start();
    public void Dispose() => Directory.Delete(_folder, true);

    /// <summary>
    /// Without an answer each request throws, which stands for a server that can't be reached.
    /// </summary>
    private void Start(Func<HttpRequestMessage, HttpResponseMessage>? answer = null) =>
        Loop.Start(new HeadlessHost { DataFolder = _folder, Http = new Server(answer ?? (_ => throw new HttpRequestException("nobody there"))) });

    private sealed class Server(Func<HttpRequestMessage, HttpResponseMessage> answer) : HttpMessageHandler
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
        {
            // Gives up the thread before answering, so the code under test meets a task that is
            // not already finished when it gets it.
            await Task.Yield();
            return answer(request);
        }
    }

    [Fact]
    public void Preferences_are_written_at_the_frames_end_and_come_back()
    {
        Prefs.Set("n", 3);
        Prefs.Set("f", 0.1f);
        // Letters outside ASCII, a line break and quotes must all survive the file's format.
        Prefs.Set("t", "日本\n\"x\"");
        Assert.Equal(3, Prefs.GetInt("n"));
        // Setting a value only changes memory; the file appears when the frame ends.
        Assert.Empty(Directory.GetFiles(_folder));
        Loop.Frame();
        var written = File.GetLastWriteTimeUtc(Preferences);
        Start();
        Assert.Equal((3, 0.1f, "日本\n\"x\""), (Prefs.GetInt("n"), Prefs.GetFloat("f"), Prefs.GetText("t")));
        // "t" exists but holds a text, so reading it as a number gives the default 7, just as a
        // missing key gives its default.
        Assert.Equal((7, "no"), (Prefs.GetInt("t", 7), Prefs.GetText("missing", "no")));
        // Storing the value that is already there is no change: the next frame must leave the file
        // and its time alone.
        Prefs.Set("n", 3);
        Loop.Frame();
        Assert.Equal(written, File.GetLastWriteTimeUtc(Preferences));
        // Both calls fall into one frame, so the file written at its end holds the new n and
        // nothing from before.
        Prefs.DeleteAll();
        Prefs.Set("n", 4);
        Loop.Frame();
        Start();
        Assert.True(Prefs.GetInt("n") == 4 && !Prefs.Has("f"));
    }

    /// <summary>
    /// The other file is dated one minute after or before our own. Only the newer one wins, giving
    /// 7, and the older leaves 3. "deck" is not among the names given to Follow, so it stays 3 in
    /// both cases although the other file says 7.
    /// </summary>
    [Theory]
    [InlineData(1, 7)]
    [InlineData(-1, 3)]
    public void Some_preferences_follow_those_of_another_folder_if_they_are_newer(int minutes, int volume)
    {
        Prefs.Set("volume", 3);
        Prefs.Set("deck", 3);
        Loop.Frame();
        var other = Directory.CreateDirectory(Path.Combine(_folder, "other")).FullName;
        File.WriteAllText(Path.Combine(other, "preferences"), "{\"Ints\":{\"volume\":7,\"deck\":7},\"Floats\":{},\"Texts\":{}}");
        // The time is set outright because both files are written within moments of each other.
        File.SetLastWriteTimeUtc(Path.Combine(other, "preferences"), File.GetLastWriteTimeUtc(Preferences).AddMinutes(minutes));
        Prefs.Follow(other, "volume");
        Assert.Equal((volume, 3), (Prefs.GetInt("volume"), Prefs.GetInt("deck")));
    }

    /// <summary>
    /// The rows are a file cut off in the middle, an empty one, valid JSON without any tables, a
    /// JSON null, and a file that is gone.
    /// </summary>
    [Theory]
    [InlineData("{\"Ints\"")]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("null")]
    [InlineData(null)]
    public void Damaged_preferences_are_read_from_their_copy(string? damage)
    {
        Prefs.Set("n", 3);
        Loop.Frame();
        // The second round shows that both were repaired.
        foreach (var damaged in new[] { Preferences, Preferences + ".copy", Preferences })
        {
            if (damage == null) File.Delete(damaged);
            else File.WriteAllText(damaged, damage);
            // The value has to come from whichever file is still whole. The frame below completes
            // the repair before the next round damages the other file: the third round can only
            // pass if the copy damaged in the second was written anew.
            Start();
            Assert.Equal(3, Prefs.GetInt("n"));
            Loop.Frame();
            // Damaged content is set aside under its own name; a deleted file leaves nothing to
            // set aside.
            if (damage != null) Assert.Equal(damage, File.ReadAllText(damaged + ".unreadable"));
        }
    }

    [Fact]
    public void A_failed_callback_doesnt_block_the_others()
    {
        var errors = new List<string>();
        void Hear(LogLevel level, string text) => errors.Add($"{level} {text}");
        // The event is static, so the handler is taken off again below; otherwise it would go on
        // hearing later tests.
        Log.Written += Hear;
        var op = Background.Run("sum", () => 3);
        // Three followers hang on one result: a listener that throws, a step that throws and a
        // sound step. The second must still end, carrying its error, and the third must give 3 + 1
        // = 4. Each of the two exceptions is logged once.
        op.Completed += _ => throw new InvalidOperationException("first");
        var next = op.Then<int>(_ => throw new InvalidOperationException("second"));
        var last = op.Then(sum => sum + 1);
        Loop.Frame();
        Log.Written -= Hear;
        Assert.Equal((true, "second", 4), (next.Done, next.Error, last.Result));
        Assert.Equal(2, errors.Count(e => e.StartsWith("Error")));
    }

    [Fact]
    public void Preferences_that_fail_to_save_are_saved_later()
    {
        // A folder that occupies the file's name makes saving fail.
        var place = Directory.CreateDirectory(Path.Combine(_folder, "preferences"));
        Prefs.Set("n", 3);
        Loop.Frame();
        // GetFiles doesn't list folders, so this shows that the failed attempt left no other file
        // behind.
        Assert.Empty(Directory.GetFiles(_folder));
        place.Delete();
        // The retry need not come in the very next frame, so enough frames pass for it. Nothing is
        // set again: the engine must remember by itself that a save is due.
        for (var i = 0; i < 330; i++) Loop.Frame();
        Start();
        Assert.Equal(3, Prefs.GetInt("n"));
    }

    [Fact]
    public void Answers_arrive_in_the_next_frame()
    {
        // The answer repeats the method, content type and body it was sent, so that one comparison
        // below checks the request as well.
        Start(r => new(System.Net.HttpStatusCode.NotFound)
        {
            Content = new StringContent($"{r.Method} {r.Content?.Headers.ContentType} {r.Content?.ReadAsStringAsync().Result}"),
            Headers = { { "X-Date", "now" } },
        });
        var op = Web.Post("http://here/x", new Dictionary<string, string> { ["param"] = "a b" }, new Dictionary<string, string> { ["Content-Type"] = "application/x-www-form-urlencoded" });
        Assert.False(op.Done);
        Loop.Frame();
        // A 404 is still an answer, with text, headers and no Error. The space in "a b" travels as
        // a plus sign, and the header is found whatever its case.
        Assert.Equal((404, "POST application/x-www-form-urlencoded param=a+b", "now", null), (op.Result!.Code, op.Result.Text, op.Result.Headers["x-date"], op.Result.Error));
        Start();
        // A handler that throws, a text that is no address and a scheme other than HTTP must all
        // end as a result with code 0 and an error text, not as an exception for the caller.
        foreach (var url in new[] { "http://here/", "no address", "ftp://here/" })
        {
            op = Web.Get(url);
            Loop.Frame();
            Assert.True(op.Result is { Code: 0, Error.Length: > 0 }, url);
        }
    }

    [Fact]
    public void An_answer_that_would_fill_the_memory_is_refused()
    {
        // The body is larger than what may be held in memory. The result must then be an error
        // with an empty body, not the part read so far.
        Start(_ => new() { Content = new ByteArrayContent(new byte[40_000_000]) });
        var op = Web.Get("http://here/");
        Loop.Frame();
        Assert.True(op.Result is { Code: 0, Error.Length: > 0, Body.Length: 0 });
    }

    /// <summary>Breaks off after some bytes, or waits for ever.</summary>
    private sealed class Broken(int length, bool hangs) : Stream
    {
        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken stop = default)
        {
            // Each read yields at most 10 bytes, so a length of 15 gives 10, 5 and then either 0,
            // the end of the stream, or a wait that only the token can break off. The buffer
            // itself is not filled, since the tests look at counts alone.
            if (_at == length && hangs) await Task.Delay(-1, stop);
            var n = Math.Min(length - _at, 10);
            _at += n;
            return n;
        }

        private int _at;
        public override bool CanRead => true;
        public override bool CanSeek => false;
        public override bool CanWrite => false;
        public override long Length => throw new NotSupportedException();
        public override long Position { get => _at; set => throw new NotSupportedException(); }
        public override void Flush() { }
        public override int Read(byte[] buffer, int offset, int count) => ReadAsync(buffer.AsMemory(offset, count)).AsTask().Result;
        public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();
        public override void SetLength(long value) => throw new NotSupportedException();
        public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
    }

    /// <summary>
    /// The end of the address picks the case. Addresses for which no case is named, such as
    /// "short", get a stream of 15 bytes.
    /// </summary>
    private static HttpResponseMessage Answer(string url)
    {
        if (url.EndsWith("missing")) return new(System.Net.HttpStatusCode.NotFound);
        if (url.EndsWith("nobody")) throw new HttpRequestException(HttpRequestError.NameResolutionError);
        var content = new StreamContent(new Broken(url.EndsWith("whole") || url.EndsWith("nowhere") ? 25 : 15, url.EndsWith("hangs")));
        // Promises 25 bytes whatever the stream holds; this is how a reader can tell that 15 are
        // too few.
        content.Headers.ContentLength = 25;
        return new() { Content = content };
    }

    /// <summary>
    /// "short" and "hangs" both deliver 15 of 25 bytes: one stream ends early and counts as a
    /// broken connection, the other falls silent until patience runs out. "nowhere" gets a good
    /// answer, but its target folder doesn't exist, so the error is local and nothing counts as
    /// received.
    /// </summary>
    [Theory]
    [InlineData("whole", InstallerStatus.Complete, InstallerError.None, 200, 25)]
    [InlineData("short", InstallerStatus.Error, InstallerError.Connection, 200, 15)]
    [InlineData("hangs", InstallerStatus.Error, InstallerError.Timeout, 200, 15)]
    [InlineData("missing", InstallerStatus.Error, InstallerError.Http, 404, 0)]
    [InlineData("nobody", InstallerStatus.Error, InstallerError.Dns, 0, 0)]
    [InlineData("nowhere", InstallerStatus.Error, InstallerError.Local, 200, 0)]
    public void Installers_copy_whole_files_or_say_why_not(string url, InstallerStatus status, InstallerError error, int code, long received)
    {
        Start(r => Answer(r.RequestUri!.AbsolutePath));
        Installer.Patience = 0.2f;
        var path = Path.Combine(_folder, url == "nowhere" ? "no/folder" : "file");
        // An earlier file of 3 bytes: a failed copy must leave it untouched, and only a complete
        // one may replace it with 25.
        File.WriteAllText(Path.Combine(_folder, "file"), "old");
        var installer = new Installer();
        installer.Copy("http://here/" + url, path);
        Loop.Frame();
        // A frame alone doesn't show the outcome; the status changes in Installer.Step.
        Assert.Equal(InstallerStatus.Busy, installer.Status);
        Installer.Step();
        Assert.Equal((status, error, code, received), (installer.Status, installer.Error, installer.HttpCode, installer.Received));
        Assert.Equal(status == InstallerStatus.Complete ? 25 : 3, new FileInfo(Path.Combine(_folder, "file")).Length);
        // No partly written file may remain beside the target.
        Assert.Single(Directory.GetFiles(_folder));
        installer.Stop();
        Assert.Equal(InstallerStatus.Stop, installer.Status);
    }

    [Fact]
    public void A_stopped_installer_lets_go_first()
    {
        Start(r => Answer(r.RequestUri!.AbsolutePath));
        // Long enough that running out of patience can't be what ends this copy.
        Installer.Patience = 60;
        var installer = new Installer();
        installer.Copy("http://here/hangs", Path.Combine(_folder, "file"));
        // While a copy is running, Stop is only a request: the status stays Busy until the copy
        // has let go, and a later step reports Stop. By then its unfinished file must be gone.
        installer.Stop();
        Assert.Equal(InstallerStatus.Busy, installer.Status);
        Loop.Frame();
        Installer.Step();
        Assert.Equal(InstallerStatus.Stop, installer.Status);
        Assert.Empty(Directory.GetFiles(_folder));
    }
}
