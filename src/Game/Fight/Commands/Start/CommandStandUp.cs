namespace Client.Scenes.Fight;

/// <summary>Shows who begins, and turns both lead units face up.</summary>
public sealed class CommandStandUp : CommandBase
{
    public override CommandId Id => CommandId.StandUp;

    /// <summary>Who speaks at which frame of the film: the local fighter first.</summary>
    private static readonly (int Frame, int Index, string Voice)[] Voices = [(2, 0, "StandUp"), (3, 1, "StandUp"), (26, 0, "Spearhead"), (27, 1, "Spearhead")];
    private const int TurnOverFrame = 50;

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        TellOrder(model, context.P1);
        CardNodes?[] leads = [.. context.Players.Select(player => player.GetCircleCardAt(CircleId.S))];
        var (spoken, turned) = (0, false);
        yield return CoFilmNamed(model, "phases/standup.usm", Follow);
        // Without a film they still speak.
        for (var frame = 0f; !turned && HasScreen(model) && context.WillExecActing; frame += 60 * Director.DeltaTime * context.TimeScale)
        {
            Follow((int)frame);
            yield return null;
        }
        TurnOver();
        yield return Arrival(leads);

        bool Follow(int frame)
        {
            if (spoken < Voices.Length && frame >= Voices[spoken].Frame)
                FightUtil.FightVoicePlay(context.Players[Voices[spoken].Index], Voices[spoken++].Voice);
            if (frame >= TurnOverFrame) TurnOver();
            return true;
        }

        void TurnOver()
        {
            if (turned) return;
            turned = true;
            foreach (var card in leads) card?.AddTweener<CardTweenTurnOver>();
        }
    }

    private static void TellOrder(ModelFight model, PlayerContext player)
    {
        var label = model.NewObjectAsComponent<PreemptiveLabel>("PreemptiveLabel");
        if (label == null) return;
        GameHelper.SetParentAndResetSRT(label.Transform, model.MainLayerContext?.UnitCutIn);
        label.Transform.LocalPosition = new(-480, -400, 0);
        GameHelper.SetActive(label, true);
        label.Setup(player, 2);
    }
}
