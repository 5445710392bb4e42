using Client.Scenes.Menus;

namespace Client.Scenes.Parcels;

/// <summary>What the deck list is opened for.</summary>
public enum DeckMode
{
    StoryFight, CharacterFight, FriendFight, Construction, LocalCopy, RecipeCopy, OverwriteRecipe, Subscribe, RankFight,
    ShopTournamentFight, Training, Challenge, ClanEventFight, SeasonEventFight, SeasonEventBossFight, ElementalEventFight, LayoutChange,
}

/// <summary>To the deck list.</summary>
public sealed class DeckSelectParcel(DeckMode deckMode, bool showNewDeckCreateDialog = false)
{
    public DeckMode DeckMode { get; } = deckMode;
    public bool ShowNewDeckCreateDialog { get; } = showNewDeckCreateDialog;
}

/// <summary>To the deck board.</summary>
public sealed class DeckBBSParcel(LayerCardMenuDeckBBSTop.BBSMode bbsMode, bool fromNewDeckCreateDialog)
{
    public LayerCardMenuDeckBBSTop.BBSMode BBSMode { get; } = bbsMode;
    public bool FromNewDeckCreateDialog { get; } = fromNewDeckCreateDialog;
}

/// <summary>To the player's room, as if that button had been pressed there.</summary>
public sealed class MyRoomParcel(LayerMyRoomTop.ButtonId buttonId = LayerMyRoomTop.ButtonId.None)
{
    public LayerMyRoomTop.ButtonId ButtonId { get; } = buttonId;
}
