using Plinth.Media.Middleware;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>From one arrival at the start to the next, tokens may count more: the town is lit, the tune gets drums, and each square pays by the rate.</summary>
public sealed partial class LayerSeasonEventTop
{
    private const float MusicFade = 0.25f;

    [Scene] private SceneObject? _feverSign;
    [Scene] private Label? _feverLabel;

    /// <summary>Opens the wheel and waits until it has stopped: nobody can roll before that.</summary>
    private IEnumerator StateFeverStart_(StateStack s)
    {
        yield return StateTipsView_(s, TipsStepId.FeverTime, TipsStepFlag.FeverTime);
        LayerSeasonEventFeverTime.Open(s, this);
        yield return null;
        if (Model!.CheckFeverTime) StartFever_();
    }

    private void StartFever_()
    {
        PlaySound_(SeasonEventDefines.CueStartFeverName);
        SetFeverState_(startFever: true);
    }

    /// <summary>The fever ends at the start. After a won fight the model already has the next fever's rate, which is kept.</summary>
    private void EndFever_()
    {
        if (Stage.FeverEffect.Rate == 0) return;
        PlaySound_(SeasonEventDefines.CueEndFeverName);
        if (!Model!.IsWinFightThisCircuit) Model.ResetFeverTime();
        Stage.FeverEffect.EndFever();
        ChangeFeverToken_(1);
        PlayBgm_();
    }

    /// <param name="startFever">It begins now; otherwise it has been going on while the player was away.</param>
    private void SetFeverState_(bool startFever)
    {
        Stage.FeverEffect.SetFeverState(Model!.FeverTimeRate, startFever);
        ChangeFeverToken_(Model.FeverTimeRate);
        PlayBgm_();
    }

    private void ChangeFeverToken_(int rate)
    {
        foreach (var square in Stage.SquareEntityDic.Values) square.SettingFeverTime(rate);
        GameHelper.SetActive(_feverSign, rate >= SeasonEventDefines.MinRate);
        _feverLabel?.Text = GameData.GetLocalizedText("SEASON_EVENT_FEVER", rate);
    }

    /// <summary>Plays the board's tune. Until the boss is seen in the light, all is quiet.</summary>
    private void PlayBgm_()
    {
        if (StoryPrizeActionStatus == StoryPrizeActionStatusType.ClearStil) return;
        var record = Model!.EventRecord;
        var tune = (Stage.FeverEffect.Rate > 0 ? record?.FeverBGM : record?.BGM) ?? "";
        if (tune != "") MusicManager.RequestPlay(SeasonEventDefines.CueSheetName, tune, CueingType.Cliff, MusicFade);
    }
}
