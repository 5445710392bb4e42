using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>A deck in the list of decks.</summary>
public sealed class DeckListRecord(ModelDeck deck, SpritePool? spritePool, IllustKit? illustKit, int order) : CircularRecordMenu
{
    public ModelDeck Deck { get; private set; } = deck;
    public long DeckId => Deck.DeckId;
    public SpritePool? SpritePool { get; } = spritePool;
    public IllustKit? IllustKit { get; } = illustKit;
    /// <summary>The date and text of a notice, shown in place of the Fold.</summary>
    public string Note { get; init; } = "";
    /// <summary>The deck's place among the player's decks.</summary>
    public int Order { get; set; } = order;
    /// <summary>The light falls on this one.</summary>
    public bool IsLit { get; private set; }
    /// <summary>The card that represents the deck.</summary>
    public ModelCard? Best { get; private set; }
    /// <summary>The deck is being dragged: its copy is shown instead.</summary>
    public bool ForceHide { get; private set; }

    public void SetDeck(ModelDeck deck) => Deck = deck;

    public static void FindBest(IReadOnlyList<DeckListRecord> list)
    {
        var faces = DeckFaces.Of(list.Select(record => record.Deck));
        foreach (var record in list) record.Best = faces[record.Deck];
    }

    public void SetLit(bool lit)
    {
        if (IsLit != lit) (Entity as DeckListEntity)?.SetLit(lit);
        IsLit = lit;
    }

    public void SetForceHide(bool hide)
    {
        ForceHide = hide;
        (Entity as DeckListEntity)?.SetHidden(hide);
    }
}
