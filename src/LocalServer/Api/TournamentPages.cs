namespace Sixfold.LocalServer.Api;

/// <summary>What one tournament costs and brings.</summary>
internal static class TournamentPages
{
    [Page("event/ShopTournament_{0}")]
    private static string? Of(MasterData data, long id) => data.Get<ShopTournamentTable>()[id] is not { } held ? null : $"""
        <h1>{Pages.Text(data, ShopTournaments.NameOf(held))}</h1>
        <p>{Day(held.StartDate)} to {Day(held.EndDate)}</p>
        <h2>On the rungs</h2>
        <table><tr><th>Wins<th>Prize<th>How many{string.Concat(data.Get<ShopTournamentRewardGroupTable>().Records.Where(step => step.RewardGroupId == held.RewardGroupId).Select(step => $"<tr><td>{step.WinCount}<td>{Pages.Name(data, step.ItemId)}<td>{step.ItemCount}"))}</table>
        <p>At the top hangs something more, for the first time that you reach it: {Pages.Name(data, held.FirstPlaceTicketId != 0 ? held.FirstPlaceTicketId : held.FirstPlaceTitleId)}.</p>
        <h2>In its packs</h2>
        <ul>{string.Concat(data.Get<PromotionPackTable>().Records.Where(card => card.PromotionPackGroupId == held.PromotionPackGroupId).Select(card => $"<li>{Pages.Text(data, data.Get<UnitTable>()[card.UnitId]?.NameId ?? "")}"))}</ul>
        <h2>The climb</h2>
        <p>{(held.TicketId != 0 ? $"One {Pages.Name(data, held.TicketId)} a climb." : $"The first one is free. {held.JoinLimitUseGem} more cost {held.JoinGemCount} gems each.")}</p>
        """;

    private static string Day(string date) => Periods.Date(date)?.ToString("d MMMM", System.Globalization.CultureInfo.InvariantCulture) ?? "";
}
