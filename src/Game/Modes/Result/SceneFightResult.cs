using Client.Scenes.Fight;
using Client.Scenes.Menus;
using Client.Scenes.Parcels;
using Nexa;
using Server.Common;

namespace Client.Scenes.FightResult;

/// <summary>Every fight that is worth something ends here. The server hears of it once: mostly the fight's end has told it already.</summary>
public sealed class SceneFightResult : SceneMenuBase
{
    private const string Title = "ファイトデータが見つかりません", Message = "ファイトデータが見つからなかった為\nホーム画面へ戻ります。", Button = "OK";

    public ModelFightResult? ModelFightResult => Model as ModelFightResult;

    protected override void Initialize(StateStack s)
    {
        base.Initialize(s);
        // A fight leaves without a cover, and nobody shall see how its result is laid out.
        TransitionController.ITransition?.SetRatio(1);
        LeaveOnlineRoom();
    }

    /// <summary>The record of the fight, as far as anybody told it.</summary>
    private static ResultFightRequestApiData? Record()
    {
        if (FightResult.ModelFightResult.GetFightSettingData() is not { P1: { } player } settings) return null;
        var record = new ResultFightRequestApiData();
        if (settings.IsQuickFight) record.SetToQuickFight(player.SessionId, settings.FightType);
        else if (FightResult.ModelFightResult.GetCollectedFightData() is { } collected) record.SetCollectedData(player.SessionId, settings, collected);
        else return null;
        return record;
    }

    protected override StateStackResult StateInit(StateStack s)
    {
        s.Swap(StateResultFightApi_(s));
        return StateStackResult.Yield;
    }

    private IEnumerator StateResultFightApi_(StateStack s)
    {
        if (Model!.Take<ResultReplay>() is { } replay)
        {
            Play(s, replay);
            yield return null;
        }

        ModelFightResult!.FightData = Record();
        // As long as the server waits for a fight's end, an answer that lies here is an older one's.
        if (ModelFightResult.FightData is { } record && (GameData.Answer<ResultFightResponse>() == null || !string.IsNullOrEmpty(gv.Instance?.FightSessionId)))
        {
            SharedStateDelegates.PushStateRequestResultFightApi(s, record);
            yield return null;
            if (s.Error != 0)
            {
                MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Home);
                yield return null;
            }
        }

        if (ModelFightResult.FightData == null || GameData.Answer<ResultFightResponse>() is not { } answer)
        {
            yield return StateNotFoundFightData_(s);
            yield break;
        }

        ModelFightResult.ResultData = answer;
        GameData.RemoveApiResponse(GameData.ApiKeyOfResultFight);
        KeptResult.Keep(FightResult.ModelFightResult.GetFightSettingData()!, FightResult.ModelFightResult.GetCollectedFightData(), answer);
        FightUtil.DeleteFightDataFiles();
    }

    private IEnumerator StateNotFoundFightData_(StateStack s)
    {
        TransitionController.Uncover(0.15f);
        LayerMenuDialog.Open(
            s, this, new() { Title = Title, Body = Message, Format = DialogFormat.DefaultM, BackKey = DialogButtonId.Button1, Buttons = [Button] });
        yield return null;
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Home);
        yield return null;
    }

    /// <summary>Shows a result without a fight, or one that the server makes up now.</summary>
    private static void Play(StateStack s, ResultReplay replay)
    {
        replay.Lay();
        if (replay.Start is [var type, var id, var id2, var deck, var count])
            SharedStateDelegates.PushStateRequestStartFightApi(s, (FightType)type, id, deck, count > 0, (int)Math.Max(1, count), id2: id2);
    }

    /// <summary>From now on the screen lives, and leaves by itself.</summary>
    protected override StateStackResult StateIdle(StateStack s)
    {
        if (!s.Began) return StateStackResult.Yield;
        var way = Model!.Take<SeasonEventParcel>();
        Model.Parcel = null;
        LayerFightResultTop.Open(s, this, way);
        return StateStackResult.Yield;
    }

    [SceneCall]
    private void OnClickedSkip()
    {
        if (ModelFightResult!.ClickedId == FightResultButtonId.None) ModelFightResult.ClickedId = FightResultButtonId.Skip;
    }
}
