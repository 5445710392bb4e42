using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerFightReceptionFriendInviteConfirmButtonId { None, OK, Cancel }

/// <summary>Shows the friend once more before the letter goes out. The second button sends it.</summary>
public sealed class LayerFightReceptionFriendInviteSendConfirm : LayerMenuButtonsDialog<LayerFightReceptionFriendInviteConfirmButtonId>
{
    [Scene] private RoomFightFriendEntity? _friend;

    /// <summary>The dialog's layout is in the list's file.</summary>
    public static Answer Open(StateStack s, IOpener from, RoomFightFriendRecord friend) =>
        WayIn.Dialog<LayerFightReceptionFriendInviteSendConfirm>(s, from, new("FightReception_FriendInviteSendConfirm", "FightReception_FriendInvite"), friend);

    /// <param name="argv">Answer, camera, and the chosen row.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _friend?.Setup((RoomFightFriendRecord)argv![2]!);
        Open();
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == LayerFightReceptionFriendInviteConfirmButtonId.None) return StateStackResult.Yield;
        var isSure = Clicked.Id == LayerFightReceptionFriendInviteConfirmButtonId.OK;
        SoundManager.PlayCommon(isSure ? "decide_small" : "cancel");
        Result?.ResultDialogButtonId = isSure ? DialogButtonId.Button2 : DialogButtonId.Button1;
        Close(s);
        return StateStackResult.Yield;
    }
}
