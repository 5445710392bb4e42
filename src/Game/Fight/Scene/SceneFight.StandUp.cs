namespace Client.Scenes.Fight;

/// <summary>The stand-up opens the fight. Every client plays it by itself; only the clocks are sent.</summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateStandUp(StateStack s) => Play(s, FightPhase.StandUp, Context.InitiativePlayer, Context.TurnProgress switch
    {
        TurnProgressId.StandUp_Start => StandUp_Start,
        TurnProgressId.StandUp_Main => StandUp_Main,
        TurnProgressId.StandUp_End => StandUp_End,
        _ => null,
    });

    private StateStackResult StandUp_Start(StateStack s, PlayerContext player)
    {
        BrowsingCard = SelectedCard = null;
        return IssueHere(s, new CommandStandUp(), Go(TurnProgressId.StandUp_Start), Go(TurnProgressId.StandUp_Main));
    }

    private StateStackResult StandUp_Main(StateStack s, PlayerContext player)
    {
        Context.SetTimeOut(false);
        foreach (var side in Context.Players) side.SetTimeLimit(GameData.GetFightInitialSeconds(side.PreemptiveId));
        CommandManager.SendImmediate(new CommandSyncTime(Context.P1));
        IssueHere(s, Go(TurnProgressId.StandUp_End));
        s.Push(CoStateIncInitDamage(s));
        Model!.ShowZonePanel();
        return StateStackResult.Continue;
    }

    /// <summary>Special fights begin with damage, some of it already spent.</summary>
    private IEnumerator CoStateIncInitDamage(StateStack s)
    {
        foreach (var player in Context.Players)
        {
            if (player.Settings is not { InitialDamage: > 0 } settings) continue;
            int[] ids = [.. player.LibraryUnits.Take(settings.InitialDamage).Select(unit => unit.UniqueId)], spent = [.. ids.Take(settings.InitialUsedCb)];
            IssueHere(s, spent.Length > 0 ? ToDamage(spent, faceDown: true) : null, ToDamage(ids[spent.Length..], faceDown: false));
            yield return null;
        }
    }

    private static CommandSendToDamage ToDamage(int[] ids, bool faceDown) => new(ids, CommandSendToDamage.LogTagId.None, false, faceDown, 0);

    private StateStackResult StandUp_End(StateStack s, PlayerContext player)
    {
        var value = s.Top;
        IssueHere(s, new CommandEndOfPhase(FightPhase.StandUp, FightPhase.Stand));
        s.Push(CoStateSyncing(s, value, FightSyncId.EndOfStandUp, GivesUp, setIndicator: false));
        return StateStackResult.Continue;
    }

    private bool GivesUp(StateValue value) =>
        Context.TimeLimitRequired ? (value.Timer += Director.DeltaTime) >= GameData.GetFightSyncingSeconds() : Model!.IsDisconnectedOthers;
}
