using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A player's window in the street. It is lit while they are online, and grows darker the longer they have been away.</summary>
public sealed class UIFriendListItem : CircularEntityMenu
{
    /// <summary>The hours of absence up to which each light lasts; the last one lasts for ever.</summary>
    private static readonly int[] Hours = [1, 24, 48];

    /// <summary>Kinds of rows with one button: its text, and what it does.</summary>
    private static readonly Dictionary<FriendEntityType, (string Text, Func<FriendRecord, OnFriendButtonClicked?> Action)> Actions = new()
    {
        [FriendEntityType.Search] = ("HOME_FRIEND_REQUEST", record => record.ButtonRequestClickedDelegate),
        [FriendEntityType.Registered] = ("HOME_FRIEND_VISIT", record => record.ButtonVisitClickedDelegate),
        [FriendEntityType.Approval] = ("HOME_FRIEND_APPROVAL", record => record.ButtonApproveClickedDelegate),
        [FriendEntityType.Decline] = ("HOME_FRIEND_DECLINE", record => record.ButtonDeclineClickedDelegate),
    };

    [Scene] private Label? _nameLabel, _titleLabel, _dateLabel, _actionLabel;
    [Scene] private Image? _emblem;
    [Scene] private Atlas? _emblemAtlas;
    [Scene] private EmblemFigure? _figure;
    /// <summary>What is visible through the window, from lit to dark.</summary>
    [Scene] private Graphic[] _inside = [];
    [Scene] private Color[] _lights = [];
    [Scene] private SceneObject? _lit, _action, _actionLight, _lock, _answers, _checkBox, _checkMark, _requested, _alreadyFriends;

    private FriendRecord? Friend => Record as FriendRecord;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Friend is { } record) SetAppearance(record);
    }

    public void SetAppearance(FriendRecord record)
    {
        var who = record.Who;
        _nameLabel?.Text = record.ShownName;
        _titleLabel?.Text = GameData.GetItemName(Server.Common.gv.ItemType.Title, who.Title);
        _dateLabel?.Text = record.SortType switch
        {
            FriendSortType.Approved => On("HOME_FRIEND_LIST_APPROVED"),
            FriendSortType.Reqested => On("HOME_FRIEND_LIST_REQUESTED"),
            _ => FriendDates.GetTextLastLoginDate(Director.CurrentTime - who.LastLoginDate),
        };
        var emblem = record.SpritePool?.GetSpriteFromAtlas(GameData.EmblemSpriteName(who.Emblem), _emblemAtlas);
        if (emblem != null) _emblem?.OverrideSprite = emblem;
        _figure?.Show(who.Emblem);
        ShowLight(Director.CurrentTime - who.LastLoginDate);
        SetAppearanceByItemType(record.ItemType);
        GameHelper.SetActive(_checkMark, record.RemoveChecked);

        string On(string format) =>
            GameData.GetLocalizedTextWithFormat(format, who.FriendRegDate.ToString(GameData.GetLocalizedText("HOME_FRIEND_LIST_DATE_TO_STRING")));
    }

    [SceneCall]
    public void OnClickedCheckbox()
    {
        if (Friend is not { } record) return;
        SoundManager.PlayCommon("select");
        record.RemoveChecked = !record.RemoveChecked;
        GameHelper.SetActive(_checkMark, record.RemoveChecked);
    }

    /// <summary>A tap anywhere has the same effect as the row's button.</summary>
    [SceneCall]
    private void OnClickedRow()
    {
        if (Friend?.ItemType == FriendEntityType.Removal) OnClickedCheckbox();
        else if (Friend?.ItemType == FriendEntityType.AlreadyFriends) Do(Friend.ButtonVisitClickedDelegate);
        else OnClickedAction();
    }

    [SceneCall] private void OnClickedAction() => Do(Actions.GetValueOrDefault(Friend?.ItemType ?? default).Action?.Invoke(Friend!));
    [SceneCall] private void OnClickedAgree() => Do(Friend?.ButtonApproveClickedDelegate);
    [SceneCall] private void OnClickedReject() => Do(Friend?.ButtonDeclineClickedDelegate);

    private void Do(OnFriendButtonClicked? action) => action?.Invoke(Friend!.DataIndex);

    private void SetAppearanceByItemType(FriendEntityType form)
    {
        var (text, _) = Actions.GetValueOrDefault(form);
        GameHelper.SetActive(_action, text != null);
        if (text != null) _actionLabel?.Text = GameData.GetLocalizedText(text);
        GameHelper.SetActive(_lock, form == FriendEntityType.Registered && !TutorialConditions.IsSceneOpend(TutorialScene.MyRoom));
        GameHelper.SetActive(_answers, form == FriendEntityType.Awaiting);
        GameHelper.SetActive(_checkBox, form == FriendEntityType.Removal);
        GameHelper.SetActive(_requested, form == FriendEntityType.Requested);
        GameHelper.SetActive(_alreadyFriends, form == FriendEntityType.AlreadyFriends);
    }

    private void ShowLight(TimeSpan away)
    {
        var step = Array.FindIndex(Hours, hours => away.TotalHours <= hours);
        var colour = _lights.ElementAtOrDefault(step < 0 ? Hours.Length : step);
        foreach (var graphic in _inside) graphic.Color = colour;
        GameHelper.SetActive(_lit, step == 0);
        // A friend's button is highlighted only while they are online and can be visited.
        GameHelper.SetActive(_actionLight, step == 0 || Friend?.ItemType != FriendEntityType.Registered);
    }
}
