namespace Client.Scenes.Menus.SeasonEvent;

public sealed class LayerSeasonEventInformationWebViewDialog : LayerEventPages
{
    public static Answer Open(StateStack s, IOpener from, long eventId) =>
        WayIn.Dialog<LayerSeasonEventInformationWebViewDialog>(s, from, "SeasonEvent_Information", eventId);

    protected override string HowToWebViewUrl => "event/Season_{0}_1";
    protected override string RewardWebViewUrl => "event/Season_{0}_2";
}
