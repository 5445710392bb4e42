using System.Globalization;
using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>
/// The rules' numbers, by the names that texts use for them: "You have [deck limit] decks already". A changed rule so changes everything that is said
/// about it. A text about a single row has its number written out, and TableRules.Numbers compares them.
/// </summary>
public static class TextNumbers
{
    private static (string Name, long Number)[] Of(Rows rows) =>
    [
        ("deck size", DeckRules.Cards), ("grade size", DeckRules.OfEachGrade), ("same cards", DeckRules.Copies),
        ("most heals", DeckRules.Heals), ("most triggers", DeckRules.OtherTriggers),
        ("copy limit", PlayerLimits.Copies), ("deck limit", PlayerLimits.Decks), ("code days", PlayerLimits.DaysOfDeckCode),
        ("pack size", Packs.Size), ("draw size", EventDraws.Size), ("draw price", rows.Of<ClanEventRecord>().FirstOrDefault()?.GachaTokenConsumption ?? 0),
        ("rungs", Tournaments.MostWins), ("lives", Tournaments.MostLosses),
        ("lights", FightRules.Lights), ("trigger power", FightRules.TriggerPower), ("shield power", FightRules.ShieldPower),
        ("first hour", Periods.FirstHour), ("lantern minutes", StaminaClock.MinutesPerPoint),
    ];

    private static readonly string[] Small =
    [
        "no", "one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten",
        "eleven", "twelve", "thirteen", "fourteen", "fifteen", "sixteen", "seventeen", "eighteen", "nineteen",
    ];

    private static readonly string[] Tens = ["", "", "twenty", "thirty", "forty", "fifty", "sixty", "seventy", "eighty", "ninety"];

    /// <summary>A name with a capital letter gives the number as a sentence begins with it.</summary>
    public static void Add(Dictionary<string, string> words, Rows rows)
    {
        foreach (var (name, number) in Of(rows))
            (words[name], words[Capital(name)]) = (Spelled(number), Capital(Spelled(number)));
    }

    public static string Spelled(long number) => number switch
    {
        < 20 => Small[number],
        < 100 => Tens[number / 10] + (number % 10 == 0 ? "" : "-" + Small[number % 10]),
        < 1000 => (number < 200 ? "a" : Small[number / 100]) + " hundred" + (number % 100 == 0 ? "" : " and " + Spelled(number % 100)),
        1000 => "a thousand",
        _ => number.ToString(CultureInfo.InvariantCulture),
    };

    private static string Capital(string text) => char.ToUpperInvariant(text[0]) + text[1..];
}
