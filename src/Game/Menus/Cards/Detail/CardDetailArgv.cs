using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>What the card detail shows, and the filter that decides its pages.</summary>
public sealed class CardDetailArgv
{
    public CardDetailArgv(SceneLayerMap? layerMap, UIMenuHeader? header, ItemKit? itemKit, bool enableFullScreen = true)
    {
        (LayerMap, Header, ItemKit, EnableFullScreen) = (layerMap ?? new(), header, itemKit, enableFullScreen);
        if (header != null) (IsShowHeader, IsSimple) = (header.Active, header.IsSimple);
    }

    public SceneLayerMap LayerMap { get; }
    public UIMenuHeader? Header { get; }
    public ItemKit? ItemKit { get; }
    /// <summary>Touches that the opener is already tracking.</summary>
    public Dictionary<int, Gesture> Gestures { get; init; } = [];
    public required List<ModelCard> ModelCards { get; init; }
    public required long SelectedCardId { get; init; }
    /// <summary>View only: nothing can be crafted or dissolved.</summary>
    public bool IsCommon { get; init; } = true;
    /// <summary>One card, shown as if owned.</summary>
    public bool IsSingle { get; init; } = true;
    public bool IsShowTrigger { get; init; }
    public CraftData[]? CraftData { get; set; }
    public MaterializeData[]? MaterializeData { get; set; }
    public bool EnableFullScreen { get; }
    /// <summary>The deck editor shows the card: copies can be put in and taken out.</summary>
    public bool IsOrganize { get; init; }
    /// <summary>Copies in the deck, by card id.</summary>
    public Dictionary<long, int> DeckCards { get; init; } = [];

    // The filter of the opener's list, whose cards are the pages.
    public CardFilter Filter { get; init; } = new();
    public bool IsShowAll { get; init; } = true;
    public long ClanId { get; init; }
    public int Grade { get; init; } = -1;
    public bool IsShowPR { get; init; }

    /// <summary>The header's state, restored when the detail closes.</summary>
    public bool IsShowHeader { get; } = true;
    public bool IsSimple { get; }

    public static Dictionary<long, int> CopiesOf(IEnumerable<DeckCardRecord> deck) =>
        deck.GroupBy(card => card.Id).ToDictionary(card => card.Key, card => card.Sum(entry => entry.Count));
}
