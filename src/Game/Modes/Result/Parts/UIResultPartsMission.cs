using Client.Scenes.Adventure;
using Client.Scenes.Menus;

namespace Client.Scenes.FightResult;

/// <summary>What the fight asked for besides a victory. Stars won before are already there; new ones are pressed into the paper.</summary>
public sealed class UIResultPartsMission : Component
{
    private const float Apart = 0.2f;

    [Scene] private Transform[] _missionAchievementBase = [];
    [Scene] private Label? _heading;
    [Scene] private Label[] _missionDetailsList = [], _missionAchievementCount = [];
    [Scene] private Transform[] _missionAchievementStarIcon = [];
    [Scene] private UIItemThumbnail[] _missionAchievementItemIcon = [];
    /// <summary>Shown once the player has the reward.</summary>
    [Scene] private SceneObject[] _missionGetIcon = [];

    private LayerFightResultTop _screen = null!;
    private bool[] _new = [];

    public void SetUp(LayerFightResultTop screen)
    {
        _screen = screen;
        var isStory = screen.Settings.FightType == FightType.Story;
        var ids = isStory && ModelAdventure.MainStoryData is { } story ? story.MissionIds : [.. screen.Settings.Missions.Select(mission => mission.Id)];
        _new = screen.Answer.IsMissionCleared ?? [];
        var cleared = ClearedNow(screen);
        var asked = false;
        for (var i = 0; i < _missionAchievementBase.Length; i++)
        {
            var mission = GameData.MissionTable?[ids.ElementAtOrDefault(i)];
            GameHelper.SetActive(_missionAchievementBase[i], mission != null);
            asked |= mission != null;
            if (mission == null) continue;
            var wasCleared = cleared.ElementAtOrDefault(i) && !_new.ElementAtOrDefault(i);
            var condition = isStory ? GameData.GetStoryMissionCondition(mission.Id) : GameData.GetMissionCondition(mission.Id);
            Show(i, new(wasCleared, condition, mission.ItemId, mission.Count));
        }

        GameHelper.SetActive(_heading, asked);
    }

    /// <summary>One star after the other, each sounding a step higher.</summary>
    public IEnumerator StartMissionAhievementEffect()
    {
        var pace = _screen.Pace;
        pace.Begin();
        var step = 0;
        for (var i = 0; i < _missionAchievementStarIcon.Length; i++)
        {
            if (!_new.ElementAtOrDefault(i) || !_missionAchievementBase[i].Object.Active) continue;
            var (star, row) = (_missionAchievementStarIcon[i], _missionAchievementBase[i]);
            GameHelper.SetActive(star, true);
            GameHelper.SetActive(_missionGetIcon[i], true);
            pace.Play("active_star", step++);
            pace.Move(Apart, t => star.LocalScale = new(2.4f - 1.4f * t), Ease.InCubic);
            // The paper gives way under the star.
            pace.Move(Apart * 2, t => row.LocalScale = new(1 - 0.05f * MathF.Sin(MathF.PI * Math.Clamp(2 * t - 1, 0, 1))), Ease.Linear);
            yield return pace.Wait(Apart);
        }

        if (step > 0) yield return pace.Wait(Apart);
    }

    private void Show(int i, CharacterMissionInfo mission)
    {
        var thing = mission.RewardItemId;
        _missionDetailsList[i].Text = mission.MissionDetails;
        _missionAchievementCount[i].Text = mission.RewardItemCount > 1 ? $"{mission.RewardItemCount:N0}" : "";
        _missionAchievementItemIcon[i].Setup(thing, _screen.Model!.GetItemKit(), () => _screen.ShowItem((int)GameData.ItemObjectIdToItemType(thing), thing));
        GameHelper.SetActive(_missionAchievementStarIcon[i], mission.ClearMission);
        GameHelper.SetActive(_missionGetIcon[i], mission.ClearMission);
    }

    /// <summary>The completed missions, from the fight's entry, which is the first one in its list. Without such a list: as before the fight.</summary>
    private static bool[] ClearedNow(LayerFightResultTop screen)
    {
        var answer = screen.Answer;
        if (answer.UserStoriesList is [var story, ..]) return [story.MissionCleared1, story.MissionCleared2, story.MissionCleared3];
        if (answer.UserCharacterFightList is [var grade, ..]) return [grade.MissionCleared1, grade.MissionCleared2, grade.MissionCleared3];
        if (answer.ClanEventGradeList is [var stage, ..]) return [stage.MissionCleared1, stage.MissionCleared2, stage.MissionCleared3];
        return [.. screen.Settings.Missions.Select(mission => mission.Cleared)];
    }
}
