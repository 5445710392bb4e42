namespace Client.Scenes.Menus;

/// <summary>For the deck editor: copies are put into the deck or taken out, and cards of grade 3 get their trigger.</summary>
public sealed partial class LayerMenuCardDetail
{
    [Scene] private SceneObject? _addDeckButtonsObject;
    [Scene] private Button? _addDeckButton, _removeDeckButton;
    [Scene] private Label? _possessCountLabel, _costLabel, _addableDeckCardLabel;
    /// <summary>The places that a deck has for cards of one name, and which of them are taken.</summary>
    [Scene] private SceneObject[] _copyPlaces = [], _copies = [];
    [Scene] private TriggerSetArea? _triggerSetArea;

    private int Owned => Owns(Card.Id);
    private int InDeck => Handle.DeckCards.GetValueOrDefault(Card.Id);
    private int OfNameInDeck => Handle.DeckCards.Where(copies => GameData.UnitIdToCardNameId(copies.Key) == Card.CardNameId).Sum(copies => copies.Value);

    /// <summary>The deck's lead unit; 0 without one.</summary>
    private long Lead => Handle.DeckCards.FirstOrDefault(copies => copies.Value > 0 && GameData.UnitTable?[copies.Key] is { Grade: 0 }).Key;

    /// <summary>Why no copy can be added; null if one can.</summary>
    private string? Refused =>
        Card.IsFs ? InDeck > 0 ? "LEADS" : null
        : OfNameInDeck >= DeckRules.Copies ? "FOUR_OF_NAME"
        : Card.IsSp && InDeck >= Owned ? "SP_NOT_LENT"
        : null;

    /// <summary>What the player should know before adding another copy.</summary>
    private string? Advice => !Card.Possess ? "ONLY_PLANNED" : InDeck >= Owned ? "CRAFT_ONE_MORE" : Card.IsFs && Lead > 0 ? "NEW_LEAD" : null;

    private void AddToDeck()
    {
        if (Refused != null) return;
        DeckSounds.In(OfNameInDeck + 1);
        SetAction(CardDetailActionCategory.Add);
        // A deck has one lead unit: the new one takes its place.
        if (Card.IsFs && Lead is > 0 and var lead) Handle.DeckCards.Remove(lead);
        Handle.DeckCards[Card.Id] = InDeck + 1;
        UpdateDeck();
    }

    private void RemoveFromDeck()
    {
        if (InDeck < 1) return;
        DeckSounds.Out();
        SetAction(CardDetailActionCategory.Remove);
        Handle.DeckCards[Card.Id] = InDeck - 1;
        UpdateDeck();
    }

    private void UpdateDeck()
    {
        var (owned, why) = (string.Format(Text("POSSESS_COUNT_LABEL_TEXT"), Owned), Handle.IsOrganize ? Refused ?? Advice : null);
        var more = why != null ? string.Format(Text(why), GameData.UnitIdToUnitName(Lead, false)) : Missing;
        Write(_possessCountLabel, more == null ? owned : $"{owned} · {more}");
        Write(_costLabel, more == null ? Cost : "");
        GameHelper.SetActive(_addDeckButtonsObject, Handle.IsOrganize);
        if (!Handle.IsOrganize) return;
        _addDeckButton?.Interactable = Refused == null;
        _removeDeckButton?.Interactable = InDeck > 0;
        Write(_addableDeckCardLabel, string.Format(Text(OfNameInDeck > InDeck ? "PRINT_IN_DECK" : "IN_DECK"), InDeck));
        for (var i = 0; i < _copies.Length; i++)
        {
            GameHelper.SetActive(_copyPlaces.SafeGetElementAt(i), i == 0 || !Card.IsFs);
            GameHelper.SetActive(_copies[i], i < (Card.IsFs ? InDeck : OfNameInDeck));
        }
    }

    private void SetupTrigger_()
    {
        var shown = Handle is { IsCommon: false, IsSingle: false, IsShowTrigger: true } && Card.Grade == MenuDefines.MaxGrade;
        GameHelper.SetActive(_triggerSetArea, shown);
        if (!shown || _triggerSetArea == null) return;
        _triggerSetArea.OnSelectCallback = null;
        _triggerSetArea.SetClickedId(Card.Trigger);
        _triggerSetArea.OnSelectCallback = SelectTrigger_;
    }

    /// <summary>Chooses the trigger for all prints of the card's name: they share it.</summary>
    internal void SelectTrigger_(TriggerId trigger)
    {
        SetAction(CardDetailActionCategory.Trigger, trigger);
        var name = Card.CardNameId;
        foreach (var card in FilteredCardList.Where(card => card.CardNameId == name)) card.SetTrigger(trigger);
        foreach (var record in _windowViewer?.Records ?? []) (record.Entity as CardDetailWindowEntity)?.MenuCard?.RequestApply();
    }

    /// <summary>Records what was done. Of several triggers chosen in a row for one card, only the last counts.</summary>
    private void SetAction(CardDetailActionCategory action, TriggerId trigger = TriggerId.None)
    {
        if (action == CardDetailActionCategory.Trigger)
        {
            if (_actions.Count == 0 && Card.Trigger == (byte)trigger) return;
            if (_actions.LastOrDefault() is { Action: CardDetailActionCategory.Trigger } last && last.CardId == Card.Id) _actions.RemoveAt(_actions.Count - 1);
        }

        _actions.Add(new(action == CardDetailActionCategory.Craft ? CraftedId : Card.Id, action, trigger));
    }

    private static string Text(string id) => GameData.GetLocalizedText("MENUS_CARDDETAIL_" + id);
}
