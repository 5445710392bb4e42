namespace Client.Scenes.Menus.SeasonEvent;

public sealed class LayerSeasonEventInformationWebViewDialog : LayerEventPages
{
    protected override string HowToWebViewUrl => "event/Season_{0}_1";
    protected override string RewardWebViewUrl => "event/Season_{0}_2";
}
