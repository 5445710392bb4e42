using Client.Scenes.FightResult;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>Several fights settled in a moment: the result screen reports them to the server and shows them.</summary>
public partial class LayerEventFightDetail
{
    [Scene] private SceneObject? _quickFightEffect;
    [Scene] private Graphic? _quickFightEffectCircle;
    [Scene] private Animator? _quickFightEffectAnimator;

    /// <summary>The server's answer when the event is over.</summary>
    protected virtual ErrorCode AlreadyFinished => ErrorCode.Already_Finished_Clan_Event;
    /// <summary>Any other refusal, except for too little stamina, means that this screen is out of date.</summary>
    protected virtual bool GoesHomeWhenRefused => false;

    private IEnumerator StateQuickFightCountIdle_(StateStack s)
    {
        var answer = LayerEventFightCount.Open(s, this, _fight);
        yield return null;
        if (answer is { Button: DialogButtonId.Button1, Choice: > 0 }) yield return StateQuickfight_(s, answer.Choice);
    }

    private IEnumerator StateQuickfight_(StateStack s, int count)
    {
        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestStartFightApi(level, _fight.FightType, _fight.Id, 0, isQuickFight: true, fightCount: count));
        var error = (ErrorCode)s.Error;
        if (error == AlreadyFinished) Leave(s, EventExit.AlreadyFinishedEvent);
        else if (error is not (ErrorCode.None or ErrorCode.Not_Enough_Stamina) && GoesHomeWhenRefused)
        {
            MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Home, new(MenuScenes.Home));
            yield return null;
        }
        else
        {
            ComputerFight.Explain(s, this, error);
        }

        if (error != 0 || GameData.Answer<StartFightResponse>()?.FightSessionId is not { } session) yield break;

        _quickFightEffectCircle?.Color = GameData.ClanTable?[GameData.CharacterIdToClanId(_fight.CharacterId)]?.ImageColor.ToColor() ?? Color.White;
        GameHelper.SetActive(_quickFightEffect, true);
        yield return null;
        while (Clicked.Id != LayerEventFightDetailButtonId.QuickEffectSkip && _quickFightEffectAnimator?.State.Time < 1) yield return null;
        ModelFightResult.SetFightSettingData(_fight.SettingQuickFight_(session));
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.FightResult, showUnitLoading: false);
        yield return null;
    }
}
