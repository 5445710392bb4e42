namespace Client.Scenes.Menus;

/// <summary>How tournaments go, and what one of them brings.</summary>
public sealed class LayerFightReceptionShopTournamentInformationWebViewDialog : LayerEventPages
{
    protected override string HowToWebViewUrl => "event/ShopTournament_outline";
    protected override string RewardWebViewUrl => "event/ShopTournament_{0}";
}
