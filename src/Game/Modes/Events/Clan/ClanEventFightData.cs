using Client.DataModel.Tables;
using Client.Scenes.Fight;
using Nexa;

namespace Client.Scenes.Menus.ClanEvent;

/// <summary>A grade of the fighter's fights: the story opens it, and the number of fights a day is limited.</summary>
/// <param name="record">Its row.</param>
/// <param name="grade">What the player has done there.</param>
/// <param name="model">Knows how far the story is.</param>
public sealed class ClanEventFightData(ClanEventFightDeckRecord record, GetClanEventListResponse.ClanEventGradeListParam grade, ModelClanEvent model)
    : EventFightData(FightType.ClanEvent, record.Id, model.CharacterId, new(record))
{
    public override string FightLevel => GameData.GetDifficulyLabelString(record.Difficulty);
    public override int Difficulty => record.Difficulty;
    public override long[] MissionId => record.MissionId;
    public override bool[] IsAchievementList { get; } = [grade.MissionCleared1, grade.MissionCleared2, grade.MissionCleared3];
    public override (long Id, int Count)[] Dropitems =>
        [.. (GameData.ClanEventDropItemTable?.Records ?? []).Where(drop => drop.DropItemId == record.DropItemId).DistinctBy(drop => drop.ItemId)
            .Select(drop => (drop.ItemId, drop.Count))];
    public override long ChallengeItemId => model.TicketId;
    public override int ChallengeItemConsumption => record.ChallengeItemConsumption;
    public override bool IsLock => record.StoryLevel > model.StoryLevel;
    public override string UnlockCondition => GameData.GetLocalizedTextWithFormat("CLAN_EVENT_UNLOCK", record.StoryLevel);
    public override string Rules => GameData.GetSpecialRules(record.FightRule, record.PowerAdjust);
    public override int? FightsLeft => record.DailyFightCount > 0 ? (int)Math.Max(record.DailyFightCount - grade.DailyFightCount, 0) : null;
    public override string? QuickFightLockCondition =>
        !(Server.Common.gv.Instance?.My?.Fg >= QuickFights.FirstGrade)
            ? GameData.GetLocalizedText("HOME_CHARACTERFIGHT_OPEN_FG_CONDITION", QuickFights.FirstGrade)
        : !record.EnableQuickFight || !IsAllAchievement ? GameData.GetLocalizedText("FIGHTERS_STARS_FIRST")
        : null;

    public override SettingData SettingQuickFight_(string sessionId)
    {
        var settings = base.SettingQuickFight_(sessionId);
        (settings.Level, settings.Point) = ((int)model.StoryLevel, (int)model.StoryPoint);
        return settings;
    }
}
