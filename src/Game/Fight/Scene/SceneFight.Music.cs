using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

public sealed partial class SceneFight
{
    /// <summary>One tune, on different instruments for each side's turn. It continues from turn to turn: otherwise only its first bars would ever be heard.</summary>
    private StateStackResult SqStateRequestBgm(StateStack s)
    {
        s.Pull();
        if (!Context.InDealProgress)
        {
            var cue = Context.InMulliganProgress ? "bgm_mulligan" : Context.TurnPlayer.IsOwner ? "bgm_mainphase" : "bgm_mainphase_enemy";
            var goesOn = MusicManager.CurrentPlayer?.CueName is "bgm_mainphase" or "bgm_mainphase_enemy";
            MusicManager.RequestPlay(new("bgm", cue, CueingType.Cliff, 0.25f, 1) { GoesOn = goesOn });
        }

        return StateStackResult.Continue;
    }
}
