using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A quest or mission in a list: the player's progress, what it gives, and where it can be done.</summary>
public sealed class QuestInfoRecord : CircularRecordMenu
{
    /// <summary>The screen for each kind of fight.</summary>
    private static readonly Dictionary<FightType, (QuestJumpId Jump, TutorialScene Opens)> FightJumps = new()
    {
        [FightType.None] = (QuestJumpId.FightTop, TutorialScene.FightTop),
        [FightType.Friend] = (QuestJumpId.FightTop, TutorialScene.FightTop),
        [FightType.Shop] = (QuestJumpId.FightTop, TutorialScene.FightTop),
        [FightType.ShopSenior] = (QuestJumpId.FightTop, TutorialScene.FightTop),
        [FightType.Rank] = (QuestJumpId.RankFight, TutorialScene.FightTop),
        [FightType.Story] = (QuestJumpId.StoryTop, TutorialScene.Story),
        [FightType.Character] = (QuestJumpId.CharacterFightTop, TutorialScene.CharacterFight),
        [FightType.SeasonQualifying] = (QuestJumpId.SeasonEventTop, TutorialScene.EventBanner),
        [FightType.SeasonFinalGame] = (QuestJumpId.SeasonEventTop, TutorialScene.EventBanner),
        [FightType.ClanEvent] = (QuestJumpId.ClanEventTop, TutorialScene.EventBanner),
        [FightType.ElementalEvent] = (QuestJumpId.ElementalEventTop, TutorialScene.EventBanner),
        [FightType.Training] = (QuestJumpId.Training, TutorialScene.TrainingFight),
    };

    /// <summary>The server's kind of quests that belong to an event.</summary>
    public const int EventQuest = 4;

    private readonly long _id;

    public QuestInfoRecord(gv.UserQuest? serverData, QuestRecord quest, ItemKit? itemKit, Action<long>? callback, bool isRecievedBefore)
        : this(serverData, quest.Id, quest.Order, quest.Times, quest.QuestItemGroupId, itemKit, callback, isRecievedBefore)
    {
        Caption = GameData.GetQuestCondition(quest);
        SetQuestJumpSettings(quest.Condition, quest.SubCondition);
    }

    public QuestInfoRecord(gv.UserQuest? serverData, EventQuestRecord quest, ItemKit? itemKit, Action<long>? callback, bool isRecievedBefore)
        : this(serverData, quest.Id, quest.Order, quest.Times, quest.QuestItemGroupId, itemKit, callback, isRecievedBefore)
    {
        Caption = GameData.GetQuestCondition(quest);
        SetQuestJumpSettings(quest.Condition, quest.SubCondition);
    }

    private QuestInfoRecord(
        gv.UserQuest? serverData, long id, int order, int times, long rewards, ItemKit? itemKit, Action<long>? callback, bool isRecievedBefore)
    {
        PrefabKey = "QuestInfo";
        (ServerData, _id, Order, Times) = (serverData, id, order, times);
        var items = (GameData.QuestItemTable?.Records ?? []).FindAll(item => item.QuestItemGroupId == rewards);
        // A tap on a single reward shows that item, a tap on one of several shows all of the quest's.
        Action<long>? tell = items.Count > 1 && callback != null ? _ => callback(id) : callback;
        ItemIconRecordList = [.. items.Select(item => new QuestItemIconWindowRecord(item.Type, item.ItemId, item.Count, itemKit, tell))];
        IsRecievedBefore = serverData != null && isRecievedBefore && serverData.IsReceived;
    }

    public gv.UserQuest? ServerData { get; }
    public int Order { get; }
    /// <summary>How often it has to be done.</summary>
    public int Times { get; }
    public List<QuestItemIconWindowRecord> ItemIconRecordList { get; }
    public string Caption { get; } = "";
    /// <summary>Below 1 when nothing leads to it.</summary>
    public int JumpId { get; private set; }
    /// <summary>The fighter grade that opens the place where it is done.</summary>
    public int UnlockFG { get; private set; }
    /// <summary>The quest's reward was taken before this list was made.</summary>
    public bool IsRecievedBefore { get; }

    public long QuestId => ServerData?.QuestId ?? _id;
    public int QuestType => ServerData?.QuestType ?? 2;
    public bool IsOfEvent => QuestType == EventQuest;
    public bool IsRecieved => ServerData?.IsReceived == true;
    public bool IsCleared => ServerData?.IsClear == true;
    public bool CanReceive => IsCleared && !IsRecieved;
    public long CurrentAchivementCount => ServerData == null ? 0 : IsCleared ? Times : ServerData.Count;
    public bool IsLocked => (gv.Instance?.My?.Fg ?? 0) < UnlockFG;

    /// <summary>Numbered quests come first, by number; then by id.</summary>
    public static IEnumerable<QuestInfoRecord> Sorted(IEnumerable<QuestInfoRecord> quests) =>
        quests.OrderBy(quest => quest.Order <= 0).ThenBy(quest => quest.Order).ThenBy(quest => quest.QuestId);

    private void SetQuestJumpSettings(int condition, long[] subCondition)
    {
        if (GameData.QuestConditionTable?[condition] is not { } row) return;
        (JumpId, var opens) = (row.JumpId, (long)row.OpenScenesId);
        if (JumpId == (int)QuestJumpId.FigthSelect)
        {
            if (!FightJumps.TryGetValue((FightType)subCondition.ElementAtOrDefault(1), out var place)) return;
            (JumpId, opens) = ((int)place.Jump, (long)place.Opens);
        }
        else if (JumpId == (int)QuestJumpId.CharacterFightTop && IsMetInStoryOnly(subCondition.ElementAtOrDefault(0)))
        {
            (JumpId, opens) = ((int)QuestJumpId.StoryTop, (long)TutorialScene.Story);
        }

        UnlockFG = GameData.OpenScenesTable?[opens]?.OpenFG ?? 0;
    }

    /// <summary>A character without grades has no window in the fighters' house, whatever the clan.</summary>
    private static bool IsMetInStoryOnly(long character) =>
        GameData.CharacterTable?[character] != null && GameData.CharacterFightDeckTable?.Records.Exists(grade => grade.CharacterId == character) == false;
}

/// <summary>One of the things a quest gives.</summary>
public sealed class QuestItemIconWindowRecord : CircularRecordMenu
{
    public QuestItemIconWindowRecord(int itemType, long itemId, int itemCount, ItemKit? itemKit, Action<long>? callback)
    {
        PrefabKey = "QuestReward";
        (ItemType, ItemId, ItemCount, ItemKit, Callback) = (itemType, itemId, itemCount, itemKit, callback);
    }

    public int ItemType { get; set; }
    public long ItemId { get; set; }
    public int ItemCount { get; set; }
    public ItemKit? ItemKit { get; set; }
    public Action<long>? Callback { get; set; }
}
