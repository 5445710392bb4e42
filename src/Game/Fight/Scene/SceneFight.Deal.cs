namespace Client.Scenes.Fight;

/// <summary>The first hands. Both clients have shuffled alike, so nothing needs to be sent.</summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateDeal(StateStack s) => Context.FightPhase != FightPhase.Deal ? Leave(s) : Context.TurnProgress switch
    {
        TurnProgressId.Deal_Start => Deal_Start(),
        TurnProgressId.Deal_Main => Deal_Main(),
        TurnProgressId.Deal_End => Deal_End(s),
        _ => Leave(s),
    };

    private StateStackResult Deal_Start()
    {
        Context.ResetInitiative();
        foreach (var player in Context.Players)
            for (var i = 0; i < FightDefines.DealCount; i++) Deal(player, i);
        Context.SetTurnProgress(TurnProgressId.Deal_Main);
        return StateStackResult.Yield;
    }

    /// <summary>A short deck deals what it has.</summary>
    private void Deal(PlayerContext player, int index)
    {
        var unit = player.TakeUnitFromLibrary();
        if (unit == null) return;
        player.AddHandUnit(unit);
        var card = Model!.NewCard(unit);
        if (card == null) return;
        player.AddHandCard(card);
        player.SetCardTo3D(card);
        var tween = card.AddTweener<CardTweenDeal>();
        (tween.Index, tween.Count, tween.Delay) = (index, FightDefines.DealCount, 0.8f + 0.12f * index);
    }

    private StateStackResult Deal_Main()
    {
        if (Wait.Done(this, "dealt cards", Context.Players.All(player => player.HandCards.TrueForAll(card => card.TweenFinished))))
            Context.SetTurnProgress(TurnProgressId.Deal_End);
        return StateStackResult.Yield;
    }

    private StateStackResult Deal_End(StateStack s)
    {
        Context.SetFightPhase(Context.SkipMulligan ? FightPhase.StandUp : FightPhase.Mulligan);
        if (!Context.SkipMulligan) return StateStackResult.Continue;
        var inRow = Context.Players.Where(player => player.HandsLayoutMode == HandsLayoutMode.Seq).ToArray();
        foreach (var player in inRow)
        {
            player.ToggleHandsLayoutMode();
            player.ForceLayoutHands(0.12f, 0);
        }

        if (inRow.Length > 0) SharedStateDelegates.PushStateWaitForRealSeconds(s, 0.5f);
        return StateStackResult.Continue;
    }
}
