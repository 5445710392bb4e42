using Client.DataModel;
using Client.DataModel.Tables;
using Nexa;
using Server.Common;
using Sixfold.Tests.Data;

namespace Sixfold.Game.Menus.Tests;

/// <summary>
/// Cards and a player who owns some. "1a" is a card of grade 1, "1A" a sentinel, "1a+" a special print; "1a*4h" are four copies with a heal trigger.
/// </summary>
internal static class Binder
{
    private const string Names = "abcdefABC", Triggers = "-cdsh";

    public static long Id(string card) => (card[0] - '0' + 1) * 1_000_000 + (Names.IndexOf(card[1]) + 1) * 10_000 + 1011 + (card.EndsWith('+') ? 1 : 0);

    /// <summary>Creates a world with all these cards, and with the rows that a test adds.</summary>
    /// <param name="owned">What the player owns; null: four of everything.</param>
    public static void Open(string? owned = null, params object[] rows)
    {
        World.Reset();
        new SceneObject("player").Add<gv>();
        Fill(owned, rows);
    }

    public static void Fill(string? owned = null, params object[] rows)
    {
        var cards = (from grade in "0123" from name in Names from print in new[] { "", "+" } select $"{grade}{name}{print}").ToArray();
        GameData.SetLocalDatabase(Rows.Tables([.. cards.Select(Unit), .. rows]));
        gv.Instance!.setUserCardList([.. (owned == null ? cards.Select(card => (Card: card, Count: 4, Trigger: 0L)) : Read(owned)).Select(own => new LoginResponse.UserCardListParam { CardId = Id(own.Card), Count = own.Count })]);
    }

    public static (string Card, int Count, long Trigger)[] Read(string cards) =>
    [
        .. from word in cards.Split(' ', StringSplitOptions.RemoveEmptyEntries)
           let parts = word.Split('*')
           select (parts[0], parts.Length > 1 ? parts[1][0] - '0' : 1, parts.Length > 1 && parts[1].Length > 1 ? (long)Triggers.IndexOf(parts[1][1]) : 0L),
    ];

    public static ModelDeck Deck(string cards)
    {
        var read = Read(cards);
        var lead = read.FirstOrDefault(card => card.Card[0] == '0').Card;
        var copies = read.Where(card => card.Card != lead).SelectMany(card => Enumerable.Repeat(card, card.Count)).ToArray();
        return new(0, "", 0, 0, 0, 0, lead == null ? 0 : Id(lead), [.. copies.Select(card => Id(card.Card))], [.. copies.Select(card => card.Trigger)]);
    }

    private static UnitRecord Unit(string card) => new()
    {
        Id = Id(card),
        Grade = (byte)(card[0] - '0'),
        IsSentinel = char.IsUpper(card[1]),
        Rarity = (byte)(card[1] == 'a' ? Rarity.RRR : Rarity.C),
        Power = (card[0] - '0') * 1000 + 6000,
        ClanId = (byte)(card[1] == 'f' ? 21 : 11),
    };
}
