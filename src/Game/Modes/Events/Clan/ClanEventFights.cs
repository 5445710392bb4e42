namespace Client.Scenes.Menus.ClanEvent;

/// <summary>The grades. Some may be closed, or used up for the day.</summary>
public sealed class LayerClanEventFightGradeListDialog : LayerEventFightList
{
    protected override bool PushStateCheck(StateStack s, EventFightData fight)
    {
        if (fight.IsLock) MenuStateDelegates.PushStateShowDialog(s, this, "EVENT_FIGHT_LOCKED", [fight.UnlockCondition]);
        else if (fight.FightsLeft < 1) SystemUI.Dialog("MENUS_CLAN_EVENT_TOP_DIALOG_FIGHT_COUNT_END");
        else return true;
        return false;
    }
}

public sealed class LayerClanEventFightDatail : LayerEventFightDetail
{
    protected override bool GoesHomeWhenRefused => true;
}

public sealed class LayerClanEventFightCountDialog : LayerEventFightCount;
