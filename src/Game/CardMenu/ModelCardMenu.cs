namespace Client.Scenes.Menus;

/// <summary>Shared by the screens about cards and decks.</summary>
public sealed partial class ModelCardMenu : ModelMenuBase
{
    /// <summary>The menu's screens, as links in the tables name them.</summary>
    public enum CardSubScene { None, UserDeckBBS, RecommendedDeckBBS, DeckSelect, CardList, Organize }
}
