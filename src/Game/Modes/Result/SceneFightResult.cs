using Client.Scenes.Fight;
using Client.Scenes.Menus;
using Client.Scenes.Parcels;
using Nexa;
using Server.Common;

namespace Client.Scenes.FightResult;

/// <summary>Every fight that is worth something ends here. The server learns of it only once; usually the fight has already reported its end.</summary>
public sealed class SceneFightResult : SceneMenuBase
{
    private const string Title = "ファイトデータが見つかりません", Message = "ファイトデータが見つからなかった為\nホーム画面へ戻ります。", Button = "OK";

    public ModelFightResult? ModelFightResult => Model as ModelFightResult;

    protected override void Initialize(StateStack s)
    {
        base.Initialize(s);
        // A fight leaves without a cover, and nobody should see the result being laid out.
        TransitionController.ITransition?.SetRatio(1);
        LeaveOnlineRoom();
    }

    /// <summary>The fight's record, or null if its setup or statistics are missing.</summary>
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
        // While the server is still waiting for a fight's end, any answer stored here belongs to an older fight.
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
        LayerMenuDialog.Open(s, this, new()
        {
            Title = GameData.GetFixedText(Title),
            Body = GameData.GetFixedText(Message),
            Format = DialogFormat.DefaultM,
            BackKey = DialogButtonId.Button1,
            Buttons = [Button],
        });
        yield return null;
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Home);
        yield return null;
    }

    /// <summary>Shows a result without a fight, or starts a fight on the server now.</summary>
    private static void Play(StateStack s, ResultReplay replay)
    {
        replay.Lay();
        if (replay.Start is [var type, var id, var id2, var deck, var count])
            SharedStateDelegates.PushStateRequestStartFightApi(s, (FightType)type, id, deck, count > 0, (int)Math.Max(1, count), id2: id2);
    }

    /// <summary>Opens the screen, which from then on works and leaves by itself.</summary>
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
