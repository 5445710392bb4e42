using Client.DataModel.Tables;
using Client.Scenes.Parcels;
using Client.Scripts;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The deck that the deck dialog works on, and its purpose.</summary>
public sealed class DeckOperationDialogArgv(SceneLayerMap? layerMap, UIMenuHeader? header, ItemKit? itemKit)
{
    /// <summary>A prepared deck, for a story's fight.</summary>
    public DeckOperationDialogArgv(SceneLayerMap? layerMap, UIMenuHeader? header, long deckId, ItemKit? itemKit, SupplyChangeArgv supplyChangeArgv)
        : this(layerMap, header, itemKit) =>
        Setup(deckId, DeckMode.StoryFight, true, supplyChangeArgv);

    public SceneLayerMap? LayerMap { get; } = layerMap;
    public UIMenuHeader? Header { get; } = header;
    public ItemKit? ItemKit { get; } = itemKit;
    public IllustKit? IllustKit => ItemKit?.IllustKit;

    public ModelDeck? Deck { get; private set; }
    public DeckMode Mode { get; private set; } = DeckMode.Construction;
    /// <summary>A prepared deck, not one of the player's own.</summary>
    public bool IsLocal { get; private set; } = true;
    public SupplyChangeArgv? SupplyChangeArgv { get; private set; }
    public long ChallengeId { get; private set; }

    public long DeckId => Deck?.DeckId ?? 0;
    /// <summary>A prepared deck's name is a text id.</summary>
    public string DeckName => IsLocal ? GameData.GetLocalizedText(Deck?.DeckName ?? "") : Deck?.DeckName ?? "";
    public long FightBgId => Deck?.FightBgId ?? 0;
    public long SleeveId => Deck?.SleeveId ?? 0;
    public long SkinId => Deck?.SkinId ?? 0;
    public long ClanId => Deck?.ClanId ?? 0;
    public ModelCard? FsCard => Deck?.FsCard;
    public long FsCardId => Deck?.FsCardId ?? 0;
    public List<ModelCard>? Cards => Deck?.Cards;
    public long[]? CardId => Deck?.CardId;
    public long[]? Trigger => Deck?.Trigger;

    public void Setup(long deckId, DeckMode mode, bool isLocal, SupplyChangeArgv supplyChangeArgv)
    {
        (Mode, IsLocal, SupplyChangeArgv) = (mode, isLocal, supplyChangeArgv);
        SetDeck(deckId);
    }

    public void Setup(ChallengeRecord challenge, SupplyChangeArgv supplyChangeArgv)
    {
        ChallengeId = challenge.Id;
        Setup(challenge.MyDeckId, DeckMode.Challenge, true, supplyChangeArgv);
    }

    public void SetDeck(ModelDeck deck) => Deck = deck;

    /// <summary>Takes exactly this deck, or none.</summary>
    public void SetDeck(long deckId) => Deck = IsLocal
        ? GameData.DeckTable?[deckId] is { } prepared ? new(prepared) : null
        : gv.ExistsDeckId(deckId) ? new(gv.GetDeckAtDeckId(deckId)!) : null;
}
