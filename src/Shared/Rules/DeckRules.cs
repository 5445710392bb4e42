namespace Sixfold.Shared;

/// <summary>What is wrong with a deck, and with which of its cards; -1 = with the deck as a whole.</summary>
public sealed record DeckFault(int Card, string Text);

/// <summary>Which decks may fight: checked by the content, by the deck editor and by the server.</summary>
public static class DeckRules
{
    public const int Cards = 40, OfEachGrade = 13, Copies = 4, Sentinels = 4, Heals = 4, OtherTriggers = 9;
    /// <summary>Cards of this clan fit into every deck.</summary>
    public const int AnyClan = 71;

    public static IEnumerable<DeckFault> Check(MasterData data, long clan, IReadOnlyList<(long UnitId, TriggerId Trigger)> deck)
    {
        var units = data.Get<UnitTable>();
        var cards = deck.Select((card, at) => (At: at, Unit: units[card.UnitId], card.Trigger)).Where(card => card.Unit != null)
            .Select(card => (card.At, Unit: card.Unit!, card.Trigger)).ToArray();
        if (deck.Count != Cards) yield return new(-1, $"a deck has {Cards} cards, this has {deck.Count}");
        if (cards.Length > 0 && (cards[0].Unit.Grade != 0 || cards[0].Trigger != TriggerId.None))
            yield return new(0, "a deck begins with a card of grade 0 without a trigger");
        foreach (var grade in cards.GroupBy(card => card.Unit.Grade).Where(g => g.Count() != (g.Key == 0 ? 1 : OfEachGrade)))
            yield return new(grade.Last().At, grade.Key == 0
                ? "a deck has one card of grade 0"
                : $"a deck has {OfEachGrade} cards of grade {grade.Key}, this has {grade.Count()}");
        foreach (var name in cards.GroupBy(card => card.Unit.CardNameId))
        {
            if (name.Count() > Copies)
                yield return new(name.Last().At, $"at most {Copies} copies of a card: {name.First().Unit.Name} is there {name.Count()} times");
            if (name.Select(card => card.Trigger).Distinct().Count() > 1)
                yield return new(name.Last().At, $"all copies of {name.First().Unit.Name} need the same trigger");
        }

        if (cards.Count(card => card.Unit.IsSentinel) > Sentinels)
            yield return new(cards.Last(card => card.Unit.IsSentinel).At, $"at most {Sentinels} sentinels");
        foreach (var card in cards.Where(card => card.Trigger != TriggerId.None && card.Unit.Grade != 3).DistinctBy(card => card.Unit.Id))
            yield return new(card.At, $"only cards of grade 3 have triggers, not {card.Unit.Name}");
        foreach (var kind in cards.Where(card => card.Trigger != TriggerId.None).GroupBy(card => card.Trigger))
        {
            var most = kind.Key == TriggerId.Heal ? Heals : OtherTriggers;
            if (kind.Count() > most) yield return new(kind.Last().At, $"at most {most} triggers {kind.Key}, this has {kind.Count()}");
        }

        var strangers = cards.Where(card => card.Unit.ClanId != clan && card.Unit.SubClanId != clan && card.Unit.ClanId != AnyClan);
        foreach (var card in strangers.DistinctBy(card => card.Unit.Id))
            yield return new(card.At, $"{card.Unit.Name} is of clan {card.Unit.ClanId}, not {clan}");
    }
}
