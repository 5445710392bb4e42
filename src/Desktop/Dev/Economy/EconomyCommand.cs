using Client.DataModel.Tables;
using Client.Scenes.Menus;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.Desktop;

[Command("economy", "prints when places open, what half an hour a day and a day at a fair bring, "
    + "and how many days each prepared deck and each season's boss take; fails if that is too long or too uneven")]
public static class EconomyCommand
{
    /// <summary>The most days that a player should need for a first deck, for a later one, and to reach the season's boss.</summary>
    private const int MostDaysOfFirst = 7, MostDaysOfNext = 14, MostDaysOfBoss = 11;
    private const double MostUneven = 1.5;
    /// <summary>The most draws that a day at a fair may bring. With thirty, a Fold's cards were all there within a week.</summary>
    private const int MostDraws = 8;
    /// <summary>In the first hour and a half something new must open at least this often, and the season's board within the first hour.</summary>
    private const int MostMinutesOfBoard = 60, MostMinutesWithoutNews = 30, FirstMinutes = 90;

    public static int Run(Options o)
    {
        var (text, faults) = Read(LocalGame.Settings(null, () => DateTime.Now, "new", seed: 1).Master);
        o.Out.WriteLine(text);
        foreach (var fault in faults) o.Out.WriteLine("! " + fault);
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>The table, and what is wrong with it.</summary>
    public static (string Table, List<string> Faults) Read(MasterData data)
    {
        var income = new DaysIncome(data);
        var decks = data.Get<DeckTable>().Records.Where(deck => deck.AIAssetName == 0).Select(deck => new DeckPrice(data, income, deck))
            .Where(deck => deck.Cards > 0).ToArray();
        var lines = new List<string>();
        foreach (var (name, things) in income.Sources) lines.Add($"{name,-22}{Told(data, things)}");
        lines.Add($"{"all of it",-22}{Told(data, income.Things)}");
        lines.Add($"{"packs a day",-22}{DeckPrice.Packs(data, income):0.0}");
        var draws = data.Get<ClanEventTable>().Records.Max(fair => Draws(data, fair));
        lines.Add($"{"draws in all of a day's fights at a fair",-42}{draws:0.0}");
        lines.Add("");
        lines.Add($"{"deck",-22}{"cards",6}{"first",7}{"next",6}");
        foreach (var deck in decks) lines.Add($"{deck.Name,-22}{deck.Cards,6}{deck.First,7}{deck.Next,6}");
        var boards = data.Get<SeasonEventTable>().Records.Select(held => new BoardDays(data, held)).ToArray();
        lines.Add("");
        lines.Add($"{"days to the boss",-28}{"daily",6}{"each third",12}");
        foreach (var board in boards) lines.Add($"{board.Name,-28}{board.Daily,6:0.0}{board.EachThirdDay,12:0.0}");
        var openings = new FirstHours(data).Openings().ToArray();
        lines.Add("");
        lines.Add($"{"opens with player level",-28}{"minutes",6}");
        foreach (var (level, minutes, places) in openings) lines.Add($"{level,-28}{minutes,6:0}  {string.Join(", ", places)}");
        return (string.Join('\n', lines), [.. Faults(data, decks), .. Faults(boards), .. Faults(openings), .. Faults(draws)]);
    }

    /// <summary>How many draws a player can pay for who plays all fights of a day. Quick fights make that a matter of minutes.</summary>
    private static double Draws(MasterData data, ClanEventRecord fair) =>
        (from grade in data.Get<ClanEventFightDeckTable>().Records
         where grade.GroupId == fair.FightDeckGroupId
         from drop in data.Get<ClanEventDropItemTable>().Records
         where drop.DropItemId == grade.DropItemId && drop.ItemId == fair.TokenId
         select grade.DailyFightCount * drop.Count * drop.Rate / 100.0).Sum() / fair.GachaTokenConsumption;

    private static IEnumerable<string> Faults(double draws)
    {
        if (draws > MostDraws) yield return $"a day's fights at a fair bring {draws:0} draws, and should bring {MostDraws} at most";
    }

    private static string Told(MasterData data, Dictionary<long, double> things) =>
        string.Join(", ", things.OrderBy(thing => thing.Key).Select(thing => $"{thing.Value:0.#} {Name(data, thing.Key)}"));

    private static string Name(MasterData data, long id)
    {
        var key = data.Get<CurrencyTable>()[id]?.Name
            ?? data.Tables.SelectMany(table => table.Rows.OfType<OwnedRecord>()).FirstOrDefault(row => row.Id == id)?.NameId ?? $"{id}";
        return data.Get<TextTable>()[key]?.ja ?? key;
    }

    private static IEnumerable<string> Faults((int Level, double Minutes, string[] Places)[] openings)
    {
        var board = openings.First(opening => opening.Places.Contains($"{TutorialScene.EventBanner}"));
        if (board.Minutes > MostMinutesOfBoard)
            yield return $"the season's board opens after {board.Minutes:0} minutes, and should open after {MostMinutesOfBoard} at most";
        foreach (var (before, next) in openings.Zip(openings.Skip(1)))
            if (before.Minutes < FirstMinutes && next.Minutes - before.Minutes > MostMinutesWithoutNews)
                yield return $"nothing opens between the levels {before.Level} and {next.Level}, for {next.Minutes - before.Minutes:0} minutes";
    }

    private static IEnumerable<string> Faults(BoardDays[] boards)
    {
        foreach (var board in boards.Where(board => board.Daily > MostDaysOfBoss))
            yield return $"the boss of {board.Name} takes {board.Daily:0.#} days, and should take {MostDaysOfBoss} at most";
        foreach (var board in boards.Where(board => board.EachThirdDay > board.Lasts))
            yield return $"who comes every third day meets the boss of {board.Name} after {board.EachThirdDay:0.#} days: it lies there for {board.Lasts}";
    }

    private static IEnumerable<string> Faults(MasterData data, DeckPrice[] decks)
    {
        foreach (var deck in decks.Where(deck => deck.First > MostDaysOfFirst))
            yield return $"{deck.Name} takes {deck.First} days as the first deck, and should take {MostDaysOfFirst} at most";
        foreach (var deck in decks.Where(deck => deck.Next > MostDaysOfNext))
            yield return $"{deck.Name} takes {deck.Next} days as a later deck, and should take {MostDaysOfNext} at most";
        var folds = decks.GroupBy(deck => deck.Clan).Select(fold => (Clan: fold.Key, Days: fold.Average(deck => deck.Next)))
            .OrderBy(fold => fold.Days).ToArray();
        if (folds.Length > 1 && folds[^1].Days > folds[0].Days * MostUneven)
            yield return $"the Fold {folds[^1].Clan} takes {folds[^1].Days:0.#} days, the Fold {folds[0].Clan} {folds[0].Days:0.#}";
        foreach (var craft in data.Get<CraftTable>().Records)
            if (data.Get<MaterializeTable>().Records.Find(row => row.Clan == craft.ClanId && row.Rarity == craft.Rarity && row.Sp == craft.SpCard) is { } back
                && back.Count1 >= craft.Count1)
                yield return $"a card of the Fold {craft.ClanId} and rarity {craft.Rarity} gives back more than it costs";
        foreach (var offer in data.Get<PrizeExchangeTable>().Records)
        {
            var back = data.Get<PrizeGroupTable>().Records.Find(prize => prize.PrizeGroupId == offer.PrizeGroupId && prize.PrizeItemId == offer.RequiredItemId);
            if (back?.PrizeCount >= offer.RequiredCount) yield return $"the offer {offer.Id} gives back more than it costs";
        }
    }
}
