using System.Net.Http.Headers;
using Plinth.Process;
using Sixfold.Desktop;
using Sixfold.Engine;
using Sixfold.Game.Boot;

namespace Sixfold.LocalServer.Tests;

public sealed class HostTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("sixfold-host-").FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public async Task A_second_window_talks_to_the_first_ones_server()
    {
        using var first = new HttpClient(new BesideGame(_folder, null));
        var domain = await Domain(first);
        using var second = new HttpClient(new BesideGame(_folder, null));
        Assert.Equal(domain, await Domain(second));
        Assert.StartsWith("http://127.0.0.1:", domain);
        Assert.EndsWith("/api", domain);
    }

    [Fact]
    public async Task A_second_window_goes_on_when_the_first_one_is_closed()
    {
        using var second = new HttpClient(await BesideFirst());
        await Assert.ThrowsAsync<HttpRequestException>(() => Domain(second));
        Assert.StartsWith("http://127.0.0.1:", await Domain(second));

        async Task<BesideGame> BesideFirst()
        {
            using var first = new HttpClient(new BesideGame(_folder, null));
            await Domain(first);
            var beside = new BesideGame(_folder, null);
            await Domain(new HttpClient(beside, false));
            return beside;
        }
    }

    [Fact]
    public async Task A_server_that_could_not_start_is_told_of_and_starts_later()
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
        for (var frame = 0; frame < 3; frame++) beside.TellLoss();
        Assert.Contains("The game begins anew", Assert.Single(SystemUI.NoticeLayer!.Handles).Description);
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

    private static async Task<string> Domain(HttpClient client)
    {
        using var form = new FormUrlEncodedContent([new("param", """{"Data":{"Platform":1}}""")]);
        var reply = await client.PostAsync(new Uri("http://localhost/api/GetDomain"), form);
        Assert.Equal(new MediaTypeHeaderValue("application/json"), reply.Content.Headers.ContentType);
        return SuccessResponse.Read<GetDomainResponse>(new(await reply.Content.ReadAsStringAsync())).ServerDomain!;
    }
}
