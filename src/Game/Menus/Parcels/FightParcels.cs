using Client.Scenes.Menus;

namespace Client.Scenes.Parcels;

/// <summary>Leads to the fight tab, which goes on to the ranked fight or the tournament when one is given.</summary>
public sealed class FightTopParcel
{
    public FightTopParcel(RankFightParcel? rankFight) => RankFightParcel = rankFight;
    public FightTopParcel(ShopTournamentParcel? shopTournament) => ShopTournamentParcel = shopTournament;

    public RankFightParcel? RankFightParcel { get; }
    public ShopTournamentParcel? ShopTournamentParcel { get; }
}

/// <summary>Leads to the fight reception for another fight, with the same deck or a different one.</summary>
public sealed class RetryFightParcel(FightType type, long deckId, bool isChangeDeck)
{
    public FightType FightType { get; } = type;
    public long UsedDeckId { get; } = deckId;
    public bool IsChangeDeck { get; } = isChangeDeck;
}

/// <summary>Leads to the list of fighters.</summary>
public sealed class CharacterFightParcel(long clanId = 0, bool isBondsUp = false, bool isStory = false)
{
    /// <summary>The clan whose character is chosen in advance; 0: none.</summary>
    public long ClanId { get; set; } = clanId;
    public bool IsBondsUp { get; set; } = isBondsUp;
    public bool IsStory { get; set; } = isStory;
    /// <summary>The event that sent the player here, and to which they return.</summary>
    public MenuScenes? Event { get; init; }
}
