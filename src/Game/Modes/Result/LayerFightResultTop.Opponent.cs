using Client.Scenes.Menus;
using Nexa;

namespace Client.Scenes.FightResult;

/// <summary>The opponent, if it was a person: a stranger can be sent a friend request.</summary>
public sealed partial class LayerFightResultTop
{
    public enum FriendType { Defalut, AlreadyFriends, FriendRequested }

    [Scene] private SceneObject? _fightPartnerInfo;
    [Scene] private Image? _fightPartnerIcon, _fightPartnerTitle;
    [Scene] private Label? _fightPartnerName;
    [Scene] private Button? _friendRequestButton;

    public FriendType OppoFriendType { get; private set; }

    private bool IsAgainstSomebody => Type is FightType.Rank or FightType.Shop or FightType.ShopSenior && Settings.P2 is { IsCpu: false };

    /// <summary>The opponent hasn't confirmed the loss. Then the fight counts for neither side, and the server has recorded no turns.</summary>
    private bool IsDisputed => IsAgainstSomebody && Record.isWin && Answer.Turn == 0;

    /// <summary>Asks the server whether the opponent is a friend, while the result is being shown: nothing waits for the answer.</summary>
    private IEnumerator StateCollationOpponentId_(StateStack s)
    {
        var other = Settings.P2!.FriendId;
        yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestGetFriendListApi);
        if (GameData.Answer<GetFriendListResponse>()?.FriendList.Any(friend => friend.FriendId == other) == true)
        {
            OppoFriendType = FriendType.AlreadyFriends;
            yield break;
        }

        yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestGetFriendRequestSentListApi);
        if (GameData.Answer<GetFriendRequestSentListResponse>()?.FriendId.Contains(other) == true) OppoFriendType = FriendType.FriendRequested;
    }

    private void ShowOpponent()
    {
        GameHelper.SetActive(_fightPartnerInfo, IsAgainstSomebody);
        if (!IsAgainstSomebody) return;
        _horizon?.AnchoredPosition = default;
        var other = Settings.P2!;
        _fightPartnerName?.Text = other.UserName;
        _fightPartnerTitle?.Sprite = Model!.SpritePool.GetSprite(GameData.HonourSpriteName(other.HonourId));
        _fightPartnerIcon?.Sprite = Model!.SpritePool.GetSprite(GameData.EmblemSpriteName(other.EmblemId));
        GameHelper.SetActive(_friendRequestButton, OppoFriendType != FriendType.AlreadyFriends);
    }

    /// <summary>Sends the opponent a friend request. Afterwards the other buttons are still there.</summary>
    private IEnumerator StateRequestFriend_(StateStack s)
    {
        var answer = LayerFightResultFriendRequestDialog.Open(s, this, OppoFriendType);
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;
        OppoFriendType = GameData.Answer<RequestFriendResponse>()?.IsFriend == true ? FriendType.AlreadyFriends : FriendType.FriendRequested;
        ShowOpponent();
    }
}
