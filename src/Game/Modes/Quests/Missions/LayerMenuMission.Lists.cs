using Server.Common;
using Server.Utility;

namespace Client.Scenes.Menus;

/// <summary>Which missions each tab lists: what can be received, what is open, what is done.</summary>
public sealed partial class LayerMenuMission
{
    public enum MissionFilterTypeId { None, All, NotClan, SelectClan }

    /// <summary>Conditions about a clan that may accept any clan.</summary>
    private static readonly int[] OpenClanConditions = [1, 15, 16];

    public Dictionary<MissionType, List<QuestInfoRecord>> CurrentQuestRecordDictionary { get; } = [];
    public List<SortTypeClanRecord> FilterTypeClanRecordList { get; } = [];
    /// <summary>The chosen clan; -1 for all, 0 for missions without a clan.</summary>
    public long SelectedClanId { get; private set; } = -1;

    public static (int Hours, int Minutes) LeftOfDay(DateTime now)
    {
        var day = now.AddHours(-Defines.DateChangeHour);
        return (23 - day.Hour, 59 - day.Minute);
    }

    /// <summary>True when the filter hides a mission.</summary>
    public static bool IsQuestFilter(int condition, long clan, MissionFilterTypeId filter, long wanted) => filter switch
    {
        MissionFilterTypeId.NotClan => QuestConditionHelper.IsOfClan(condition) && !(clan == 0 && OpenClanConditions.Contains(condition)),
        MissionFilterTypeId.SelectClan => !QuestConditionHelper.IsOfClan(condition) || clan != wanted,
        _ => false,
    };

    private void SetMissionList(MissionType[] tabs)
    {
        foreach (var tab in tabs)
        {
            var quests = (gv.Instance?.UserQuestList ?? []).Where(quest => TabOf(quest) == tab).Select(RecordOf).OfType<QuestInfoRecord>()
                .Where(quest => tab != MissionType.Achievement || !IsHidden(quest)).ToArray();
            var ready = quests.Where(quest => quest.CanReceive).ToArray();
            var open = quests.Where(quest => !quest.IsCleared);
            var done = quests.Where(quest => quest is { IsCleared: true, CanReceive: false });
            CurrentQuestRecordDictionary[tab] = [.. Sorted(ready), .. Sorted(open), .. Sorted(done)];
            var place = tab - MissionType.Daily;
            _scrollViews[place].SetRecords(CurrentQuestRecordDictionary[tab]);
            _scrollViews[place].ApplyResetContent();
            _badges[place].SetNumber(ready.Length);
        }

        foreach (var button in _allReceiveButtons) button.Interactable = Array.Exists(Tabs, HasReward);
        var (hours, minutes) = LeftOfDay(Director.CurrentTime);
        if (_dailyResetRemainingTime != null) _dailyResetRemainingTime.Text = GameData.GetLocalizedTextWithFormat("HOME_QUEST_DAILY_TIMELIMIT", hours, minutes);
    }

    private static MissionType TabOf(gv.UserQuest quest) =>
        quest.QuestType == QuestInfoRecord.EventQuest && GameData.EventQuestTable?[quest.QuestId]?.DailyResetFlag == true
            ? MissionType.Daily
            : (MissionType)quest.QuestType;

    private QuestInfoRecord? RecordOf(gv.UserQuest quest) =>
        quest.QuestType == QuestInfoRecord.EventQuest
            ? GameData.EventQuestTable?[quest.QuestId] is { } @event ? new(quest, @event, Model!.GetItemKit(), OnClickedItemThumbnail, true) : null
            : GameData.QuestTable?[quest.QuestId] is { } row ? new(quest, row, Model!.GetItemKit(), OnClickedItemThumbnail, true) : null;

    private static IEnumerable<QuestInfoRecord> Sorted(IEnumerable<QuestInfoRecord> quests) =>
        QuestInfoRecord.Sorted(quests).OrderBy(quest => !quest.IsOfEvent);

    private bool IsHidden(QuestInfoRecord quest)
    {
        var (condition, sub, _) = TermsOf(quest.QuestId);
        return FilterTypeClanRecordList.ElementAtOrDefault(ClickedFilterIndex) is { } filter
            && IsQuestFilter(condition, sub.ElementAtOrDefault(0), (MissionFilterTypeId)filter.QuestSortTypeId, filter.ClanId);
    }

    private void FillFilter()
    {
        FilterTypeClanRecordList.Clear();
        FilterTypeClanRecordList.Add(new(null, 0, GameData.GetLocalizedText("HOME_QUEST_SORT_TYPE_ALL"), SelectedClanId < 0, (int)MissionFilterTypeId.All));
        FilterTypeClanRecordList.Add(new(
            null, 0, GameData.GetLocalizedText("HOME_QUEST_SORT_TYPE_NOT_CLAN"), SelectedClanId == 0, (int)MissionFilterTypeId.NotClan));
        FilterTypeClanRecordList.AddRange(
            from clan in GameData.ClanDataTable?.Records ?? []
            where clan.Id != MenuDefines.ElementalClanId && ClanHelper.WithinClanDate(clan.Id)
            orderby clan.Id
            let icon = Model!.SpritePool.GetSpriteFromAtlas(GameData.ClanIdToClanIconAssetName(clan.Id), _clanIconSpriteAtlas)
            let name = GameData.GetLocalizedText(clan.NameId)
            select new SortTypeClanRecord(icon, clan.Id, name, clan.Id == SelectedClanId, (int)MissionFilterTypeId.SelectClan));
        _clanNameScrollView?.SetRecords(FilterTypeClanRecordList);
    }

    private void ShowFilter()
    {
        var filter = FilterTypeClanRecordList[ClickedFilterIndex];
        SelectedClanId = ClickedFilterIndex == 0 ? -1 : filter.ClanId;
        if (_filterClanNameLabel != null) _filterClanNameLabel.Text = filter.ClanName;
        if (_clanColorImage != null) _clanColorImage.Color = GameData.ClanTable?[filter.ClanId]?.ImageColor.ToColor() ?? Color.Clear;
    }
}

/// <summary>A line of the missions' filter.</summary>
public sealed class UISortTypeClanItem : CircularEntityMenu
{
    [Scene] private Image? _clanIcon;
    [Scene] private Label? _nameLabel;
    [Scene] private SceneObject? _chosenObject;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        var clan = (SortTypeClanRecord)Record!;
        if (_clanIcon != null) (_clanIcon.Sprite, _clanIcon.Enabled) = (clan.ClanIcon, clan.ClanIcon != null);
        if (_nameLabel != null) _nameLabel.Text = clan.ClanName;
        GameHelper.SetActive(_chosenObject, clan.IsSelect);
    }
}
