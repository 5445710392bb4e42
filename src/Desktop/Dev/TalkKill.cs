using System.Diagnostics;
using Client.DataModel;
using Plinth.Process;
using Server.Common;
using Sixfold.Engine;
using Sixfold.Game.Debug;

namespace Sixfold.Desktop;

[Command("talk kill", "[--count N] [--seed N]: kills the server again and again while a client plays, and damages what both have stored; "
    + "nothing may be lost or paid twice")]
public static class TalkKill
{
    private static readonly (string File, Action<string> Damage)[] Damages = [("server.db", Empty), ("server.db", File.Delete), ("preferences", Empty)];

    public static int Run(Options o)
    {
        var folder = Directory.CreateTempSubdirectory("sixfold-kill-").FullName;
        try
        {
            using var server = new MortalServer(folder, o.Int("count", 50));
            var client = NewClient();
            if (!Talk.Tell(o, client.ComeHome())) return 1;
            var (answered, lost, doubled) = (0, 0, 0);
            for (server.MayDie = true; server.Deaths < server.Lives; answered++)
            {
                var deaths = server.Deaths;
                if (client.Press(Chance.Decide.Pick(Deeds.Trades).Push, out _) is { } failure)
                {
                    o.Out.WriteLine(failure);
                    return 1;
                }
                if (server.Deaths > deaths) Compare(Holdings());
            }

            server.MayDie = false;
            // The first call after a start makes the copy that is needed next.
            server.Restart();
            Compare(Holdings());
            foreach (var (file, damage) in Damages)
            {
                var kept = Holdings();
                server.Restart(() => damage(Path.Combine(folder, file)));
                client = NewClient();
                Compare(kept);
            }

            o.Out.WriteLine($"{server.Deaths} kills, {answered} answered, {lost} lost, {doubled} doubled");
            return lost + doubled == 0 ? 0 : 1;

            TalkClient NewClient() => new(new() { Seed = (uint)o.Int("seed", 1), DataFolder = folder }, server, TextWriter.Null);

            void Compare(Dictionary<long, long> kept)
            {
                GameData.RemoveApiResponse(GameData.ApiKeyOfLogin);
                var mayDie = server.MayDie;
                server.MayDie = false;
                if (!Talk.Tell(o, client.Ask(SharedStateDelegates.PushStateLoginSequence))) lost++;
                server.MayDie = mayDie;
                var stored = Holdings();
                foreach (var id in kept.Keys.Union(stored.Keys))
                {
                    var more = stored.GetValueOrDefault(id) - kept.GetValueOrDefault(id);
                    if (more != 0) o.Out.WriteLine($"{id}: the client has {kept.GetValueOrDefault(id)}, the server {stored.GetValueOrDefault(id)}");
                    if (more < 0) lost++;
                    if (more > 0) doubled++;
                }
            }
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    private static void Empty(string file) => File.WriteAllBytes(file, []);

    private static Dictionary<long, long> Holdings()
    {
        var player = gv.Instance!;
        return new[] { (-1L, player.My!.TotalGem), (-2L, player.My.Coin), (-3L, player.My.Shp) }
            .Concat(player.UserDeckList!.Select(deck => (deck.DeckId, (long)deck.CardId.Count)))
            .Concat(player.UserItemList!.Select(item => (item.ItemId, (long)item.Count)))
            .Concat(player.UserMaterialList!.Select(material => (material.MaterialId, material.Count)))
            .Concat(player.UserPackList!.Select(pack => (pack.PackId, (long)pack.Count)))
            .Concat(player.UserCardList!.Select(card => (card.CardId, (long)card.Count)))
            .ToDictionary(thing => thing.Item1, thing => thing.Item2);
    }
}

/// <summary>The way to a server that is killed at any moment of a call, and started again. Every third answer is lost on the way.</summary>
internal sealed class MortalServer : DelegatingHandler
{
    private const int CallsOfALife = 8, LongestCall = 4000;

    private readonly string _folder;
    private Process _process;
    private int _calls;

    public MortalServer(string folder, int lives)
    {
        (_folder, Lives) = (folder, lives);
        InnerHandler = new ServerAddress(new(Start()));
    }

    public int Lives { get; }
    public int Deaths { get; private set; }
    public bool MayDie { get; set; }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        var dies = MayDie && Deaths < Lives && Random.Shared.Next(CallsOfALife) == 0;
        var answer = base.SendAsync(request, stop);
        if (dies)
        {
            await Task.Delay(TimeSpan.FromMicroseconds(Random.Shared.Next(LongestCall)), stop);
            Restart();
            Deaths++;
        }
        var reply = await answer;
        return MayDie && ++_calls % 3 == 0 ? throw new HttpRequestException("cut off") : reply;
    }

    /// <param name="meanwhile">Runs while there is no server.</param>
    public void Restart(Action? meanwhile = null)
    {
        End();
        meanwhile?.Invoke();
        Start();
    }

    protected override void Dispose(bool disposing)
    {
        End();
        base.Dispose(disposing);
    }

    /// <summary>Starts the server and returns its address once it answers.</summary>
    [System.Diagnostics.CodeAnalysis.MemberNotNull(nameof(_process))]
    private string Start()
    {
        _process = Process.Start(new ProcessStartInfo(
            Environment.ProcessPath!, [typeof(MortalServer).Assembly.Location, "server", "run", "--data", _folder])
        { RedirectStandardOutput = true })!;
        return _process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("the server doesn't start");
    }

    private void End()
    {
        _process.Kill();
        _process.WaitForExit();
        _process.Dispose();
    }
}
