using Client.DataModel;
using Nexa;
using Server.Common;

namespace Sixfold.Game.Debug;

/// <summary>Makes random calls as screens would, and looks whether what the client has kept is what a new login says.</summary>
public sealed class TalkPlay(TalkClient client, TextWriter output)
{
    private const int BetweenLogins = 50, LongestPause = 30;
    /// <summary>What each login gives anew, and what only the home screen is told.</summary>
    private static readonly string[] Unkept = ["My.GoodCount ", "SessionId ", "FightSessionId ", "My.EmblemCount ", "FriendRequestCount "];

    public int Refused { get; private set; }
    /// <summary>Calls that would have gone on for ever.</summary>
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
        // Screens ask for quests wherever they may have changed.
        client.Ask(SharedStateDelegates.PushStateRequestGetQuestListApi);
        // What there was no room for came by letter; home asks for them.
        client.Ask(SharedStateDelegates.PushStateRequestGetPresentListApi);
        // Home tells who waits for a fight.
        client.Ask(s => SharedStateDelegates.PushStateRequestSyncHomeApi(s, true));
        var kept = State();
        GameData.RemoveApiResponse(GameData.ApiKeyOfLogin);
        client.ComeHome();
        foreach (var line in PlayerText.Changes(kept, State()))
        {
            output.WriteLine($"{at} {line}");
            Drift++;
        }

        // Time goes on, also past mornings.
        client.Wait(TimeSpan.FromHours(Chance.Decide.Int(0, LongestPause)));
        client.ComeHome();
    }

    /// <summary>The player's state with the stamina that has come back by now: the server counts it at each call.</summary>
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
