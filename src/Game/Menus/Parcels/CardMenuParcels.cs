using Client.DataModel.Tables;
using Client.Scenes.Menus;
using Nexa;
using Server.Common;

namespace Client.Scenes.Parcels;

/// <summary>What the deck list is opened for.</summary>
public enum DeckMode
{
    StoryFight, CharacterFight, FriendFight, Construction, LocalCopy, RecipeCopy, OverwriteRecipe, Subscribe, RankFight,
    ShopTournamentFight, Training, Challenge, ClanEventFight, SeasonEventFight, SeasonEventBossFight, ElementalEventFight, LayoutChange,
}

/// <summary>Leads to the deck list. The constructor's arguments decide what it is opened for.</summary>
public sealed class DeckSelectParcel(DeckMode deckMode, bool showNewDeckCreateDialog = false)
{
    public DeckSelectParcel(DeckMode deckMode, LayerCardMenuDeckBBSTop.BBSMode bbsMode) : this(deckMode) => BBSMode = bbsMode;

    public DeckSelectParcel(CharacterFightDeckRecord cpuDeck, int bondsLevel, int bondsPoint, FightersGradeData? fightersGradeData)
        : this(DeckMode.CharacterFight) =>
        (CpuDeck, BondsLevel, BondsPoint, FightersGradeData) = (cpuDeck, bondsLevel, bondsPoint, fightersGradeData);

    public DeckSelectParcel(int bondsLevel, int bondsPoint) : this(DeckMode.ClanEventFight) => (BondsLevel, BondsPoint) = (bondsLevel, bondsPoint);
    public DeckSelectParcel(long clanId) : this(DeckMode.StoryFight) => ClanId = clanId;
    public DeckSelectParcel(ModelRecipe? recipe, LayerCardMenuDeckBBSTop.BBSMode bbsMode)
        : this(DeckMode.RecipeCopy) => (Recipe, RecipeDeck, BBSMode) = (recipe, recipe?.Deck, bbsMode);
    public DeckSelectParcel(ModelDeck deck) : this(DeckMode.RecipeCopy) => RecipeDeck = deck;

    public DeckSelectParcel(SeasonEventFightRecord seasonEventData, long seasonEventMapGroupId, SeasonEventParcel? seasonEventParcel)
        : this(DeckMode.SeasonEventFight) =>
        (SeasonEventData, SeasonEventMapGroupId, SeasonEventParcel) = (seasonEventData, seasonEventMapGroupId, seasonEventParcel);

    public DeckSelectParcel(ElementalEventFightRecord elementalEventData) : this(DeckMode.ElementalEventFight) => ElementalEventData = elementalEventData;
    public DeckSelectParcel(ClanEventFightDeckRecord clanEventData) : this(DeckMode.ClanEventFight) => ClanEventData = clanEventData;

    public DeckMode DeckMode { get; } = deckMode;
    public bool ShowNewDeckCreateDialog { get; } = showNewDeckCreateDialog;
    /// <summary>0 shows the decks of all clans.</summary>
    public long ClanId { get; }
    /// <summary>The board's mode, for the way back to it.</summary>
    public LayerCardMenuDeckBBSTop.BBSMode BBSMode { get; }
    public ModelRecipe? Recipe { get; }
    /// <summary>The deck to copy.</summary>
    public ModelDeck? RecipeDeck { get; }
    public CharacterFightDeckRecord? CpuDeck { get; }
    public bool IsQuick { get; }
    public int FightCount { get; } = 1;
    public int BondsLevel { get; }
    public int BondsPoint { get; }
    public FightersGradeData? FightersGradeData { get; }
    public SeasonEventFightRecord? SeasonEventData { get; }
    public long SeasonEventMapGroupId { get; }
    public SeasonEventParcel? SeasonEventParcel { get; }
    public ClanEventFightDeckRecord? ClanEventData { get; }
    public ElementalEventFightRecord? ElementalEventData { get; }
}

/// <summary>Leads to the deck editor, which works on a copy.</summary>
public sealed class OrganizeParcel
{
    public OrganizeParcel() { }
    public OrganizeParcel(ModelDeck deck) => Deck = new(deck);
    public OrganizeParcel(UpdateDeckResponse.UserDeckParam deck) => Deck = new(deck);
    public OrganizeParcel(OrganizeParcel source) => Deck = source.Deck == null ? null : new(source.Deck);

    public ModelDeck? Deck { get; private set; }
    public long SelectedDeckId => Deck?.DeckId ?? 0;
    public long SelectedClanId => Deck?.ClanId ?? 0;

    /// <summary>Takes one of the player's own decks: the first if the id is unknown, none if the player has no decks.</summary>
    public void SetSelectedDeckId(long id) => Deck = gv.GetDeckAtDeckId(id) is { } own ? new(own) : null;

    /// <summary>Starts a new, empty deck.</summary>
    public void SetSelectedClanId(long id) => Deck = new(id);
}

/// <summary>Leads to the deck board.</summary>
public sealed class DeckBBSParcel(LayerCardMenuDeckBBSTop.BBSMode bbsMode, bool fromNewDeckCreateDialog)
{
    public DeckBBSParcel(DeckBBSParcel source) : this(source.BBSMode, source.FromNewDeckCreateDialog) { }

    public LayerCardMenuDeckBBSTop.BBSMode BBSMode { get; } = bbsMode;
    public bool FromNewDeckCreateDialog { get; } = fromNewDeckCreateDialog;
}

/// <summary>Leads to the player's room, as if that button had been pressed there.</summary>
public sealed class MyRoomParcel(LayerMyRoomTop.ButtonId buttonId = LayerMyRoomTop.ButtonId.None)
{
    public LayerMyRoomTop.ButtonId ButtonId { get; } = buttonId;
}
