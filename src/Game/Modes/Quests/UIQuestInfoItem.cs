using System.Globalization;
using Server.Utility;

namespace Client.Scenes.Menus;

/// <summary>A quest's row. One that can be received shines; finished ones are at the end, stamped.</summary>
public sealed class UIQuestInfoItem : CircularEntityMenu
{
    public const string ReceiveButtonTextId = "HOME_QUEST_RECEIVE", LimitDateFormat = "d MMMM, H:mm";

    [Scene] private Label? _captionLabel, _receiveLabel, _achievementLabel, _achievementJumpLabel, _eventLabel, _limitDateLabel, _moreLabel;
    [Scene] private Button? _receiveButton, _jumpButton;
    [Scene] private Image? _receivedImage, _lockIconImage;
    [Scene] private Animator? _clearAnimator;
    [Scene] private CircularViewerMenu? _rewardScrollView;
    [Scene] private SceneObject? _limitDateObject, _moreObject;
    [Scene] private UIGauge? _gauge;
    /// <summary>Shown instead of the quiet background while there is something to receive.</summary>
    [Scene] private SceneObject? _litObject, _quietObject;

    public bool NeedPlayClearAnimation { get; private set; }
    public bool IsPlayingClearAnimation => _clearAnimator != null && _clearAnimator.State.Time <= 1;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        var quest = (QuestInfoRecord)Record!;
        if (_captionLabel != null) _captionLabel.Text = quest.Caption;
        if (_receiveLabel != null) _receiveLabel.Text = GameData.GetLocalizedText(ReceiveButtonTextId);
        GameHelper.SetActive(_receiveButton, quest.CanReceive);
        GameHelper.SetActive(_litObject, quest.CanReceive);
        GameHelper.SetActive(_quietObject, !quest.CanReceive);
        var isDone = quest is { IsRecieved: true, IsCleared: true };
        GameHelper.SetActive(_receivedImage, isDone);
        NeedPlayClearAnimation = isDone && !quest.IsRecievedBefore;
        _clearAnimator?.Play("Open");
        SetLook(quest.CanReceive, isDone && !NeedPlayClearAnimation);
        if (NeedPlayClearAnimation) _clearAnimator?.Trigger("ClearListAnim");
        _rewardScrollView?.SetRecords(quest.ItemIconRecordList);
        // Only one reward is visible; the others can be scrolled into view.
        GameHelper.SetActive(_moreObject, quest.ItemIconRecordList.Count > 1);
        _moreLabel?.Text = $"+{quest.ItemIconRecordList.Count - 1}";
        ShowProgress(quest);
        ShowLimit(quest);
    }

    /// <summary>Sets the look again: an animator forgets its values when its list is hidden.</summary>
    protected override void OnEnable()
    {
        if (Record is QuestInfoRecord quest) SetLook(quest.CanReceive, quest is { IsRecieved: true, IsCleared: true });
    }

    private void SetLook(bool isReady, bool isDone)
    {
        _clearAnimator?.Set("IsReady", isReady);
        _clearAnimator?.Set("IsDone", isDone);
    }

    public override void Tick() => _rewardScrollView?.Tick();

    public override void Reset()
    {
        base.Reset();
        _rewardScrollView?.SetRecords([]);
    }

    private void ShowProgress(QuestInfoRecord quest)
    {
        var canJump = quest.JumpId > 0;
        GameHelper.SetActive(_jumpButton, canJump && !quest.IsCleared);
        GameHelper.SetActive(_lockIconImage, canJump && quest is { IsCleared: false, IsLocked: true });
        var (told, hidden) = canJump ? (_achievementJumpLabel, _achievementLabel) : (_achievementLabel, _achievementJumpLabel);
        GameHelper.SetActive(hidden, false);
        GameHelper.SetActive(told, !quest.IsCleared);
        if (told != null) told.Text = GameData.GetLocalizedTextWithFormat("TEXT_MESH_SLASH", quest.CurrentAchivementCount, quest.Times);
        GameHelper.SetActive(_gauge, !quest.IsCleared);
        _gauge?.SetValue(quest.CurrentAchivementCount / (float)Math.Max(quest.Times, 1));
    }

    private void ShowLimit(QuestInfoRecord quest)
    {
        GameHelper.SetActive(_limitDateObject, quest.IsOfEvent);
        if (!quest.IsOfEvent || _limitDateLabel == null) return;
        var group = GameData.EventQuestTable?[quest.QuestId]?.EventQuestGroupId;
        if (_eventLabel != null) _eventLabel.Text = QuestConditionHelper.GetEventName(group ?? 0) ?? "";
        var end = GameData.EventQuestGroupTable?.Records.Find(row => row.EventQuestGroupId == group)?.EndDate;
        _limitDateLabel.Text = Periods.Date(end ?? "") is { } date
            ? GameData.GetLocalizedText("HOME_PRESENTBOX_LIMIT_DAY", date.ToString(LimitDateFormat, CultureInfo.InvariantCulture))
            : "";
    }
}

/// <summary>One of a row's rewards. A tap shows what it is.</summary>
public sealed class UIQuestItemIconWindowItem : CircularEntityMenu
{
    [Scene] private UIItemThumbnail? _thumbnail;
    [Scene] private Label? _countLabel;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        var item = (QuestItemIconWindowRecord)Record!;
        _thumbnail?.Setup(item.ItemType, item.ItemId, item.ItemKit, () => item.Callback?.Invoke(item.ItemId));
        if (_countLabel != null) _countLabel.Text = $"{item.ItemCount:N0}";
    }

    public override void Reset()
    {
        base.Reset();
        _thumbnail?.Reset();
    }

    protected override void OnDestroyed() => Reset();
}
