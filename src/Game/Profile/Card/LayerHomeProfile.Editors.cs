using Server.Common;
using ButtonId = Client.Scenes.Menus.LayerHomeProfileButtonId;

namespace Client.Scenes.Menus;

/// <summary>The editors that open from the card.</summary>
public sealed partial class LayerHomeProfile
{
    private void Act(StateStack s, LayerHomeProfileButtonId button)
    {
        var my = gv.Instance?.My;
        switch (button)
        {
            case ButtonId.ChangeName:
                Change(s, isName: true, new()
                {
                    TitleText = GameData.GetLocalizedText("HOME_PROFILE_CHANGE_NAME_TITLE"),
                    BodyText = GameData.GetLocalizedText("HOME_PROFILE_CHANGE_NAME_DESCRIPTION"),
                    SubText = GameData.GetLocalizedText("HOME_PROFILE_CHANGE_NAME_SUB_DESCRIPTION", MenuDefines.PlayerNameCharacterLimit),
                    DefaultInputText = my?.Name ?? "",
                    CharacterLimit = MenuDefines.PlayerNameCharacterLimit,
                });
                break;
            case ButtonId.ChangeComment:
                Change(s, isName: false, new()
                {
                    TitleText = GameData.GetLocalizedText("HOME_PROFILE_CHANGE_COMMENT_TITLE"),
                    BodyText = GameData.GetLocalizedText("HOME_PROFILE_CHANGE_TITLE_DESCRIPTION"),
                    SubText = GameData.GetLocalizedText("HOME_PROFILE_CHANGE_TITLE_SUB_DESCRIPTION", MenuDefines.PlayerCommentCharacterLimit),
                    DefaultInputText = my?.Comment ?? "",
                    CharacterLimit = MenuDefines.PlayerCommentCharacterLimit,
                });
                break;
            case ButtonId.IdCopy:
                Device.Clipboard = $"{my?.FriendId}";
                MenuStateDelegates.PushStateShowDialog(s, this, "PROFILE_FRIEND_ID_COPIED");
                break;
            case ButtonId.ChangeHonours: Edit(s, LayerHomeProfileChangeHonours.Open); break;
            case ButtonId.ChangeEmblem: Edit(s, LayerHomeProfileChangeEmblems.Open); break;
            case ButtonId.PastAchievements when IsLegend: Edit(s, LayerHomeProfilePastAchievements.Open); break;
            case ButtonId.PastAchievements: MenuStateDelegates.PushStateShowDialog(s, this, "HOME_PAST_ACHIEVEMENT_CONDITION"); break;
            case ButtonId.CardViewerSelectEntity when ClanWinViewer!.GetRecordAt(ClanWinViewer.SelectedIndex) is ProfileDetailClanSelectRecord clan:
                ShowClan(s, clan);
                break;
        }
    }

    private void Edit(StateStack s, Func<StateStack, IOpener, Answer> open)
    {
        s.Push(StateShowCard_);
        open(s, this);
    }

    private void Change(StateStack s, bool isName, InputDialogArgv question)
    {
        s.Push(StateShowCard_);
        LayerHomeProfileChange.Open(s, this, question, isName);
    }

    /// <summary>Updates the card. Pushed before an editor, this runs when the editor has closed.</summary>
    private StateStackResult StateShowCard_(StateStack s)
    {
        ShowCard();
        s.Pull();
        return StateStackResult.Yield;
    }

    private void ShowClan(StateStack s, ProfileDetailClanSelectRecord clan)
    {
        if (clan.ClanState == ClanHelper.ClanState.Locked) PushStateLocked(s, GameData.ClanDataTable?[clan.ClanId]?.ReleaseFG ?? 0);
        else LayerHomeProfileDetail.Open(s, this, clan.ClanId);
    }
}
