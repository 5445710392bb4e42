using Client.Scenes.Menus;

namespace Client.Scenes.FightResult;

/// <summary>Clan events: their fights carry on a story, point by point.</summary>
public sealed partial class LayerFightResultTop
{
    [Scene] private SceneObject? _clanEventRoot;
    [Scene] private Image? _clanEventCharacterSkin;
    [Scene] private Label? _clanEventWord, _clanEventGaugeParcent;
    [Scene] private UIGauge? _clanEventStoryGauge;

    private IEnumerator StateShowClanEventResult_(StateStack s)
    {
        yield return StateClanEventGauge_(s);
        yield return CoDropsAndMissions();
        _isLast = true;
        yield return CoWaitForButton(s, FightResultButtonId.OkButton, FightResultButtonId.BackHome);
    }

    private IEnumerator StateShowQuickClanEventResult_(StateStack s)
    {
        yield return CoQuickFights(s);
        yield return StateClanEventGauge_(s);
        yield return CoWaitForButton(s, FightResultButtonId.OkButton, FightResultButtonId.BackHome);
    }

    private IEnumerator StateClanEventGauge_(StateStack s)
    {
        if (GameData.ClanEventTable?[ClanEventId] is not { } happening) yield break;
        var levels = GameData.ClanEventStoryLevelTable?.Records.FindAll(row => row.GroupId == happening.StoryLevelGroupId) ?? [];
        if (StoryStep.Of(levels, Settings.Level, Settings.Point, Answer.DropStoryPoint) is not { } step) yield break;

        ShowFace(_clanEventCharacterSkin, Settings.P2!.ClanId);
        var goesOn = Answer.DropStoryPoint > 0 || step.To >= 1;
        _clanEventWord?.Text = GameData.GetLocalizedText(goesOn ? "FIGHT_RESULT_CLAN_EVENT_GOES_ON" : "FIGHT_RESULT_CLAN_EVENT_WAITS");
        GameHelper.SetActive(_clanEventRoot, true);
        var isRisen = step.Level > Settings.Level;
        yield return CoStateClanEventGauge(step.From, isRisen ? 1 : step.To);
        if (!isRisen) yield break;
        // On the last level the gauge stays full, as on the event's own screen.
        if (step.To < 1) yield return CoStateClanEventGauge(0, step.To);
        var tells = GameData.ClanEventStoryTable?.Records.Exists(row => row.GroupId == happening.StoryGroupId && row.StoryLevel == step.Level) == true;
        MenuStateDelegates.PushStateShowDialog(s, this, tells ? "MENUS_CLAN_EVENT_RESULT_OPEN_LEVEL_AND_STORY" : "MENUS_CLAN_EVENT_RESULT_OPEN_LEVEL");
        yield return null;
    }

    private IEnumerator CoStateClanEventGauge(float from, float to)
    {
        Pace.Begin();
        return Pace.Count(from == to ? 0 : Rolls, t =>
        {
            var gauge = from + (to - from) * t;
            _clanEventStoryGauge?.SetValue(gauge);
            _clanEventGaugeParcent?.Text = GameData.GetLocalizedText("FIGHT_RESULT_CLAN_EVENT_STORY_POINT_PARCENT", (int)(gauge * 100));
        });
    }
}
