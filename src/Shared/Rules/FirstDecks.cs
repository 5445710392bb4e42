using Nexa;

namespace Sixfold.Shared;

/// <summary>
/// A plain deck comes with each Fold that opens. No answer reports it to the game before the next login, so server and game both find it here,
/// and it has a number that no saved deck gets.
/// </summary>
public static class FirstDecks
{
    private const long Numbers = 1_000_000;

    public static long Number(long clan) => Numbers + clan;
    public static bool IsOne(long deckId) => deckId > Numbers;

    /// <summary>Null for a Fold that is open from the beginning, or has no such deck. Sleeve and ground are those that everybody has.</summary>
    public static DeckRow? Of(MasterData data, long clan)
    {
        if (data.Get<ClanDataTable>()[clan] is not { ReleaseFG: > 0 } || data.Get<ClanFSDataTable>().Records.Find(row => row.ClanId == clan) is not { } cards)
            return null;
        if (data.Get<DeckTable>()[cards.Id] is not { } deck || data.Get<DefaultDeckDataTable>()[1] is not { } everybodys) return null;
        return new()
        {
            DeckId = Number(clan),
            DeckName = data.Get<TextTable>()[deck.NameId]?.ja ?? "",
            FightBGId = everybodys.MatId,
            SleeveId = everybodys.SleeveId,
            FightSkinId = deck.SkinId,
            ClanId = clan,
            FsCardId = cards.CardId[0],
            CardId = cards.CardId[1..],
            Trigger = [.. data.Get<DeckItemTable>().Records.Where(card => card.GroupId == deck.GroupId).OrderBy(card => card.Id).Skip(1)
                .Select(card => (long)card.TriggerId)],
        };
    }
}
