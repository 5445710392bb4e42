using Sixfold.Shared.Rooms;

namespace Client.Scenes.Fight;

/// <summary>Checks in every frame whether the fight is over, and then replaces everything that is running with its end.</summary>
public sealed partial class SceneFight
{
    /// <summary>True when the fight is over, or has just been ended.</summary>
    private bool UpdateJudgement(StateStack s)
    {
        if (Context.Finished) return true;
        if (!LoadingFinished) return false;
        if (Context.HasJudged) return End(s, withScreen: true);
        if (Context.HasErrorOccurred)
        {
            if (Context.ErrorCode == FightErrorCode.OpponentDidNotReturn)
            {
                Model!.CommManager.SetRoomCustomProperty(FightRoom.WonByWaiting, true, masterOnly: false);
                Judge(Context.P1.PreemptiveId == 0 ? 1 : -1, JudgeReason.Default);
                // The opponent may still come back, and would otherwise wait there until they have won, too.
                Reach(FightSyncId.EndOfGame);
            }

            return End(s, withScreen: false);
        }

        if (Context.IsSpectatorRole && Context.P1.ExitRoomRequested) return End(s, withScreen: false);
        if (FindVerdict() is not var (judgement, reason)) return false;
        Judge(judgement, reason);
        return End(s, withScreen: true);
    }

    /// <summary>Time-outs count only while nobody gives up.</summary>
    private (int Judgement, JudgeReason Reason)? FindVerdict()
    {
        var losers = Losers(player => player.GiveUpRequested);
        if (losers != 0) return (Winner(losers), JudgeReason.GiveUp);
        losers = Losers(player => player.TimeOutCount >= GameData.GetFightTimeOutMax());
        return losers == 0 ? null : (Winner(losers), JudgeReason.TimeOut);
    }

    /// <summary>One bit for each; the first player's is 1.</summary>
    private int Losers(Func<PlayerContext, bool> hasLost)
    {
        var losers = 0;
        foreach (var player in Context.Players)
            if (hasLost(player)) losers |= 1 << player.PreemptiveId;
        return losers;
    }

    private static int Winner(int losers) => losers switch { 1 => -1, 2 => 1, _ => 0 };

    /// <summary>In a friend fight the other client is informed at once, always with a give-up as the reason: it knows the real one itself.</summary>
    private void Judge(int judgement, JudgeReason reason)
    {
        Context.SetJudgement(judgement, reason);
        if (Context.IsFriendFight) CommandManager.SendImmediate(new CommandJudgement(judgement, JudgeReason.GiveUp));
    }

    private bool End(StateStack s, bool withScreen)
    {
        s.Init(CoStateExit(s));
        if (withScreen) s.Push(CoStateEnd(s));
        Context.Finish();
        if (Context.IsMultiPlayer) Log.Info($"The fight has ended by {(Context.HasJudged ? $"{Context.JudgeReason}" : Context.ErrorCode)}, winner {Context.Judgement}");
        Save();
        return true;
    }
}
