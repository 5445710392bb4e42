namespace Sixfold.LocalServer.Api;

/// <summary>How events work, and what they pay. The numbers come from the tables.</summary>
internal static class EventPages
{
    [Page("event/Season_{0}_1")]
    private static string? Season(MasterData data, long id)
    {
        if (data.Get<SeasonEventTable>()[id] is not { } held) return null;
        var (dice, board) = (data.Get<SeasonEventDiceTable>()[held.SeasonEventDiceId]!, EventBoard.Of(data, id));
        return $"""
            <h1>{Pages.Text(data, held.EventNameId)}</h1>
            <p>Somebody stands in the middle of the ring, behind {board.AllCards} cards. Walk round, win them, and see who it is.</p>
            <h2>The squares</h2>
            <table><tr><th>Square<th>What it does
            <tr><td>Coins<td>pays as many as it says
            <tr><td>Violet card<td>the next of the {board.AllCards} cards
            <tr><td>Teal card<td>one of the {board.SpecialCards.Length} special ones
            <tr><td>Arrows<td>lead on, or back
            <tr><td>Swords<td>somebody wants a fight. It waits until the next roll
            <tr><td>Flag<td>each lap pays. Who stops here turns the wheel</table>
            <h2>Fever</h2>
            <p>A lit lantern on the wheel multiplies all coins until the next lap. Win a fight on the way, and on the next lap coins surely count double or more.</p>
            <h2>Dice</h2>
            <p>One comes back every {dice.DiceRecoveryMinutes / 60} hours, up to {data.Get<ItemTable>()[held.DiceId]?.MaxPossession}. Special dice show the number that you choose; one is free each day.</p>
            """;
    }

    [Page("event/Season_{0}_2")]
    private static string? SeasonRewards(MasterData data, long id) => data.Get<SeasonEventTable>()[id] is not { } held ? null : $"""
        <h1>{Pages.Text(data, held.EventNameId)}</h1>
        <h2>For coins</h2>
        {Offers(data, id)}
        <h2>For the boss</h2>
        <table><tr><th>Thing<th>How many{BossPrizes(data, id)}</table>
        """;

    [Page("event/Elemental_{0}_1")]
    private static string? Elemental(MasterData data, long id) => data.Get<ElementalEventTable>()[id] is not { } held ? null : $"""
        <h1>{Pages.Text(data, held.EventNameId)}</h1>
        <p>The wind has delivered three hundred and twelve letters, all to the wrong people. Whoever has one gives it back for a good fight.</p>
        <ul><li>A fight costs {Pages.Name(data, held.TicketId).ToLowerInvariant()}s. Fighters have found some: beat them.
        <li>All fights are open from the first day, as often as you like.
        <li>The number in the corner of a fight tells what your hits were worth. It buys nothing: it is for pride.
        <li>Quick fights too: up to 999 at once.</ul>
        """;

    [Page("event/Elemental_{0}_2")]
    private static string? ElementalRewards(MasterData data, long id) => data.Get<ElementalEventTable>()[id] is not { } held ? null : $"""
        <h1>{Pages.Text(data, held.EventNameId)}</h1>
        <h2>For thank-you notes</h2>
        {Offers(data, id)}
        """;

    /// <summary>An event's page as news: what it's about, and the way there.</summary>
    [Page("news/Event_{0}")]
    private static string? News(MasterData data, long id) =>
        data.Get<SeasonEventTable>()[id] != null ? $"""
            <p>Somebody stands in the middle of the ring, behind {EventBoard.Of(data, id).AllCards} cards. Each throw of the die brings you nearer to one of them.</p>
            <p>Dice come back by themselves, even while you sleep.</p>
            <p><a href="game:MenuScene/SeasonEvent/{id}">To the board</a></p>
            """
        : data.Get<ClanEventTable>()[id] != null ? $"""
            <p>A Fold has set up its fair. Every win there brings leaves and coins: leaves draw cards, coins buy what you like.</p>
            <p>Whoever wins hears how the story goes on.</p>
            <p><a href="game:MenuScene/ClanEvent/{id}">To the fair</a></p>
            """
        : data.Get<ElementalEventTable>()[id] != null ? $"""
            <p>The wind has delivered three hundred and twelve letters, all to the wrong people. Whoever has one gives it back for a good fight.</p>
            <p><a href="game:MenuScene/ElementalEvent/{id}">To the letters</a></p>
            """
        : null;

    private static string Offers(MasterData data, long category) => "<table><tr><th>Thing<th>Price<th>How often" + string.Concat(
        from offer in data.Get<PrizeExchangeTable>().Records
        where offer.CategoryId == category
        from prize in data.Get<PrizeGroupTable>().Records
        where prize.PrizeGroupId == offer.PrizeGroupId
        let thing = Pages.Name(data, prize.PrizeItemId) + (prize.PrizeCount > 1 ? $" x{prize.PrizeCount}" : "")
        let stock = offer.StockCount > 0 ? $"{offer.StockCount}" : "always"
        select $"<tr><td>{thing}<td>{offer.RequiredCount}<td>{stock}") + "</table>";

    private static string BossPrizes(MasterData data, long id) => string.Concat(
        from prize in data.Get<SeasonEventPrizeTable>().Records
        where data.Get<SeasonEventBossTable>().Records.Exists(boss => boss.SeasonEventId == id && boss.PrizeGroupId == prize.PrizeGroupId)
        select $"<tr><td>{Pages.Name(data, prize.ItemId)}<td>{prize.Count}");
}
