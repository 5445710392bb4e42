using Client.Scenes.Menus;
using Nexa;
using Plinth.Media.Middleware;

namespace Client.Scenes.FightResult;

public enum LayerFightResultFriendRequestDialogButtonId { None, Close, Cancel, OK }

/// <summary>Offers to send a friend request. If one has been sent already, the dialog only shows the other player.</summary>
public sealed class LayerFightResultFriendRequestDialog : LayerMenuButtonsDialog<LayerFightResultFriendRequestDialogButtonId>
{
    [Scene] private Label? _nameLabel;
    [Scene] private Image? _honorsImage, _emblemImage;
    [Scene] private SceneObject? _requestButton, _requestedRoot;

    private ModelFightResult _model = null!;

    public LayerFightResultTop.FriendType FriendType { get; private set; }
    public bool IsRequested { get; private set; }

    /// <summary>The answer is the second button if a request was sent.</summary>
    public static Answer Open(StateStack s, IOpener from, LayerFightResultTop.FriendType friendship) =>
        WayIn.Screen<LayerFightResultFriendRequestDialog>(s, from, "FightResult_FriendRequestDialog", friendship);

    /// <param name="argv">The result's model, and whether the two are friends.</param>
    public override void Initialize(object?[]? argv)
    {
        _model = (ModelFightResult)argv.SafeGetElementAt(0)!;
        base.Initialize([_model.ResultDialog, _model.UICamera]);
        FriendType = argv.SafeGetElementAt(1) as LayerFightResultTop.FriendType? ?? default;
        CloseId = DialogButtonId.Button1;
        Clicked.Clear();
        var other = ModelFightResult.GetFightSettingData()!.P2!;
        _nameLabel?.Text = other.UserName;
        _honorsImage?.Sprite = _model.SpritePool.GetSprite(GameData.HonourSpriteName(other.HonourId));
        _emblemImage?.Sprite = _model.SpritePool.GetSprite(GameData.EmblemSpriteName(other.EmblemId));
        var isAsked = IsRequested || FriendType == LayerFightResultTop.FriendType.FriendRequested;
        GameHelper.SetActive(_requestButton, !isAsked);
        GameHelper.SetActive(_requestedRoot, isAsked);
        Open();
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == default) return StateStackResult.Yield;
        SoundManager.PlayCommon(Clicked.Id == LayerFightResultFriendRequestDialogButtonId.OK ? "decide_small" : "cancel");
        Close(s);
        if (Clicked.Id == LayerFightResultFriendRequestDialogButtonId.OK) s.Push(StateFriendRequestApi_(s));
        return StateStackResult.Yield;
    }

    private IEnumerator StateFriendRequestApi_(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestRequestFriend(level, ModelFightResult.GetFightSettingData()!.P2!.FriendId));
        if (s.Error != 0 || GameData.Answer<RequestFriendResponse>() is not { } answer) yield break;
        IsRequested = true;
        MenuStateDelegates.PushStateShowDialog(s, this, answer.IsFriend ? "FRIEND_REQUEST_APPROVED" : "FRIEND_REQUEST_SENT", isBlack: true);
        yield return null;
        Result!.ResultDialogButtonId = DialogButtonId.Button2;
    }
}
