using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Announces a phase; the phase itself changes with <see cref="CommandEndOfPhase"/>.</summary>
public sealed class CommandChangePhase : CommandBase
{
    public FightPhase FightPhase;
    public int PreemptiveId = -1;

    public CommandChangePhase() { }
    public CommandChangePhase(FightPhase fightPhase, int preemptiveId) => (FightPhase, PreemptiveId) = (fightPhase, preemptiveId);

    public override CommandId Id => CommandId.ChangePhase;

    protected override void Fields(IForm f)
    {
        f.Known("FightPhase", ref FightPhase);
        f.Int("PreemptiveId", ref PreemptiveId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var player = context.PreemptiveIdToPlayer(PreemptiveId);
        if (player == null) yield break;
        if (FightPhase == FightPhase.Stand) FightUtil.FightVoicePlay(player, "StandDraw");
        if (FightPhase == FightPhase.Battle && context.IsTrainingFight) FightUtil.FightVoicePlay(player, "BattlePhase");
        if (FightPhase is >= FightPhase.Stand and <= FightPhase.End and not FightPhase.Draw) SoundManager.PlayFight("phase_change");
        foreach (var text in Banners(player)) AddBannerLog(model.LogManager, player, text);
        yield return null;
    }

    private string[] Banners(PlayerContext player) => FightPhase switch
    {
        FightPhase.Stand => [player.IsOwner ? "FIGHT-LOG-SELF_TURN" : "FIGHT-LOG-OPPO_TURN", "FIGHT-LOG-PHASE_STAND"],
        FightPhase.Ride => ["FIGHT-LOG-PHASE_RIDE"],
        FightPhase.Main => ["FIGHT-LOG-PHASE_MAIN"],
        FightPhase.Battle => ["FIGHT-LOG-PHASE_BATTLE"],
        _ => [],
    };

    public override string ToString() => $"{base.ToString()}, phase:{FightPhase}, preemptiveId:{PreemptiveId}";
}
