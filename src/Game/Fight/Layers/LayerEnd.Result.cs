using Client.Scenes.Adventure;
using Client.Scenes.FightResult;
using Nexa;

namespace Client.Scenes.Fight;

/// <summary>Reports the result to the server. Once the server knows it, the files for resuming the fight are deleted.</summary>
public sealed partial class LayerEnd
{
    /// <summary>Longer than anybody needs to notice that a fight is over.</summary>
    private const float AgreeSeconds = 10;

    private IEnumerator CoStateRequestApi_()
    {
        if (Context!.IsDebugFight || Context.IsFriendFight || Context.IsTutorialFight || Context.IsExtraFight || Context.Settings is not { P1: { } player } settings) yield break;
        var data = Context.P1.CollectedData;
        data.Apply(Context, Context.P1);
        yield return CoHearLoser();
        var request = new ResultFightRequestApiData();
        request.SetCollectedData(player.SessionId, settings, data);
        var outcome = Fsm.Top;
        SharedStateDelegates.PushStateRequestResultFightApi(Fsm, request);
        yield return null;
        if (outcome.Error == 0 && GameData.Answer<ResultFightResponse>() is { } answer) KeptResult.Keep(settings, data, answer);
        if (outcome.Error == 0 && Context.Settings.FightType == FightType.Story) ForwardStory();
        if ((ErrorCode)outcome.Error is ErrorCode.None or ErrorCode.Invalid_Fight_Session_Id) FightUtil.DeleteFightDataFiles();
    }

    /// <summary>The server accepts a victory only if the opponent has left or has reported the defeat. The opponent's client may be a moment behind.</summary>
    private IEnumerator CoHearLoser()
    {
        for (var left = AgreeSeconds; left > 0 && HasWon && Model!.OppoRoomsPlayer != null && Model.VerdictOf(Context!.P2) < 0; left -= Director.DeltaTime)
            yield return null;
    }

    /// <summary>From now on the episode continues after its fight, even after an interruption.</summary>
    private static void ForwardStory()
    {
        ModelAdventure.MainStoryData?.ForwardProgress();
        if (ModelAdventure.HasInterruptedData) ModelAdventure.SetInterruptedData();
    }
}
