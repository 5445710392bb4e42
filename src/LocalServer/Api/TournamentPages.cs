namespace Sixfold.LocalServer.Api;

/// <summary>What one tournament costs and brings.</summary>
internal static class TournamentPages
{
    [Page("event/ShopTournament_{0}")]
    private static string? Of(MasterData data, long id) => data.Get<ShopTournamentTable>()[id] is not { } held ? null : $"""
        <h1>{Pages.Text(data, ShopTournaments.NameOf(held))}</h1>
        <p>{When(held.StartDate)} to {When(held.EndDate)}</p>
        <h2>On the rungs</h2>
        <table><tr><th>Wins<th>Prize<th>How many{Rungs(data, held)}</table>
        <p>At the top hangs something more, for the first time that you reach it: {Top(data, held)}.</p>
        <h2>In its packs</h2>
        <ul>{Cards(data, held)}</ul>
        <h2>The climb</h2>
        <p>{Price(data, held)}</p>
        """;
    private static string Rungs(MasterData data, ShopTournamentRecord held) => string.Concat(
        from step in data.Get<ShopTournamentRewardGroupTable>().Records
        where step.RewardGroupId == held.RewardGroupId
        select $"<tr><td>{step.WinCount}<td>{Pages.Name(data, step.ItemId)}<td>{step.ItemCount}");

    private static string Top(MasterData data, ShopTournamentRecord held) =>
        Pages.Name(data, held.FirstPlaceTicketId != 0 ? held.FirstPlaceTicketId : held.FirstPlaceTitleId);

    private static string Cards(MasterData data, ShopTournamentRecord held) => string.Concat(
        from card in data.Get<PromotionPackTable>().Records
        where card.PromotionPackGroupId == held.PromotionPackGroupId
        select $"<li>{Pages.Text(data, data.Get<UnitTable>()[card.UnitId]?.NameId ?? "")}");

    private static string Price(MasterData data, ShopTournamentRecord held) => held.TicketId != 0
        ? $"One {Pages.Name(data, held.TicketId)} a climb."
        : $"The first one is free. {held.JoinLimitUseGem} more cost {held.JoinGemCount} gems each.";

    private static string When(string date) => Periods.Date(date)?.ToString("d MMMM, H:mm", System.Globalization.CultureInfo.InvariantCulture) ?? "";
}
