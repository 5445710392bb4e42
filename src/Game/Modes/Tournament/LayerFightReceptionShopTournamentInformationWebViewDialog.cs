namespace Client.Scenes.Menus;

/// <summary>How tournaments work, and what one of them brings.</summary>
public sealed class LayerFightReceptionShopTournamentInformationWebViewDialog : LayerEventPages
{
    public static Answer Open(StateStack s, IOpener from, long tournamentId) =>
        WayIn.Dialog<LayerFightReceptionShopTournamentInformationWebViewDialog>(s, from, "FightReception_ShopTournamentInformation", tournamentId);

    protected override string HowToWebViewUrl => "event/ShopTournament_outline";
    protected override string RewardWebViewUrl => "event/ShopTournament_{0}";
}
