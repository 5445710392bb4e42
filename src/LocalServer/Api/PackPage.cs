using System.Globalization;

namespace Sixfold.LocalServer.Api;

/// <summary>A pack's page, and that of a clan event's draw: what is in it, and how likely each card is. Nobody types odds.</summary>
internal static class PackPage
{
    [Page("gacha/Gachadetails_{0}")]
    private static string? Details(MasterData data, long id)
    {
        var pack = data.Get<GachaTable>()[id];
        if (pack == null && data.Get<ClanEventTable>()[id] == null) return null;
        var title = Pages.Text(data, pack?.TitleName ?? $"CLAN_EVENT_NAME_{id}");
        var parts = pack == null ? PackOdds.OfClanEvent(data, id) : PackOdds.Of(data, id);
        var first = 1;
        var columns = string.Concat(parts.Select(part =>
        {
            var (from, to) = (first, first += part.Count);
            return part.Count == 1 ? $"<th>Card {from}" : $"<th>Cards {from} to {to - 1}";
        }));
        var cards = parts.SelectMany(part => part.Chances.Keys).Distinct().Select(card => data.Get<UnitTable>()[card]!).OrderByDescending(card => card.Rarity).ThenBy(card => card.Id).ToArray();
        var rarities = cards.GroupBy(card => card.Rarity).Select(group => Row(data.Get<RarityTable>()[group.Key]?.ja ?? $"{group.Key}", group));
        return $"""
            <title>{title}</title>
            <h1>{title}</h1>
            <p>{(pack == null ? "" : $"{Pages.Text(data, pack.PackDesc)} {Pages.Text(data, pack.PackInstruction)}")}</p>
            <h2>How rare they are</h2>
            <table><tr><th>Rarity{columns}{string.Concat(rarities)}</table>
            <h2>Each card</h2>
            <table><tr><th>Card{columns}{string.Concat(cards.Select(card => Row(Pages.Text(data, card.NameId) + (card.IsSp ? " SP" : ""), [card])))}</table>
            """;

        string Row(string name, IEnumerable<UnitRecord> group) =>
            $"\n<tr><td>{name}" + string.Concat(parts.Select(part => string.Create(CultureInfo.InvariantCulture, $"<td>{Percent(group.Sum(card => part.Chances.GetValueOrDefault(card.Id)))}%")));
    }

    /// <summary>As the game's own list of odds: a part of a hundredth counts as a whole one.</summary>
    private static double Percent(double chance) => Math.Ceiling(Math.Round(chance * 10000, 6)) / 100;
}
