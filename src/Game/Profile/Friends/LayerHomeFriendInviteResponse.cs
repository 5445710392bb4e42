using System.Globalization;

namespace Client.Scenes.Menus;

public enum LayerHomeFriendInviteResponseButtonId { None, OK, Cancel, Close }

/// <summary>A friend is waiting for a fight. Closing the question leaves it open: the player may still come later.</summary>
public sealed class LayerHomeFriendInviteResponse : LayerMenuDialogBase
{
    private static readonly Dictionary<LayerHomeFriendInviteResponseButtonId, DialogButtonId> Answers = new()
    {
        [LayerHomeFriendInviteResponseButtonId.OK] = DialogButtonId.Button2,
        [LayerHomeFriendInviteResponseButtonId.Cancel] = DialogButtonId.Button1,
        [LayerHomeFriendInviteResponseButtonId.Close] = DialogButtonId.Button3,
    };

    [Scene] private Label? _inviteTimeLabel;
    [Scene] private RoomFightFriendEntity? _roomFightFriendEntity;

    public static Answer Open(StateStack s, IOpener from, DateTime asked, RoomFightFriendRecord friend) =>
        WayIn.Dialog<LayerHomeFriendInviteResponse>(s, from, new("Home_FriendInviteResponse", "Home_Top"), asked, friend);

    /// <param name="argv">Answer, camera, the time of the invitation, and the friend.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CloseId = DialogButtonId.Button3;
        var (asked, friend) = ((DateTime)argv![2]!, (RoomFightFriendRecord)argv[3]!);
        _inviteTimeLabel?.Text = GameData.GetFixedText("招待時間　" + asked.ToString("HH:mm:ss", CultureInfo.InvariantCulture));
        _roomFightFriendEntity?.Setup(friend);
        Open();
    }

    [SceneCall]
    public override void OnClickedButton(string id)
    {
        if (Interactable && ClickedId == DialogButtonId.None && Enum.TryParse<LayerHomeFriendInviteResponseButtonId>(id, out var button))
            ClickedId = Answers[button];
    }
}
