using Client.DataModel.Tables;
using ServerEntry = Nexa.GetExtraFightListResponse.UserExtraFightListParam;

namespace Client.Scenes.Menus;

public enum ExtraFightAchievementState { None, New, Clear }

/// <summary>A lesson or a challenge.</summary>
public class ExtraFightRecord : CircularRecordMenu
{
    public ExtraFightRecord(ServerEntry entry, string nameId, string descId, ItemDialogRecord reward, ItemKit? kit, Action<long> action)
    {
        PrefabKey = "ExtraFight";
        (Id, Caption, Body) = (entry.ExtraFightId, GameData.GetLocalizedText(nameId), GameData.GetLocalizedText(descId));
        (ItemDialogRecord, ItemKit, Action) = (reward, kit, action);
        AchievementState = entry.IsClear ? ExtraFightAchievementState.Clear : entry.IsNew ? ExtraFightAchievementState.New : ExtraFightAchievementState.None;
    }

    public long Id { get; }
    public string Caption { get; }
    public string Body { get; }
    public ItemDialogRecord ItemDialogRecord { get; }
    public ItemKit? ItemKit { get; }
    /// <summary>Receives the reward's number when its picture is tapped.</summary>
    public Action<long> Action { get; }
    public ExtraFightAchievementState AchievementState { get; }
    public bool IsClear => AchievementState == ExtraFightAchievementState.Clear;
    /// <summary>Highlighted: the fight that the player has just tried in vain, otherwise the first one not won yet.</summary>
    public bool IsNext { get; set; }
}

/// <summary>A lesson: a position worth solving.</summary>
public sealed class LessonRecord(ServerEntry entry, TrainingRecord row, ItemKit? kit, Action<long> action)
    : ExtraFightRecord(entry, row.NameId, row.DescId, new(row.ItemType, row.ItemId, row.Count), kit, action)
{
    /// <summary>The tab, from 0.</summary>
    public int TabIndex { get; } = row.ChallengeType - 1;
}

/// <summary>A challenge: two prepared decks.</summary>
public sealed class DuelRecord(ServerEntry entry, ChallengeRecord row, ItemKit? kit, Action<long> action)
    : ExtraFightRecord(entry, row.NameId, row.DescId, new(row.ItemType, row.ItemId, row.Count), kit, action)
{
    public ChallengeRecord Row { get; } = row;
}
