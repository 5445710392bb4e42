namespace Client.Scenes.Menus.ElementalEvent;

public sealed class LayerElementalEventInformation : LayerEventPages
{
    protected override string HowToWebViewUrl => "event/Elemental_{0}_1";
    protected override string RewardWebViewUrl => "event/Elemental_{0}_2";
}
