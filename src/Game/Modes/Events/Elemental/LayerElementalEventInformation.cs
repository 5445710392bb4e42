namespace Client.Scenes.Menus.ElementalEvent;

public sealed class LayerElementalEventInformation : LayerEventPages
{
    public static Answer Open(StateStack s, IOpener from, long eventId) =>
        WayIn.Dialog<LayerElementalEventInformation>(s, from, "ElementalEvent_Information", eventId);

    protected override string HowToWebViewUrl => "event/Elemental_{0}_1";
    protected override string RewardWebViewUrl => "event/Elemental_{0}_2";
}
