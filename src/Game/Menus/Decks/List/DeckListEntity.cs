namespace Client.Scenes.Menus;

/// <summary>A deck as a small stage: its fighter before the moon, its name, what it lacks, and the card that leads it.</summary>
public sealed class DeckListEntity : CircularEntityMenu
{
    private const float LightSeconds = 0.2f;

    [Scene] private ClanStage? _stage;
    [Scene] private Label? _nameLabel, _noteLabel;
    /// <summary>The lead card, and behind it the rarest one, by which decks of one Fold can be told apart.</summary>
    [Scene] private MenuCard? _lead, _best;
    [Scene] private SceneObject? _body, _noLead, _rim, _litRim, _alertImage;
    [Scene] public Color AlertColor = Color.White;

    private Tween? _light;

    public new DeckListRecord? Record { get; private set; }
    public ModelDeck? Deck => Record?.Deck;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (base.Record is DeckListRecord record) SetupForSingle(record, isShowOnly: false);
    }

    /// <summary>Sets up a stage outside a list, in a bar.</summary>
    /// <param name="record">Its deck.</param>
    /// <param name="isShowOnly">Another player's deck: whether it may fight doesn't matter.</param>
    public void SetupForSingle(DeckListRecord record, bool isShowOnly)
    {
        Record = record;
        var deck = record.Deck;
        _stage!.Show(deck.ClanId, deck.SkinId);
        _nameLabel!.Text = deck.DeckName;
        GameHelper.SetActive(_lead, deck.FsCard != null);
        GameHelper.SetActive(_noLead, deck.FsCard == null);
        if (deck.FsCard is { } lead) _lead!.Setup(lead, record.IllustKit);
        var best = record.Best ?? deck.Best;
        GameHelper.SetActive(_best, best != null);
        if (best != null) _best?.Setup(best, record.IllustKit);
        Tell(deck, record.Note, isShowOnly || record.Note != "");
        Light(record.IsLit ? 1 : 0);
        GameHelper.SetActive(_body, !record.ForceHide);
    }

    /// <summary>A hidden deck's place stays empty: its copy is in the air.</summary>
    public void SetHidden(bool hidden) => GameHelper.SetActive(_body, !hidden);

    /// <summary>The entity's record has a different deck now.</summary>
    public void UpdateData() => SetupForSingle(Record!, isShowOnly: false);

    /// <summary>The chosen deck's stage is lit; the others are in the dusk.</summary>
    public void SetLit(bool lit)
    {
        _light?.Stop();
        _light = Tween.Run(this, lit ? 0 : 1, lit ? 1 : 0, LightSeconds, Ease.OutQuad, Light);
    }

    public override void Reset()
    {
        base.Reset();
        _light?.Stop();
        _lead?.Reset();
        _best?.Reset();
        Record = null;
    }

    /// <summary>Names the deck's Fold or shows its note, or says why it can't fight.</summary>
    private void Tell(ModelDeck deck, string note, bool isShowOnly)
    {
        deck.SetCanUseFightDeck();
        var lacks = !isShowOnly && !deck.CanUseFightDeck;
        GameHelper.SetActive(_alertImage, lacks);
        _noteLabel!.Text = lacks ? Lack(deck) : note != "" ? note : GameData.ClanIdToClanName(deck.ClanId);
        _noteLabel.Color = lacks ? AlertColor : Color.White;
    }

    private static string Lack(ModelDeck deck)
    {
        var missing = DeckRules.Cards - deck.DeckCardCount;
        return missing > 0 ? GameData.GetLocalizedText("MENUS_DECKLIST_SHORT", missing)
            : deck.ContainsNotHasCard && deck.Cards.TrueForAll(card => card.Record != null) ? NotOwned(deck)
            : GameData.GetLocalizedText("MENUS_DECKLIST_BROKEN");
    }

    /// <summary>A special print is only missing after it was cut up: the editor replaces it with a plain one.</summary>
    private static string NotOwned(ModelDeck deck) => deck.NotOwned is [var card]
        ? GameData.GetLocalizedText(
            card.IsSp ? "MENUS_DECKLIST_LOST_PRINT" : card.IsCraftable ? "MENUS_DECKLIST_TO_CRAFT" : "MENUS_DECKLIST_TO_FIND", card.Name)
        : GameData.GetLocalizedText(
            Array.TrueForAll(deck.NotOwned, card => card.IsCraftable) ? "MENUS_DECKLIST_NOT_OWNED" : "MENUS_DECKLIST_MISSING", deck.NotHasCardCount);

    private void Light(float light)
    {
        _stage!.Light(light);
        GameHelper.SetActive(_rim, light < 0.5f);
        GameHelper.SetActive(_litRim, light >= 0.5f);
    }
}
