namespace Client.Scenes.Menus;

/// <summary>A row of the visit screen.</summary>
public sealed class VisitUserInfoRecord(UserInfoContainer.Content content, SpritePool pictures) : CircularRecordMenu
{
    public UserInfoContainer.Content Content { get; } = content;
    public SpritePool Pictures { get; } = pictures;
}

/// <summary>A player whose room can be visited: a row of the visit screen, or the plate over a visited room. The screen handles its buttons.</summary>
public sealed class VisitUserInfo : CircularEntityMenu
{
    private const int Visit = 3;

    [Scene] private Image? _emblemImage;
    [Scene] private Atlas? _emblemAtlas;
    [Scene] private Label? _userName, _titleName, _goodCount;
    /// <summary>The buttons: ask to be friends, asked already, friends, visit.</summary>
    [Scene] private Button[] _buttons = [];

    public UserInfoContainer.Content? Content { get; private set; }

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not VisitUserInfoRecord one) return;
        SetupDirect(one.Content, one.Pictures);
        UpdateButton(Visit);
    }

    public void SetupDirect(UserInfoContainer.Content who, SpritePool pictures)
    {
        Content = who;
        _userName?.Text = who.UserName;
        _titleName?.Text = GameData.GetItemName(Server.Common.gv.ItemType.Title, who.UserTitleId);
        _emblemImage?.OverrideSprite = pictures.GetSpriteFromAtlas(GameData.EmblemSpriteName(who.EmblemId), _emblemAtlas);
        UpdateGoodCount(who.GoodCount);
        UpdateButton((int)who.FriendState);
    }

    public void UpdateButton(int index)
    {
        for (var i = 0; i < _buttons.Length; i++) GameHelper.SetActive(_buttons[i], i == index);
        if (_buttons.Length > 0) _buttons[0].Interactable = TutorialConditions.IsSceneOpend(TutorialScene.Friend);
    }

    public void UpdateGoodCount(int count) => _goodCount?.Text = $"{Math.Min(count, ModelMyRoom.GoodViewLimit):n0}";
}
