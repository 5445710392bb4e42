using System.Net;
using System.Net.Http.Headers;
using System.Net.Sockets;
using System.Net.WebSockets;
using Plinth.Process;
using Sixfold.Desktop;
using Sixfold.Engine;
using Sixfold.Game.Boot;
using Sixfold.Shared.Rooms;

namespace Sixfold.LocalServer.Tests;

public sealed class HostTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("sixfold-host-").FullName;

    public void Dispose()
    {
        for (var tries = 0; Directory.Exists(_folder); tries++)
        {
            ServerProcess.End(_folder);
            try { Directory.Delete(_folder, true); }
            catch (IOException) when (tries < 20) { }
        }
    }

    [Fact]
    public async Task Windows_opened_together_share_a_server_and_start_it_again_when_it_is_gone()
    {
        HttpClient[] windows = [.. Enumerable.Range(0, 3).Select(_ => new HttpClient(new BesideGame(_folder, null)))];
        var domains = await Task.WhenAll(windows.Select(Domain));
        Assert.Single(domains.Distinct());
        Assert.StartsWith("http://127.0.0.1:", domains[0]);
        Assert.EndsWith("/api", domains[0]);

        ServerProcess.End(_folder);
        Assert.StartsWith("http://127.0.0.1:", await Domain(windows[0]));
    }

    /// <summary>Otherwise two open windows would end each other's server with every call.</summary>
    [Fact]
    public async Task Only_a_window_that_opens_ends_the_server_of_another_version()
    {
        using var older = new HttpClient(new BesideGame(_folder, null));
        await Domain(older);
        ServerProcess.End(_folder);
        Task<string> newer;
        using (PlayerFolder.Lock(_folder))
        using (var server = new GameServer(LocalGame.Settings(_folder, () => DateTime.Now) with { ContentFolder = _folder }))
        using (var another = new WebHost(server, 0))
        {
            for (var calls = 0; calls < 2; calls++)
                Assert.Equal(HttpStatusCode.UpgradeRequired, (await older.PostAsync(new Uri("http://localhost/api/GetDomain"), null)).StatusCode);
            Assert.False(another.ShouldEnd);
            newer = Domain(new HttpClient(new BesideGame(_folder, null)));
            while (!another.ShouldEnd && !newer.IsCompleted) await Task.Delay(20);
        }

        Assert.StartsWith("http://127.0.0.1:", await newer);
    }

    /// <summary>Everything in a folder is in its copy, too: the address of its server, and the watchword.</summary>
    [Theory]
    [InlineData("copied", false)]
    [InlineData("moved", true)]
    [InlineData("linked", true)]
    public async Task A_copied_folder_has_a_server_of_its_own(string how, bool isShared)
    {
        var (folder, other) = (Path.Combine(_folder, "first"), Path.Combine(_folder, "other"));
        using var first = new HttpClient(new BesideGame(folder, null));
        var domain = await Domain(first);
        if (how == "moved") Directory.Move(folder, other);
        else if (how == "linked") Directory.CreateSymbolicLink(other, folder);
        else foreach (var file in Directory.CreateDirectory(other).Parent!.GetFiles("first/server.*")) file.CopyTo(Path.Combine(other, file.Name));
        using var second = new HttpClient(new BesideGame(other, null));
        Assert.Equal(isShared, await Domain(second) == domain);
        ServerProcess.End(other);
        Assert.Equal(isShared, await Record.ExceptionAsync(() => new HttpClient().GetAsync(new Uri(domain))) != null);
        ServerProcess.End(folder);
    }

    /// <summary>Players on two ports would share the store, but never meet in the rooms.</summary>
    [Fact]
    public async Task A_folder_has_one_server()
    {
        using var player = new Caller(_folder, []);
        using var held = PlayerFolder.Lock(_folder);
        using var first = new WebHost(player.Server, 0);
        var told = new StringWriter();
        Assert.Equal(1, await Task.Run(() => ServerRun.Run(new(["--data", _folder], told))).WaitAsync(TimeSpan.FromSeconds(20)));
        Assert.Contains(player.Server.Settings.Address, told.ToString());
    }

    [Fact]
    public async Task A_server_lives_as_long_as_a_window_is_open_and_a_while_longer()
    {
        using var player = new Caller();
        using var host = new WebHost(player.Server, 0);
        Task waiting;
        using (PlayerFolder.Take(_folder))
        {
            waiting = Task.Run(() => ServerProcess.Wait(host, PlayerFolder.ServerOf(_folder), TimeSpan.FromSeconds(0.2)));
            await Task.Delay(1500);
            Assert.False(waiting.IsCompleted);
        }

        await waiting.WaitAsync(TimeSpan.FromSeconds(20));
    }

    [Theory]
    [InlineData("")]
    // A start that was killed half-way.
    [InlineData("server.db")]
    [InlineData("server.db data0")]
    public async Task Each_window_is_a_player_and_the_first_keeps_earlier_data(string moved)
    {
        foreach (var former in new[] { "preferences", "server.db", "data0/save" })
        {
            var path = Path.Combine(_folder, !moved.Contains(former.Split('/')[0]) ? "" : former == "server.db" ? "server" : "players/1", former);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, former);
        }

        var windows = await Task.WhenAll(Enumerable.Range(0, 4).Select(_ => Task.Run(() => PlayerFolder.Take(_folder))));
        Assert.Equal(["1", "2", "3", "4"], windows.Select(player => Path.GetFileName(player.Path)).Order());
        foreach (var former in new[] { "players/1/preferences", "players/1/data0/save", "server/server.db" }) Assert.EndsWith(File.ReadAllText(Path.Combine(_folder, former)), former);
        Assert.Equal(Path.Combine(_folder, "server"), PlayerFolder.ServerOf(_folder));
        windows[1].Dispose();
        using var next = PlayerFolder.Take(_folder);
        Assert.Equal(windows[1].Path, next.Path);
        foreach (var window in windows) window.Dispose();
    }

    [Fact]
    public void Playing_on_a_friends_server_leaves_the_local_player_alone()
    {
        var away = new WindowHost(_folder, server: new("http://192.0.2.1:5200"));
        using (var home = PlayerFolder.Take(_folder)) Assert.False(home.IsSecond);
        // This player's downloads come from far away.
        Assert.False(away.IsServerHere);
        away.Leave();
    }

    /// <summary>Earlier versions used one folder for both. The id in it opens the account there; everything else but the volume stays at home.</summary>
    [Fact]
    public void A_player_from_an_earlier_visit_is_found_again()
    {
        var (own, away) = (Directory.CreateDirectory(Path.Combine(_folder, "players/1")).FullName, Path.Combine(_folder, "elsewhere/players/1/preferences"));
        File.WriteAllText(Path.Combine(own, "preferences"), """{"Ints":{"LastDeckId.Rank":7,"SoundMute":1},"Floats":{},"Texts":{"UUID":"abc"}}""");
        using (PlayerFolder.TakeElsewhere(_folder)) Assert.Equal("""{"Ints":{"SoundMute":1},"Floats":{},"Texts":{"UUID":"abc"}}""", File.ReadAllText(away));
        File.WriteAllText(away, "another");
        using (PlayerFolder.TakeElsewhere(_folder)) Assert.Equal("another", File.ReadAllText(away));
    }

    [Fact]
    public async Task A_server_that_could_not_start_is_logged_and_starts_later()
    {
        var told = new List<string>();
        void Hear(LogLevel level, string text) => told.Add(text);
        Log.Written += Hear;
        var blocked = Path.Combine(_folder, "data");
        File.WriteAllText(blocked, "");
        using var client = new HttpClient(new BesideGame(blocked, null));
        await Assert.ThrowsAnyAsync<Exception>(() => Domain(client));
        Log.Written -= Hear;
        Assert.Contains(blocked, Assert.Single(told));
        File.Delete(blocked);
        Assert.StartsWith("http://127.0.0.1:", await Domain(client));
        ServerProcess.End(blocked);
    }

    [Fact]
    public async Task The_game_runs_even_if_no_log_can_be_written()
    {
        Directory.CreateDirectory(Path.Combine(_folder, "server.log"));
        using var client = new HttpClient(new BesideGame(_folder, null));
        Assert.StartsWith("http://127.0.0.1:", await Domain(client));
    }

    [Fact]
    public async Task A_damaged_store_is_set_aside_and_the_player_is_told_once()
    {
        Loop.Start(new HeadlessHost());
        Managers.Stand();
        var store = Path.Combine(_folder, "server.db");
        File.WriteAllText(store, "no database at all, but long enough to look like one");
        var beside = new BesideGame(_folder, null);
        using var client = new HttpClient(beside);
        Assert.StartsWith("http://127.0.0.1:", await Domain(client));
        Assert.StartsWith("no database", File.ReadAllText(store + ".damaged"));
        for (var frame = 0; frame < 3; frame++) beside.TellTroubles();
        Assert.Contains("starts from the beginning", Assert.Single(SystemUI.NoticeLayer!.Handles).Description);
    }

    [Theory]
    [InlineData("newer version of the game")]
    // Folders where files should be.
    [InlineData("lock")]
    [InlineData("server.fault")]
    public async Task The_player_hears_why_there_is_no_server(string why)
    {
        Loop.Start(new HeadlessHost());
        Managers.Stand();
        using (var store = new Store(Path.Combine(_folder, "server.db"))) store.Run("PRAGMA user_version = 99");
        if (!why.Contains(' ')) Directory.CreateDirectory(Path.Combine(_folder, why));
        var beside = new BesideGame(_folder, null);
        using var client = new HttpClient(beside);
        Assert.Contains(why, (await Assert.ThrowsAnyAsync<Exception>(() => Domain(client))).Message);
        beside.TellTroubles();
        Assert.Contains(why, Assert.Single(SystemUI.NoticeLayer!.Handles).Description);
    }

    [Theory]
    [InlineData("/html/others/TermsService", 200)]
    [InlineData("/html/others/PrivacyPolicy.html?language=en", 200)]
    [InlineData("/html/others/Nothing", 404)]
    [InlineData("/assets/android/nothing", 404)]
    [InlineData("/assets/%2e%2e/version", 404)]
    [InlineData("/assets/android/", 404)]
    [InlineData("/server.db", 404)]
    public async Task Files_come_with_their_length_and_from_their_folders_only(string path, int code)
    {
        using var player = new Caller();
        using var host = new WebHost(player.Server, 0);
        using var client = new HttpClient();
        var reply = await client.GetAsync(new Uri(player.Server.Settings.Address + path));
        Assert.Equal(code, (int)reply.StatusCode);
        if (code == 200) Assert.Equal(reply.Content.Headers.ContentLength, (await reply.Content.ReadAsByteArrayAsync()).Length);
    }

    [Theory]
    [InlineData("POST /api/GetDomain", null, null, 200)]
    [InlineData("POST /api/GetDomain", "localhost:1", null, 200)]
    [InlineData("POST /api/GetDomain", "game.example", null, 403)]
    [InlineData("POST /api/GetDomain", null, "https://game.example", 403)]
    [InlineData("POST /api/GetDomain", null, "null", 403)]
    // A page can embed these as pictures, and then no origin is sent.
    [InlineData("GET /api/GetDomain", null, null, 405)]
    [InlineData("GET /end", null, null, 405)]
    // A caller who doesn't know the watchword.
    [InlineData("POST /end", null, null, 403)]
    [InlineData("POST /partner", null, null, 403)]
    [InlineData("POST /api/GetDomain", "game.example", null, 200, true)]
    [InlineData("POST /api/GetDomain", "game.example", "https://game.example", 403, true)]
    [InlineData("POST /end", "game.example", null, 403, true)]
    public async Task Web_pages_and_strangers_find_most_doors_closed(string call, string? host, string? origin, int code, bool isOpen = false)
    {
        using var player = new Caller();
        using var web = new WebHost(player.Server, 0, isOpen);
        using var client = new HttpClient();
        using var request = new HttpRequestMessage(new(call.Split(' ')[0]), player.Server.Settings.Address + call.Split(' ')[1]);
        if (request.Method == HttpMethod.Post) request.Content = new FormUrlEncodedContent([new("param", """{"Data":{"Platform":1}}""")]);
        request.Headers.Host = host;
        if (origin != null) request.Headers.Add("Origin", origin);
        Assert.Equal((HttpStatusCode)code, (await client.SendAsync(request)).StatusCode);
        Assert.False(web.ShouldEnd);
    }

    /// <summary>Otherwise the player would download tables that their program can't read, and find screens empty.</summary>
    [Theory]
    [InlineData(null, ErrorCode.None)]
    [InlineData("0", ErrorCode.Need_Application_Update)]
    public async Task Clients_of_another_version_must_update(string? others, ErrorCode expected)
    {
        using var player = new Caller();
        using var web = new WebHost(player.Server, 0, isOpen: true);
        using var window = new HttpClient(new BesideGame(_folder, null, () => new(player.Server.Settings.Address)));
        using var form = new FormUrlEncodedContent([new("param", """{"Data":{"Platform":1}}""")]);
        using var request = new HttpRequestMessage(HttpMethod.Post, "http://localhost/api/GetDomain") { Content = form };
        if (others != null) request.Headers.Add(Envelope.ColumnsHeader, others);
        var reply = await window.SendAsync(request);
        Assert.Equal(expected, SuccessResponse.Read<GetDomainResponse>(new(await reply.Content.ReadAsStringAsync())).ResultCode);
    }

    /// <summary>A proxy on this machine says for whom it is calling.</summary>
    [Theory]
    [InlineData(true, Guests.MostNewcomers + 1)]
    [InlineData(false, Guests.MostNewcomers + 2)]
    public async Task An_open_server_limits_new_players_from_one_address(bool isOpen, int come)
    {
        using var player = new Caller();
        using var web = new WebHost(player.Server, 0, isOpen);
        using var client = new HttpClient();
        var came = 0;
        for (var i = 0; i < Guests.MostNewcomers + 2; i++)
        {
            using var form = new FormUrlEncodedContent([new("param", $$$"""{"Data":{"Uuid":"{{{i:x32}}}","Platform":1,"AdsId":""}}""")]);
            if (i > Guests.MostNewcomers) form.Headers.Add("X-Forwarded-For", "10.1.2.3");
            var reply = await client.PostAsync(new Uri(player.Server.Settings.Address + "/api/Login"), form);
            if (SuccessResponse.Read<LoginResponse>(new(await reply.Content.ReadAsStringAsync())).ResultCode == ErrorCode.None) came++;
        }

        Assert.Equal(come, came);
    }

    [Theory]
    [InlineData(true, Guests.MostLines)]
    [InlineData(false, Guests.MostLines + 1)]
    public async Task An_open_server_limits_connections_per_address(bool isOpen, int open)
    {
        using var player = new Caller();
        using var web = new WebHost(player.Server, 0, isOpen);
        var lines = Enumerable.Range(0, Guests.MostLines + 1).Select(_ => new ClientWebSocket()).ToArray();
        foreach (var line in lines)
            await Record.ExceptionAsync(() => line.ConnectAsync(new(player.Server.Settings.Address.Replace("http:", "ws:") + RoomSocket.Path), default));
        Assert.Equal(open, lines.Count(line => line.State == WebSocketState.Open));
        foreach (var line in lines) line.Dispose();
    }

    /// <summary>A few thousand used to end the server: it had no file handle left, or no memory.</summary>
    [Fact]
    public async Task An_open_server_closes_connections_that_no_club_would_need()
    {
        using var player = new Caller();
        using var web = new WebHost(player.Server, 0, isOpen: true);
        var port = new Uri(player.Server.Settings.Address).Port;
        var lines = Enumerable.Range(0, Guests.MostConnections + 1).Select(_ => new TcpClient("127.0.0.1", port)).ToArray();
        // The server may count them in another order than they came.
        var closed = await Task.WhenAny(lines.Select(line => line.GetStream().ReadAsync(new byte[1]).AsTask())).WaitAsync(TimeSpan.FromSeconds(10));
        Assert.Equal(0, await closed);
        foreach (var line in lines) line.Dispose();
    }

    /// <summary>Five hundred connections that had only begun to send used to take up gigabytes.</summary>
    [Fact]
    public async Task Unidentified_clients_may_send_very_little()
    {
        using var player = new Caller();
        using var web = new WebHost(player.Server, 0);
        using var line = new ClientWebSocket();
        await line.ConnectAsync(new(player.Server.Settings.Address.Replace("http:", "ws:") + RoomSocket.Path), default);
        await Record.ExceptionAsync(() => line.SendAsync(new byte[20_000], WebSocketMessageType.Binary, endOfMessage: false, default));
        await Record.ExceptionAsync(() => line.ReceiveAsync(new byte[100], default));
        Assert.Equal(0, player.Server.Rooms.Lines);
    }

    [Fact]
    public void Another_program_on_the_old_port_is_not_believed()
    {
        using var player = new Caller();
        using var other = new WebHost(player.Server, 0);
        new ServerFolder(_folder).Announce(player.Server.Settings.Address);
        Assert.Null(ServerProcess.Find(_folder));
    }

    /// <summary>On a busy machine, a server takes longer to end than players would wait.</summary>
    private void FreePort()
    {
        for (var attempt = 0; attempt < 10 && PlayerFolder.IsHeld(_folder); attempt++) ServerProcess.End(_folder);
    }

    /// <summary>With the first data of a call or a connection, it could impersonate the player.</summary>
    [Fact]
    public async Task Another_program_on_the_old_port_gets_nothing()
    {
        BesideGame[] windows = [new(_folder, null), new(_folder, null)];
        HttpClient[] clients = [.. windows.Select(window => new HttpClient(window))];
        var domains = await Task.WhenAll(clients.Select(Domain));
        FreePort();
        using var player = new Caller();
        var calls = new List<string>();
        player.Server.Handle = (call, data) =>
        {
            calls.Add(call.Name);
            return Handlers.Run(call, data);
        };
        using var other = new WebHost(player.Server, new Uri(domains[0]).Port);
        var heard = new TaskCompletionSource<byte[]?>();
        SocketDoor.To(windows[0])(message => heard.TrySetResult(message))(RoomMessage.Write(RoomWord.Hello, player.Session, false, new Dictionary<string, object?>()));
        Assert.Null(await heard.Task);
        Assert.NotEqual(domains[0], await Domain(clients[1]));
        Assert.Empty(calls);
    }

    [Fact]
    public async Task A_silent_program_on_the_old_port_holds_up_no_call()
    {
        // As long as the game waits for an answer.
        using var window = new HttpClient(new BesideGame(_folder, null)) { Timeout = TimeSpan.FromSeconds(Server.Common.GameConfig.Default_Timeout) };
        var port = new Uri(await Domain(window)).Port;
        FreePort();
        using var other = new TcpListener(IPAddress.Loopback, port);
        other.Start();
        Assert.NotEqual(port, new Uri(await Domain(window)).Port);
    }

    [Fact]
    public async Task An_error_closes_the_connection_and_the_log_says_why()
    {
        using var player = new Caller();
        using var web = new WebHost(player.Server, 0);
        using var line = new ClientWebSocket();
        await line.ConnectAsync(new(player.Server.Settings.Address.Replace("http:", "ws:") + RoomSocket.Path), default);
        player.Server.Store.Run("DROP TABLE account");
        await line.SendAsync(RoomMessage.Write(RoomWord.Hello, player.Session, false, new Dictionary<string, object?>()), WebSocketMessageType.Binary, true, default);
        await Record.ExceptionAsync(() => line.ReceiveAsync(new byte[100], default));
        Assert.Equal(0, player.Server.Rooms.Lines);
        Assert.Contains("no such table: account", player.Said[^1]);
    }

    private static async Task<string> Domain(HttpClient client)
    {
        using var form = new FormUrlEncodedContent([new("param", """{"Data":{"Platform":1}}""")]);
        var reply = await client.PostAsync(new Uri("http://localhost/api/GetDomain"), form);
        Assert.Equal(new MediaTypeHeaderValue("application/json"), reply.Content.Headers.ContentType);
        return SuccessResponse.Read<GetDomainResponse>(new(await reply.Content.ReadAsStringAsync())).ServerDomain!;
    }
}
