using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>What the card detail shows, and the filter it pages through.</summary>
public sealed class CardDetailArgv
{
    public CardDetailArgv(SceneLayerMap? layerMap, UIMenuHeader? header, ItemKit? itemKit, bool enableFullScreen = true)
    {
        (LayerMap, Header, ItemKit, EnableFullScreen) = (layerMap ?? new(), header, itemKit, enableFullScreen);
        SetHeaderStatus_();
    }

    public CardDetailArgv(SceneLayerMap? layerMap, UIMenuHeader? header, ItemKit? itemKit, Dictionary<int, Gesture> gestures) : this(layerMap, header, itemKit) => Gestures = gestures;

    public SceneLayerMap LayerMap { get; set; }
    public UIMenuHeader? Header { get; set; }
    public ItemKit? ItemKit { get; set; }
    /// <summary>Touches that the opener holds already.</summary>
    public Dictionary<int, Gesture> Gestures { get; set; } = [];
    public List<ModelCard> ModelCards { get; set; } = [];
    public long SelectedCardId { get; set; }
    /// <summary>Only to look at: nothing can be crafted or dissolved.</summary>
    public bool IsCommon { get; set; } = true;
    /// <summary>One card, shown as if owned.</summary>
    public bool IsSingle { get; private set; } = true;
    public bool IsShowTrigger { get; private set; }
    public CraftData[]? CraftData { get; set; }
    public MaterializeData[]? MaterializeData { get; set; }
    public bool EnableFullScreen { get; }
    /// <summary>From the deck editor: copies can be put in and taken out.</summary>
    public bool IsOrganize { get; set; }
    /// <summary>Copies in the deck by card.</summary>
    public Dictionary<long, int> DeckCards { get; set; } = [];

    // The opener's filter, as FilterHelper takes it.
    public bool Filtered { get; set; }
    public bool IsShowAll { get; set; } = true;
    public long ClanId { get; set; }
    public int Grade { get; set; } = -1;
    public int Rarity { get; set; }
    public int StandardOrSp { get; set; }
    public bool FilteredPower { get; set; }
    public int PowerValue { get; set; }
    public int PowerOperator { get; set; }
    public string Word { get; set; } = "";
    public bool IsShowPR { get; set; }

    /// <summary>How the header stood: so it stands again when the detail closes.</summary>
    public bool IsShowHeader { get; set; } = true;
    public bool IsSimple { get; set; }

    /// <param name="deckCards">None leaves the copies as they are known.</param>
    public void Setup(
        List<ModelCard> modelCards, ModelCard? selectedModelCard, bool isCommon, bool isSingle, bool isShowTrigger, CraftData[]? craftData, MaterializeData[]? materializeData,
        bool filtered, bool isShowAll, long clanId, int grade, int rarity, int standardOrSp, bool filteredPower, int powerValue, int powerOperator, string? word, bool isShowPR,
        bool isOrganize, DeckCardRecord[]? deckCards)
    {
        (ModelCards, SelectedCardId) = (modelCards, selectedModelCard?.Id ?? 0);
        (IsCommon, IsSingle, IsShowTrigger, IsOrganize) = (isCommon, isSingle, isShowTrigger, isOrganize);
        (CraftData, MaterializeData) = (craftData, materializeData);
        (Filtered, IsShowAll, ClanId, Grade, Rarity, StandardOrSp) = (filtered, isShowAll, clanId, grade, rarity, standardOrSp);
        (FilteredPower, PowerValue, PowerOperator, Word, IsShowPR) = (filteredPower, powerValue, powerOperator, word ?? "", isShowPR);
        if (deckCards != null) DeckCards = deckCards.GroupBy(card => card.Id).ToDictionary(card => card.Key, card => card.Sum(entry => entry.Count));
        SetHeaderStatus_();
    }

    private void SetHeaderStatus_()
    {
        if (Header != null) (IsShowHeader, IsSimple) = (Header.Active, Header.IsSimple);
    }
}
