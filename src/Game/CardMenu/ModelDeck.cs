using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A deck as menus show and change it. A new one has the id 0.</summary>
public sealed partial class ModelDeck
{
    public ModelDeck(long clanId) => ClanId = clanId;

    public ModelDeck(gv.UserDeck deck)
    {
        (DeckId, ClanId, DeckName, FsCardId) = (deck.DeckId, deck.ClanId, deck.DeckName, deck.FsCardId);
        (FightBGId, SleeveId, FightSkinId) = (deck.FightBGId, deck.SleeveId, deck.FightSkinId);
        (CardId, Trigger) = ([.. deck.CardId], [.. deck.Trigger]);
    }

    /// <summary>As the server tells it.</summary>
    public ModelDeck(DeckRow deck)
    {
        (DeckId, ClanId, DeckName, FsCardId) = (deck.DeckId, deck.ClanId, deck.DeckName, deck.FsCardId);
        (FightBGId, SleeveId, FightSkinId) = (deck.FightBGId, deck.SleeveId, deck.FightSkinId);
        (CardId, Trigger) = ([.. deck.CardId], [.. deck.Trigger]);
    }

    public ModelDeck(ModelDeck source)
    {
        (DeckId, ClanId, DeckName, FsCardId) = (source.DeckId, source.ClanId, source.DeckName, source.FsCardId);
        (FightBGId, SleeveId, FightSkinId) = (source.FightBGId, source.SleeveId, source.FightSkinId);
        (CardId, Trigger) = ([.. source.CardId], [.. source.Trigger]);
    }

    public long DeckId { get; set; }
    public long ClanId { get; set; }
    public string DeckName { get; set; } = "";
    /// <summary>The card that a fight starts with.</summary>
    public long FsCardId { get; set; }
    public long FightBGId { get; set; }
    public long SleeveId { get; set; }
    public long FightSkinId { get; set; }
    /// <summary>One for each copy, and its trigger.</summary>
    public long[] CardId { get; set; } = [];
    public long[] Trigger { get; set; } = [];
}

/// <summary>A deck that is offered for copying.</summary>
public sealed partial class ModelRecipe
{
    public ModelDeck? Deck { get; set; }
}
