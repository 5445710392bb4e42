using Nexa;
using Server.Common;

namespace Sixfold.Game.Debug;

/// <summary>Makes random calls as screens would, and checks whether the client's state matches that after a new login.</summary>
public sealed class TalkPlay(TalkClient client, TextWriter output)
{
    private const int BetweenLogins = 50, LongestPause = 30;
    /// <summary>Values that change with each login, or that only the home screen receives.</summary>
    private static readonly string[] Unkept = ["My.GoodCount ", "SessionId ", "FightSessionId ", "My.EmblemCount ", "FriendRequestCount "];

    public int Refused { get; private set; }
    /// <summary>Calls that would never have ended.</summary>
    public int Endless { get; private set; }
    /// <summary>Lines of the player's state that were wrong.</summary>
    public int Drift { get; private set; }

    public void Run(int count)
    {
        for (var i = 1; i <= count; i++)
        {
            var (name, push) = Chance.Decide.Pick(Deeds.All);
            var failure = client.Press(push, out var code);
            if (failure != null) Endless++;
            else if (code != ErrorCode.None) Refused++;
            if (failure != null || code == ErrorCode.Internal_Server_Error) output.WriteLine($"{i} {name}: {failure ?? "the server failed"}");
            if (code == ErrorCode.Internal_Server_Error) Endless++;
            if (i % BetweenLogins == 0 || i == count) Compare(i);
        }
    }

    private void Compare(int at)
    {
        // Screens request the quests wherever they may have changed.
        client.Ask(SharedStateDelegates.PushStateRequestGetQuestListApi);
        // Things for which there was no room came by letter; home requests the letters.
        client.Ask(SharedStateDelegates.PushStateRequestGetPresentListApi);
        // Home receives the invitations to fights.
        client.Ask(s => SharedStateDelegates.PushStateRequestSyncHomeApi(s, true));
        var kept = State();
        GameData.RemoveApiResponse(GameData.ApiKeyOfLogin);
        client.ComeHome();
        foreach (var line in PlayerText.Changes(kept, State()))
        {
            output.WriteLine($"{at} {line}");
            Drift++;
        }

        // Time passes, sometimes beyond the next morning.
        client.Wait(TimeSpan.FromHours(Chance.Decide.Int(0, LongestPause)));
        client.ComeHome();
    }

    /// <summary>The player's state with the stamina recovered so far: the server updates it with each call.</summary>
    private string[] State()
    {
        var my = gv.Instance!.My!;
        var (stamina, since) = StaminaClock.At(my.Stamina, my.MaxStamina, my.LastRecoveredTime, client.Now);
        gv.Instance.updateStamina(stamina, since);
        // Result screens count the shown points up to the real ones.
        gv.Instance.ModifyDisplayShp();
        return [.. PlayerText.Lines(gv.Instance).Where(line => !Array.Exists(Unkept, line.StartsWith))];
    }
}
