namespace Client.Scenes.Menus;

/// <summary>The events' screens, each alone: "go ClanEvent" and "go ElementalEvent" show the first ones.</summary>
internal static class MadeUpEvents
{
    [MadeUp("ClanEvent_InfomationDialog")] private static void Information(StateStack s, SceneLayerBase from, ModelMenuBase m) => Open(s, from, m, "scenes/clanevent", "ClanEvent_InfomationDialog", new ClanEvent.ModelClanEvent { EventId = 351003 });
    [MadeUp("ClanEvent_PackDetail")] private static void Odds(StateStack s, SceneLayerBase from, ModelMenuBase m) => Open(s, from, m, "scenes/clanevent", "ClanEvent_PackDetail", 351003L);
    [MadeUp("ElementalEvent_Information")] private static void Pages(StateStack s, SceneLayerBase from, ModelMenuBase m) => Open(s, from, m, "scenes/elementalevent", "ElementalEvent_Information", 500001L);

    private static void Open(StateStack s, SceneLayerBase from, ModelMenuBase m, string bundle, string screen, object about) =>
        MenuStateDelegates.PushStateAddSceneLayerSequence(s, from, m.LoadedLayerMap, bundle, screen, true, true, m.ResultDialog, m.UICamera, about);
}
