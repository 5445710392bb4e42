using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What opens from the card.</summary>
public sealed partial class LayerHomeProfile
{
    private void Act(StateStack s, LayerHomeProfileButtonId button)
    {
        var my = gv.Instance?.My;
        switch (button)
        {
            case LayerHomeProfileButtonId.ChangeName:
                Change(s, "HOME_PROFILE_CHANGE_NAME_TITLE", "HOME_PROFILE_CHANGE_NAME_DESCRIPTION", "HOME_PROFILE_CHANGE_NAME_SUB_DESCRIPTION", my?.Name, MenuDefines.PlayerNameCharacterLimit, isName: true);
                break;
            case LayerHomeProfileButtonId.ChangeComment:
                Change(s, "HOME_PROFILE_CHANGE_COMMENT_TITLE", "HOME_PROFILE_CHANGE_TITLE_DESCRIPTION", "HOME_PROFILE_CHANGE_TITLE_SUB_DESCRIPTION", GameData.GetLocalizedText(my?.Comment ?? ""), MenuDefines.PlayerCommentCharacterLimit, isName: false);
                break;
            case LayerHomeProfileButtonId.IdCopy:
                Device.Clipboard = $"{my?.FriendId}";
                MenuStateDelegates.PushStateShowDialog(s, this, "PROFILE_FRIEND_ID_COPIED");
                break;
            case LayerHomeProfileButtonId.ChangeHonours: Edit(s, LayerHomeProfileChangeHonours.Open); break;
            case LayerHomeProfileButtonId.ChangeEmblem: Edit(s, LayerHomeProfileChangeEmblems.Open); break;
            case LayerHomeProfileButtonId.PastAchievements when IsLegend: Edit(s, LayerHomeProfilePastAchievements.Open); break;
            case LayerHomeProfileButtonId.PastAchievements: MenuStateDelegates.PushStateShowDialog(s, this, "HOME_PAST_ACHIEVEMENT_CONDITION"); break;
            case LayerHomeProfileButtonId.CardViewerSelectEntity when ClanWinViewer!.GetRecordAt(ClanWinViewer.SelectedIndex) is ProfileDetailClanSelectRecord clan: ShowClan(s, clan); break;
        }
    }

    private void Edit(StateStack s, Func<StateStack, IOpener, Answer> open)
    {
        s.Push(StateShowCard_);
        open(s, this);
    }

    private void Change(StateStack s, string title, string description, string sub, string? text, int limit, bool isName)
    {
        s.Push(StateShowCard_);
        LayerHomeProfileChange.Open(
            s, this, new(GameData.GetLocalizedText(title), GameData.GetLocalizedText(description), Model!.LoadedLayerMap, TextKind.Text, text ?? "", GameData.GetLocalizedText(sub), limit), isName);
    }

    /// <summary>Pushed before an editor: it runs when that has closed.</summary>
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
