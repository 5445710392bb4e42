namespace Client.Scenes.Menus;

/// <summary>Shares triggers out among a deck's names of the highest grade: heals first, the rest within its limits.</summary>
public static class TriggerSharer
{
    public static void Share(DeckDraft deck)
    {
        foreach (var name in Names(deck).OrderByDescending(name => name.Copies))
            if (name.Copies <= DeckRules.Heals - GetTriggerCount(deck, TriggerId.Heal)) deck.SetTriggerForSameCardNameIdCard(name.CardId, TriggerId.Heal);
        AllocateTrigger(deck, TriggerId.Heal, TriggerId.Critical);
        if (GetTriggerCount(deck, TriggerId.Critical) > DeckRules.OtherTriggers)
        {
            AllocateTrigger(deck, TriggerId.Critical, TriggerId.Draw);
        }
        else
        {
            AllocateTrigger(deck, TriggerId.Draw, TriggerId.Critical);
            AllocateTrigger(deck, TriggerId.Stand, TriggerId.Critical);
        }
    }

    /// <summary>While there are too many of a kind, a name gets another one: the name with exactly the excess, otherwise the smallest.</summary>
    private static void AllocateTrigger(DeckDraft deck, TriggerId tooMany, TriggerId instead)
    {
        var limit = tooMany == TriggerId.Heal ? DeckRules.Heals : DeckRules.OtherTriggers;
        while (GetTriggerCount(deck, tooMany) - limit is > 0 and var excess)
        {
            var names = Names(deck).Where(name => name.Trigger == tooMany).ToArray();
            deck.SetTriggerForSameCardNameIdCard(names.OrderBy(name => name.Copies == excess ? 0 : name.Copies).First().CardId, instead);
        }
    }

    private static int GetTriggerCount(DeckDraft deck, TriggerId kind) => Names(deck).Where(name => name.Trigger == kind).Sum(name => name.Copies);

    /// <summary>In the order of the names' ids.</summary>
    private static IEnumerable<(long CardId, TriggerId Trigger, int Copies)> Names(DeckDraft deck) => deck.DeckCards
        .Where(entry => entry.Grade == MenuDefines.MaxGrade)
        .GroupBy(entry => entry.CardNameId)
        .OrderBy(name => name.Key)
        .Select(name => (name.First().Id, (TriggerId)name.First().Trigger, name.Sum(entry => entry.Count)));
}
