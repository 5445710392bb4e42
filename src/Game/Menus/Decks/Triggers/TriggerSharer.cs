namespace Client.Scenes.Menus;

/// <summary>Shares triggers out among a deck's names of the highest grade: heals first, the rest within its limits.</summary>
public static class TriggerSharer
{
    public static void Share(DeckDraft deck)
    {
        foreach (var name in Names(deck).OrderByDescending(name => name.Copies))
            if (name.Copies <= DeckRules.Heals - Count(deck, TriggerId.Heal)) deck.SetTrigger(name.CardId, TriggerId.Heal);
        Allocate(deck, TriggerId.Heal, TriggerId.Critical);
        if (Count(deck, TriggerId.Critical) > DeckRules.OtherTriggers)
        {
            Allocate(deck, TriggerId.Critical, TriggerId.Draw);
        }
        else
        {
            Allocate(deck, TriggerId.Draw, TriggerId.Critical);
            Allocate(deck, TriggerId.Stand, TriggerId.Critical);
        }
    }

    /// <summary>While there are too many of a kind, a name gets another one: the one that is exactly too much, else the smallest.</summary>
    private static void Allocate(DeckDraft deck, TriggerId tooMany, TriggerId instead)
    {
        var limit = tooMany == TriggerId.Heal ? DeckRules.Heals : DeckRules.OtherTriggers;
        while (Count(deck, tooMany) - limit is > 0 and var excess)
        {
            var names = Names(deck).Where(name => name.Trigger == tooMany).ToArray();
            deck.SetTrigger(names.OrderBy(name => name.Copies == excess ? 0 : name.Copies).First().CardId, instead);
        }
    }

    private static int Count(DeckDraft deck, TriggerId kind) => Names(deck).Where(name => name.Trigger == kind).Sum(name => name.Copies);

    /// <summary>In the order of their names' ids.</summary>
    private static IEnumerable<(long CardId, TriggerId Trigger, int Copies)> Names(DeckDraft deck) => deck.Entries
        .Where(entry => entry.Grade == MenuDefines.MaxGrade)
        .GroupBy(entry => entry.CardNameId)
        .OrderBy(name => name.Key)
        .Select(name => (name.First().Id, (TriggerId)name.First().Trigger, name.Sum(entry => entry.Count)));
}
