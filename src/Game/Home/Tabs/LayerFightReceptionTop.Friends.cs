namespace Client.Scenes.Menus;

/// <summary>Friends' tables: a new one, or an existing one whose number the player has been given.</summary>
public sealed partial class LayerFightReceptionTop
{
    private IEnumerator SqStateFriendFight_(StateStack s)
    {
        Hush();
        while (true)
        {
            var way = LayerFightReceptionFriendFightDialog.Open(s, this);
            yield return null;
            var button = way.Button;
            if (button is not (DialogButtonId.Button1 or DialogButtonId.Button2)) break;
            if (button == DialogButtonId.Button1 && RoomFightUtil.GetHasUserDeck())
            {
                var limit = MenuStateDelegates.PushStateShowDialog(s, this, "FRIENDFIGHT_TIME_LIMIT_SET", GameData.GetFightClock());
                yield return null;
                if (limit.Button is not (DialogButtonId.Button1 or DialogButtonId.Button2)) continue;
                GameData.SetUseTimerRoom(limit.Button == DialogButtonId.Button2);
                RoomSearch.Go(s, "", sitsDown: true);
                yield break;
            }

            if (button == DialogButtonId.Button1)
            {
                MenuStateDelegates.PushStateShowDialog(s, this, "FRIENDFIGHT_CREATE_FAILED_BYDECK");
                yield return null;
                break;
            }

            yield return CoJoinTable(s);
        }

        SpeakAgain();
    }

    /// <summary>Asks for a table's number. After a typing mistake the player can correct it.</summary>
    private IEnumerator CoJoinTable(StateStack s)
    {
        for (var typed = ""; ;)
        {
            var answer = LayerFightReceptionRoomJoinDialog.Open(s, this, typed);
            yield return null;
            if (answer.Choice is not ((int)RoomJoinDialogButtonId.Entry or (int)RoomJoinDialogButtonId.Watching)) yield break;
            (typed, var sitsDown) = (answer.Text, answer.Choice == (int)RoomJoinDialogButtonId.Entry);
            if (typed.Trim() == "")
            {
                MenuStateDelegates.PushStateShowDialog(s, this, "FRIENDFIGHT_NO_NUMBER");
                yield return null;
                continue;
            }

            yield return RoomSearch.CoStateJoinLoby(s);
            var name = RoomIdConverter.Read(typed) is { } id ? RoomIdConverter.AddEnvironmentRoomName(RoomIdConverter.EncodeChars(id)) : "";
            var why = sitsDown && !RoomFightUtil.GetHasUserDeck()
                ? "FRIENDFIGHT_JOIN_FAILED_BYDECK"
                : RoomSearch.WhyNot(Director.CommManager!, name, sitsDown);
            SharedStateDelegates.PushStateDisconnectFromRooms(s);
            yield return null;
            if (why == null) RoomSearch.Go(s, name, sitsDown);
            else MenuStateDelegates.PushStateShowDialog(s, this, why);
            yield return null;
        }
    }
}
