using Plinth.Media;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

public sealed partial class SceneFight
{
    /// <summary>Each side's turn has music of its own.</summary>
    private StateStackResult SqStateRequestBgm(StateStack s)
    {
        s.Pull();
        if (!Context.InDealProgress)
        {
            var cue = Context.InMulliganProgress ? "bgm_mulligan" : Context.TurnPlayer.IsOwner ? "bgm_mainphase" : "bgm_mainphase_enemy";
            MusicManager.RequestPlay("bgm", cue, CueingType.Cliff, 0.25f);
        }

        return StateStackResult.Continue;
    }
}
