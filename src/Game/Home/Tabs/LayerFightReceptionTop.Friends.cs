namespace Client.Scenes.Menus;

/// <summary>Friends' tables: a new one, or one that somebody has told the number of.</summary>
public sealed partial class LayerFightReceptionTop
{
    private IEnumerator SqStateFriendFight_(StateStack s)
    {
        Hush();
        while (true)
        {
            OpenDialog(s, "FightReception_FriendFightDialog");
            yield return null;
            var button = Model!.ResultDialogButtonId;
            if (button is not (DialogButtonId.Button1 or DialogButtonId.Button2)) break;
            if (button == DialogButtonId.Button1 && RoomFightUtil.GetHasUserDeck())
            {
                MenuStateDelegates.PushStateShowDialog(s, this, Model, "FRIENDFIGHT_TIME_LIMIT_SET");
                yield return null;
                if (Model.ResultDialogButtonId is not (DialogButtonId.Button1 or DialogButtonId.Button2)) continue;
                GameData.SetUseTimerRoom(Model.ResultDialogButtonId == DialogButtonId.Button2);
                RoomSearch.Go(s, "", sitsDown: true);
                yield break;
            }

            if (button == DialogButtonId.Button1)
            {
                MenuStateDelegates.PushStateShowDialog(s, this, Model, "FRIENDFIGHT_CREATE_FAILED_BYDECK");
                yield return null;
                break;
            }

            yield return CoJoinTable(s);
        }

        SpeakAgain();
    }

    /// <summary>Whoever has mistyped the number corrects it.</summary>
    private IEnumerator CoJoinTable(StateStack s)
    {
        for (var typed = ""; ;)
        {
            Model!.ResultDialog.ResetResult();
            OpenDialog(s, "FightReception_RoomJoinDialog", typed);
            yield return null;
            var choice = Model.ResultDialogSelectId;
            if (choice is not ((int)RoomJoinDialogButtonId.Entry or (int)RoomJoinDialogButtonId.Watching)) yield break;
            (typed, var sitsDown) = (Model.ResultInputDialogText, choice == (int)RoomJoinDialogButtonId.Entry);
            yield return RoomSearch.CoStateJoinLoby(s);
            var name = RoomIdConverter.Read(typed) is { } id ? RoomIdConverter.AddEnvironmentRoomName(RoomIdConverter.EncodeChars(id)) : "";
            var why = sitsDown && !RoomFightUtil.GetHasUserDeck() ? "FRIENDFIGHT_JOIN_FAILED_BYDECK" : RoomSearch.WhyNot(Director.CommManager!.Rooms, name, sitsDown);
            SharedStateDelegates.PushStateDisconnectFromRooms(s);
            yield return null;
            if (why == null) RoomSearch.Go(s, name, sitsDown);
            else MenuStateDelegates.PushStateShowDialog(s, this, Model, why);
            yield return null;
        }
    }

    private void OpenDialog(StateStack s, string name, string text = "") =>
        MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model!.LoadedLayerMap, Receptions, name, true, true, Model.ResultDialog, Model.UICamera, text);
}
