using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What happens from "take" until the seal has risen.</summary>
public sealed partial class LayerMenusQuest
{
    public const string DialogTitleReceiveSuccess = "HOME_QUEST_DIALOG_TITLE_QUEST_RECEIVE_SUCCESS",
        DialogBodyReceiveSuccess = "HOME_QUEST_DIALOG_BODY_RECEIVE_SUCCESS";

    private IEnumerator CoReceiveQuestReward_(StateStack s, long[] questIds)
    {
        if (Guide.IsStepRunning)
        {
            Guide.HideSubStepInstruction();
            s.Push(StateTutorial_(s));
        }

        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestReceiveQuestRewardApi(level, questIds));
        if (s.Error != 0) yield break;

        List<gv.UserQuest> quests = [.. gv.Instance!.UserQuestList ?? []];
        var fg = gv.Instance.My!.Fg;
        SetQuestList(quests, fg);
        string[]? before = null;
        if (CanFgGradeUp)
        {
            before = StaminaNow;
            yield return CoUpgrade(s);
            if (s.Error != 0) before = null;
        }

        SoundManager.Play("result", "item_get");
        // The rows get their objects when the list ticks.
        yield return null;
        var stamped = QuestInfoRecordList.Select(quest => quest.Entity).OfType<UIQuestInfoItem>().Where(row => row.NeedPlayClearAnimation).ToArray();
        while (stamped.Any(row => row.IsPlayingClearAnimation)) yield return null;
        yield return CoLocalFade_(isOut: true);
        // If the new grade brings a gift, its dialog shows these rewards, too.
        var withLevel = before != null && NextFightersGradeRecord is { ItemId: > 0 } ? RewardsOf(questIds) : [];
        if (withLevel.Count == 0) ShowItemDialog(s, questIds, DialogTitleReceiveSuccess, DialogBodyReceiveSuccess, isBlackFrame: true);
        yield return null;

        SetQuestList(quests, fg);
        _questScrollView?.ApplyResetContent();
        yield return CoLocalFade_(isOut: false);
        var rising = SoundManager.PlayCommon("gauge_increase");
        UpdateFgGauge(animation: true);
        while (IsFgGaugeUpdating) yield return null;
        rising.Stop();
        ShowGaugeCaption();
        Model!.MenuHeader?.UpdateNextQuest();
        if (before == null) yield break;
        SoundManager.Play("result", "shp_get");
        s.Push(StateFightersGradeGradeUp_(s, before, withLevel));
        yield return null;
    }

    /// <summary>Fades the list out or back in, and waits for it.</summary>
    private IEnumerator CoLocalFade_(bool isOut)
    {
        if (_fadeAnimator == null) yield break;
        var from = _fadeAnimator.State.Hash;
        _fadeAnimator.Set("FadeOut", isOut);
        while (_fadeAnimator.State is var now && (now.Hash == from || now.Time <= 1)) yield return null;
    }
}
