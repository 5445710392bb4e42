using System.Security.Cryptography;
using System.Web;
using Microsoft.Data.Sqlite;
using Sixfold.LocalServer.Rooms;

namespace Sixfold.LocalServer;

/// <summary>What a server runs with.</summary>
public sealed record ServerSettings
{
    public required MasterData Master { get; init; }
    /// <summary>The built content: downloads, films and their version.</summary>
    public required string ContentFolder { get; init; }
    /// <summary>The folder of the store; null: nothing is kept beyond the process.</summary>
    public string? DataFolder { get; init; }
    public required Func<DateTime> Clock { get; init; }
    /// <summary>The clock is a real machine's, and may be wrong for a while: see <see cref="ClockDoubt"/>.</summary>
    public bool MayClockErr { get; init; }
    /// <summary>The clock with which rooms measure silence. Unlike the game's, it is never moved.</summary>
    public Func<double> Seconds { get; init; } = () => RoomsHall.MachineSeconds;
    public Action<string> Log { get; init; } = _ => { };
    /// <summary>The address at which clients reach the server.</summary>
    public string Address { get; set; } = "http://localhost";
    /// <summary>The seed with which a run's draws can be repeated.</summary>
    public int? Seed { get; init; }
    /// <summary>The account lines for new players, in addition to the tables.</summary>
    public string[] Account { get; init; } = [];
    /// <summary>The lines of an account by its name, for callers that name one.</summary>
    public Func<string, string[]>? Accounts { get; init; }
    /// <summary>An account's deck by its number. Null: what the tables say.</summary>
    public Func<long, DeckBlock?>? Decks { get; init; }
    /// <summary>Starts the sparring partner's client with this number, without waiting for it; null: there are none. See <see cref="Partners.Ask"/>.</summary>
    public Action<int>? StartPartner { get; init; }
}

/// <summary>The answer to a call: an HTTP code, and the message if that is 200.</summary>
public readonly record struct ServerReply(int Code, string Text = "");

/// <summary>
/// The game's server: from a call's name and form to its answer. One call is one transaction; what was answered is on the disk,
/// and the same call sent again gets the same answer.
/// </summary>
public sealed class GameServer : IDisposable
{
    /// <summary>Calls that need no session yet: the machine's id identifies the player.</summary>
    private static readonly HashSet<string> Open =
        ["GetDomain", "GetUniqueId", "Launch", "Login", "GetInheritInfoByInheritId", "GetInheritInfoBySNS", "InheritByInheritId", "InheritBySNS"];

    /// <summary>The most characters of a form, more than any screen sends. All forms that arrive at the same time are held in memory until complete.</summary>
    internal const int LongestForm = 100_000;
    /// <summary>SQLite's codes for a lock, and for a full disk.</summary>
    private const int Busy = 5, Locked = 6, Full = 13;

    private readonly Lock _lock = new();
    private readonly StoreKeeper _keeper;
    private long _day;

    public GameServer(ServerSettings settings)
    {
        Settings = settings;
        Chance = settings.Seed is { } seed ? new(seed) : new();
        AssetVersion = AssetVersionOf(settings.ContentFolder);
        Site = new(settings.ContentFolder, settings.Master);
        _keeper = new(settings.DataFolder == null ? null : new ServerFolder(settings.DataFolder).StoreFile, settings.Clock, settings.Log);
        _ = Store;
        Partners = new(this);
        Rooms = new(UserOf, settings.Seconds) { Moved = Partners.Look };
    }

    public ServerSettings Settings { get; }
    /// <summary>The version of the content, the same in every answer: a different one makes the client restart.</summary>
    public string AssetVersion { get; }
    internal Random Chance { get; }
    internal Neighbours Neighbours => field ??= new(Settings.Master);
    internal InventedPosts InventedPosts => field ??= new(Settings.Master, Neighbours);
    internal Store Store => _keeper.Store;
    /// <summary>Answers calls. Tests replace it, to act within a call.</summary>
    internal Func<Call, JsonMap, SuccessResponse> Handle { get; set; } = Handlers.Run;

    public Site Site { get; }
    /// <summary>The rooms where players meet.</summary>
    public RoomsHall Rooms { get; }
    /// <summary>The invented players who come when nobody else is there.</summary>
    public Partners Partners { get; }

    /// <summary>What a damaged file has cost the players; null: nothing.</summary>
    public StoreLoss? Loss => _keeper.Loss;

    /// <summary>The port, which stays the same for a data folder; 0 until the first one is chosen.</summary>
    public int Port { get => (int)Store.Meta("port"); set => Store.SetMeta("port", value); }

    /// <param name="name">The call.</param>
    /// <param name="form">As it was posted.</param>
    /// <param name="callId">The same for all attempts at one call; empty if repeats needn't be recognised.</param>
    /// <param name="account">The account that a new player starts with; empty: the one in the settings.</param>
    /// <param name="mayBegin">Asked before a new player gets an account; null: everybody gets one.</param>
    public ServerReply Answer(string name, string form, string callId = "", string account = "", Func<bool>? mayBegin = null)
    {
        if (!Calls.Responses.ContainsKey(name)) return new(404);
        if (form.Length > LongestForm) return Fail(name, 413, "too long");
        if (ReadForm(form) is not { } request) return Fail(name, 400, "no form with JSON");
        try
        {
            lock (_lock) return new(200, Settle(name, request, callId, account, mayBegin));
        }
        catch (Exception e)
        {
            // Without a store there is no answer to write.
            return Fail(name, 500, $"{e.GetType().Name} {ReasonOf(e)}");
        }
    }

    /// <summary>Refuses a client of another version: it couldn't read this server's files.</summary>
    public ServerReply RefuseVersion(string name)
    {
        if (!Calls.Responses.TryGetValue(name, out var response)) return new(404);
        lock (_lock)
        {
            var call = new Call(this, Store, name, Settings.Clock());
            return new(200, Write(call, (SuccessResponse)Activator.CreateInstance(response)!, ErrorCode.Need_Application_Update));
        }
    }

    /// <summary>Answers the calls beside the game's own: about people at other services, and the players linked to them.</summary>
    public async Task<ServerReply> AskAccounts(string name, string form)
    {
        if (form.Length > LongestForm || ReadForm(form) is not { } data) return Fail("accounts", 400, "no form with JSON");
        try
        {
            await AccountDesk.Seal(this, name, data);
            var answer = Act(name, "", call =>
            {
                call.Account = UserOf(data.GetValueOrDefault("SessionId") as string ?? "");
                return AccountDesk.Answer(call, name, data);
            });
            return answer == null ? new(404) : new(200, Json.Write(answer));
        }
        catch (Exception e)
        {
            return Fail("accounts", 500, $"{e.GetType().Name} {ReasonOf(e)}");
        }
    }

    /// <summary>Does something for the server itself, completely or not at all.</summary>
    /// <param name="name">For the log.</param>
    /// <param name="account">The account that players created by it start with.</param>
    /// <param name="deed">Done once.</param>
    internal T Act<T>(string name, string account, Func<Call, T> deed)
    {
        lock (_lock)
        {
            Store.Run("BEGIN IMMEDIATE");
            try
            {
                var call = new Call(this, Store, name, Settings.Clock() + Store.ClockOffset) { AccountName = account, IsClockSure = IsClockSure() };
                var answer = deed(call);
                call.Save();
                Store.Run("COMMIT");
                return answer;
            }
            catch
            {
                Store.Rollback();
                throw;
            }
        }
    }

    public void Dispose() => _keeper.Dispose();

    public static string AssetVersionOf(string contentFolder) =>
        Path.Combine(contentFolder, "version") is var file && File.Exists(file) ? File.ReadAllText(file).Trim() : "";

    /// <summary>Makes a secret of 128 random bits.</summary>
    internal static string NewSecret() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));

    private string Settle(string name, JsonMap request, string callId, string account, Func<bool>? mayBegin)
    {
        var call = new Call(this, Store, name, Settings.Clock()) { Session = request.GetValueOrDefault("SessionId") as string ?? "" };
        var data = request.GetValueOrDefault("Data") as JsonMap ?? [];
        var sent = $"{name} {Json.Write(data)}";
        try
        {
            // The keeper may replace the store.
            _keeper.KeepCopy();
            var repeats = new Repeats(Store);
            Store.Run("BEGIN IMMEDIATE");
            call = new(this, Store, name, Settings.Clock() + Store.ClockOffset)
            {
                Session = call.Session,
                AccountName = account,
                IsClockSure = IsClockSure(),
                MayBegin = mayBegin,
            };
            TurnEvents(call.Now);
            call.Account = Open.Contains(name) ? AccountOf(data.GetValueOrDefault("Uuid") as string ?? "") : AccountOfSession(call.Session);
            if (repeats.Find(call.Account, callId, sent) is { } known)
            {
                Store.Rollback();
                return Envelope.Again(known, call.Now);
            }

            var before = Store.Changes;
            if (call.Account != 0) call.BeginSeason();
            var answer = Handle(call, data);
            if (call.Account != 0 && !Open.Contains(name)) Visits.Remember(call);
            Facts.Complete(call, answer);
            var text = Write(call, answer, ErrorCode.None);
            call.Save();
            if (Store.Changes > before) repeats.Keep(call.Account, callId, sent, text);
            Store.Run("COMMIT");
            return text;
        }
        catch (Exception e)
        {
            Store.Rollback();
            if (Store.IsDamage(e)) _keeper.Replace(e.Message);
            return Write(call, (SuccessResponse)Activator.CreateInstance(Calls.Responses[name])!, CodeOf(name, e));
        }
    }

    /// <summary>Whether the clock can be trusted. One that is moved on purpose always can.</summary>
    private bool IsClockSure() => !Settings.MayClockErr || ClockDoubt.IsSure(Store, Settings.Clock());

    /// <summary>Updates the events' dates: each game day may be in another round of them.</summary>
    private void TurnEvents(DateTime now)
    {
        if (_day == GameDay.Of(now)) return;
        _day = GameDay.Of(now);
        Rounds.Turn(Settings.Master, now);
    }

    private ErrorCode CodeOf(string name, Exception e)
    {
        if (e is Refusal refusal)
        {
            if (refusal.Message != "") Settings.Log($"{name} refuses: {refusal.Message}");
            return refusal.Code;
        }
        if (e is SqliteException { SqliteErrorCode: Busy or Locked })
        {
            Settings.Log($"{name} has to wait: another program holds the store");
            // No screen stops at this error: it is shown, and the call is sent again.
            return ErrorCode.Already_Executed_Other_API;
        }
        if (e is SqliteException { SqliteErrorCode: Full })
        {
            Settings.Log($"{name} has to wait: the disk is full");
            return ErrorCode.Disk_Full;
        }
        Settings.Log($"{name} failed: {e.GetType().Name} {ReasonOf(e)}\n{e.StackTrace}");
        return ErrorCode.Internal_Server_Error;
    }

    private string Write(Call call, SuccessResponse answer, ErrorCode code)
    {
        (answer.ResultCode, answer.AssetVersion, answer.SessionId) = (code, AssetVersion, call.Session);
        return Envelope.Write(answer, call.Now);
    }

    /// <summary>
    /// The player of a session; 0: unknown, or ended by a later login. A player who hasn't logged in since moving to another machine has an empty session.
    /// </summary>
    private long UserOf(string session)
    {
        if (session == "") return 0;
        lock (_lock) return Store.One<long>("SELECT id FROM account WHERE session = @0", session);
    }

    private long AccountOf(string uuid) => Store.One<long>("SELECT id FROM account WHERE uuid = @0", uuid);

    private long AccountOfSession(string session)
    {
        var account = Store.One<long>("SELECT account FROM session WHERE id = @0", session);
        if (account == 0) throw new Refusal(ErrorCode.Session_Timeout, "unknown session");
        if (Store.One<string>("SELECT session FROM account WHERE id = @0", account) != session)
            throw new Refusal(ErrorCode.Login_With_Another_Terminal, "a later login took over");
        return account;
    }

    private ServerReply Fail(string name, int code, string reason)
    {
        Settings.Log($"{name}: {code}, {reason}");
        return new(code);
    }

    /// <summary>An error's message, but only from errors that never quote what the player has sent.</summary>
    internal static string ReasonOf(Exception e) => e is InvalidOperationException or InvalidDataException or System.Data.Common.DbException ? e.Message : "";

    private static JsonMap? ReadForm(string form) => Json.ReadMap(HttpUtility.ParseQueryString(form)["param"]);
}
