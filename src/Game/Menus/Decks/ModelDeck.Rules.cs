using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Whether a deck may fight. The results don't follow the cards by themselves: call <see cref="SetCanUseFightDeck"/> before reading them.</summary>
public sealed partial class ModelDeck
{
    /// <summary>The rules, in the order in which broken ones are reported; the number is put into the text.</summary>
    private static readonly (string Text, int Number, Func<ModelDeck, bool> Broken)[] Rules =
    [
        ("OVER_CARD_COUNT", 0, deck => deck.IsOverCardCount),
        ("UNDER_CARD_COUNT", 0, deck => deck.IsUnderCardCount),
        ("INVALID_GRADE_CARD_COUNT", DeckRules.OfEachGrade, deck => deck.IsInvalidGradeCardCount),
        ("EMPTY_FS", 0, deck => deck.IsEmptyFs),
        ("OVER_SENTINEL_COUNT", DeckRules.Sentinels, deck => deck.IsOverSentinelCount),
        ("OVER_HEAL_TRIGGER_COUNT", DeckRules.Heals, deck => deck.IsOverHealTriggerCount),
        ("OVER_CRITICAL_TRIGGER_COUNT", DeckRules.OtherTriggers, deck => deck.IsOverCriticalTriggerCount),
        ("OVER_DRAW_TRIGGER_COUNT", DeckRules.OtherTriggers, deck => deck.IsOverDrawTriggerCount),
        ("OVER_STAND_TRIGGER_COUNT", DeckRules.OtherTriggers, deck => deck.IsOverStandTriggerCount),
        ("CONTAINS_NOT_HAS_CARD", 0, deck => deck.ContainsNotHasCard),
    ];

    public bool IsOverCardCount { get; private set; }
    public bool IsUnderCardCount { get; private set; }
    public bool IsInvalidGradeCardCount { get; private set; }
    public bool IsEmptyFs { get; private set; }
    public bool IsOverSentinelCount { get; private set; }
    public bool IsOverHealTriggerCount { get; private set; }
    public bool IsOverCriticalTriggerCount { get; private set; }
    public bool IsOverDrawTriggerCount { get; private set; }
    public bool IsOverStandTriggerCount { get; private set; }
    /// <summary>Copies that the player doesn't own.</summary>
    public int NotHasCardCount { get; private set; }
    /// <summary>The prints of which the player owns too few copies.</summary>
    public ModelCard[] NotOwned { get; private set; } = [];
    public bool CanUseFightDeck { get; private set; }

    public bool ContainsNotHasCard => NotHasCardCount > 0;
    /// <summary>What is wrong, in words for the player; null if nothing is.</summary>
    public string[]? ErrorTexts => Rules.Where(rule => rule.Broken(this)).Select(Told).ToArray() is { Length: > 0 } texts ? texts : null;

    public static bool MayFight(gv.UserDeck deck)
    {
        var model = new ModelDeck(deck);
        model.SetCanUseFightDeck();
        return model.CanUseFightDeck;
    }

    public void SetCanUseFightDeck()
    {
        DeckCardCount = GetDeckCardCount();
        IsOverCardCount = DeckCardCount > DeckRules.Cards;
        IsUnderCardCount = DeckCardCount < DeckRules.Cards;
        IsInvalidGradeCardCount = Enumerable.Range(1, MenuDefines.MaxGrade).Any(grade => Copies(card => card.Grade == grade) != DeckRules.OfEachGrade);
        IsEmptyFs = FsCardId == 0;
        IsOverSentinelCount = Copies(card => card.IsSentinel && !card.IsFs) > DeckRules.Sentinels;
        IsOverHealTriggerCount = Triggers(TriggerId.Heal) > DeckRules.Heals;
        IsOverCriticalTriggerCount = Triggers(TriggerId.Critical) > DeckRules.OtherTriggers;
        IsOverDrawTriggerCount = Triggers(TriggerId.Draw) > DeckRules.OtherTriggers;
        IsOverStandTriggerCount = Triggers(TriggerId.Stand) > DeckRules.OtherTriggers;
        // Two entries of one print share the owned copies.
        var missing = Cards.GroupBy(card => card.Id)
            .Select(print => (Card: print.First(), Count: print.Sum(card => card.Count) - print.First().PossessCount))
            .Where(print => print.Count > 0).ToArray();
        (NotHasCardCount, NotOwned) = (missing.Sum(print => print.Count), [.. missing.Select(print => print.Card)]);
        CanUseFightDeck = !Rules.Any(rule => rule.Broken(this));
    }

    private int Copies(Func<ModelCard, bool> wanted) => Cards.Where(wanted).Sum(card => card.Count);
    private int Triggers(TriggerId kind) => Copies(card => !card.IsFs && card.Trigger == (byte)kind);

    private static string Told((string Text, int Number, Func<ModelDeck, bool> Broken) rule)
    {
        var id = "MENUS_DECKNOTEDIALOG_" + rule.Text;
        return rule.Number == 0 ? GameData.GetLocalizedText(id) : GameData.GetLocalizedText(id, rule.Number);
    }
}
