namespace Client.Scenes.Menus;

/// <summary>Each of the events' screens on its own. "go ClanEvent" and "go ElementalEvent" show the first ones.</summary>
internal static class MadeUpEvents
{
    [MadeUp("ClanEvent_InfomationDialog")]
    private static void Information(StateStack s, IOpener from, ModelMenuBase m) =>
        ClanEvent.LayerClanEventInfomationDialog.Open(s, from, new() { EventId = 351003 });
    [MadeUp("ClanEvent_PackDetail")]
    private static void Odds(StateStack s, IOpener from, ModelMenuBase m) =>
        ClanEvent.LayerClanEventPackDetail.Open(s, from, 351003);
    [MadeUp("ElementalEvent_Information")]
    private static void Pages(StateStack s, IOpener from, ModelMenuBase m) =>
        ElementalEvent.LayerElementalEventInformation.Open(s, from, 500001);
}
