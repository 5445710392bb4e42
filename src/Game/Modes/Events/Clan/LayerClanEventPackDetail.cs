namespace Client.Scenes.Menus.ClanEvent;

/// <summary>What the draw draws from, and how likely each card is.</summary>
public sealed class LayerClanEventPackDetail : LayerEventPages
{
    public static Answer Open(StateStack s, IOpener from, long eventId) => WayIn.Dialog<LayerClanEventPackDetail>(s, from, "ClanEvent_PackDetail", eventId);

    protected override string HowToWebViewUrl => "gacha/Gachadetails_{0:D6}";
}
