using Client.Scenes.FightResult;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>Several fights settled in a moment: the result screen tells the server, and shows them.</summary>
public sealed partial class LayerEventFightDetail
{
    [Scene] private SceneObject? _quickFightEffect;
    [Scene] private Graphic? _quickFightEffectCircle;
    [Scene] private Animator? _quickFightEffectAnimator;

    private StateStackResult StateQuickFightCount_(StateStack s)
    {
        if (s.Phase++ == 0)
        {
            MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, _model.LoadedLayerMap, _model.Screens.Bundle, _model.Screens.FightCount, true, true, _model.ResultDialog, _model.UICamera, _fight, _model.Tickets);
            return StateStackResult.Yield;
        }

        var count = _model.ResultDialogButtonId == DialogButtonId.Button1 ? _model.ResultDialogSelectId : 0;
        _model.ResultDialog.ResetResult();
        s.Pull();
        if (count > 0) s.Push(CoQuickFight(s, count));
        return StateStackResult.Yield;
    }

    private IEnumerator CoQuickFight(StateStack s, int count)
    {
        SharedStateDelegates.PushStateRequestStartFightApi(s, _fight.Type, _fight.Id, 0, true, count, 0, 0, 0);
        yield return null;
        var (reply, error) = (s.Reply, (ErrorCode)s.Error);
        MenuStateDelegates.PushStateSoftwareResetByRebootError(s, reply);
        if (reply != 0) yield break;
        if (error is ErrorCode.Already_Finished_Clan_Event or ErrorCode.Already_Finished_Season) Leave(s, EventExit.Over);
        if (error != 0 || GameData.Answer<StartFightResponse>()?.FightSessionId is not { } session) yield break;

        _quickFightEffectCircle?.Color = GameData.ClanTable?[GameData.CharacterIdToClanId(_fight.CharacterId)]?.ImageColor.ToColor() ?? Color.White;
        GameHelper.SetActive(_quickFightEffect, true);
        yield return null;
        while (_clicked.Id != LayerEventFightDetailButtonId.QuickEffectSkip && _quickFightEffectAnimator?.State.Time < 1) yield return null;
        ModelFightResult.SetFightSettingData(_fight.QuickSettings(session));
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.FightResult, 0.05f, 0, null, null, true, false, TransitionCheck.All);
        yield return null;
    }
}
