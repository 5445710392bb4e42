namespace Sixfold.LocalServer.Api;

/// <summary>The page of a pack or of a clan event's draw: what it is, and which cards are in it. The game shows their odds beside it.</summary>
internal static class PackPage
{
    /// <summary>How many rarities, from the rarest down, are shown with pictures.</summary>
    private const int Shown = 2;

    [Page("gacha/Gachadetails_{0}")]
    private static string? Details(MasterData data, long id)
    {
        var pack = data.Get<GachaTable>()[id];
        if (pack == null && data.Get<ClanEventTable>()[id] == null) return null;
        var title = Pages.Text(data, pack?.TitleName ?? $"CLAN_EVENT_NAME_{id}");
        var parts = pack == null ? PackOdds.OfClanEvent(data, id) : PackOdds.Of(data, id);
        var cards = parts.SelectMany(part => part.Chances.Keys).Distinct().Select(card => data.Get<UnitTable>()[card]!)
            .OrderByDescending(card => card.Rarity).ThenBy(card => card.Id).ToArray();
        var lists = cards.Where(card => !card.IsSp).GroupBy(card => card.Rarity).Select((group, place) => $"""
            <h2>{data.Get<RarityTable>()[group.Key]?.ja}</h2>
            {(place < Shown ? string.Join('\n', group.Select(Picture)) : $"<table><tr><th>Card<th>Grade<th>Power{string.Concat(group.Select(Row))}</table>")}
            """);
        return $"""
            <title>{title}</title>
            {(pack == null ? $"<h1>{title}</h1>" : $"<p>{Pages.Text(data, pack.PackDesc)} {Pages.Text(data, pack.PackInstruction)}</p>")}
            {string.Join('\n', lists)}
            {(cards.Any(card => card.IsSp) ? "<p>Some of them also come as special prints (SP).</p>" : "")}
            """;

        string Name(UnitRecord card) => Pages.Text(data, card.NameId);
        string Row(UnitRecord card) => $"\n<tr><td>{Name(card)}<td>{card.Grade}<td>{card.Power}";
        string Picture(UnitRecord card) =>
            $"<section><img src=\"card@{card.Id}\" width=\"150\" alt=\"\"><h2>{Name(card)}</h2><p>Grade {card.Grade}, {card.Power}</p></section>";
    }
}
