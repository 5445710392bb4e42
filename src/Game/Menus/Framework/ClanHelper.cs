using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Which clans a player can use.</summary>
public static class ClanHelper
{
    public enum ClanState { Unimplemented, Locked, Unlocked, OpenLock }

    private static IEnumerable<UnitRecord> OwnUnits => gv.Instance?.UserCardList?.Select(card => GameData.UnitTable?[card.CardId]).OfType<UnitRecord>() ?? [];

    /// <summary>The clans that decks can be built of, in the tables' order.</summary>
    public static IEnumerable<long> DeckClans =>
        (GameData.ClanDataTable?.Records ?? []).Where(clan => clan.Id != DeckRules.AnyClan && GetClanState(clan.Id) != ClanState.Unimplemented)
            .OrderBy(clan => clan.Order).Select(clan => clan.Id);

    /// <summary>The clans whose decks are open to the player. A lead card that came early, from a pack, doesn't open a deck yet.</summary>
    public static long[] OpenClans =>
        [.. DeckClans.Where(clan => GetClanState(clan) == ClanState.Unlocked && GameData.ClanDataTable![clan]!.ReleaseFG <= (gv.Instance?.My?.Fg ?? 0))];

    public static bool WithinClanDate(long clanId) =>
        GameData.ClanDataTable?[clanId] is { } clan && Periods.Runs(clan.StartDate, clan.EndDate, Director.CurrentTime);

    /// <summary>The newly opened clans that are still to be celebrated. One whose period has ended since is dropped.</summary>
    public static List<long>? ToCelebrate()
    {
        GameData.SetReleasedClanId(GameData.GetReleasedClanId()?.FindAll(WithinClanDate));
        return GameData.GetReleasedClanId();
    }

    /// <summary>How far a clan is open. With its first lead card a player can use it, whatever the date.</summary>
    public static ClanState GetClanState(long clanId)
    {
        if (OwnUnits.Any(unit => unit.ClanId == clanId && unit.Grade == 0)) return ClanState.Unlocked;
        return WithinClanDate(clanId) ? ClanState.Locked : ClanState.Unimplemented;
    }

    public static bool HasClanCard(ClanDataRecord? clan) => clan != null && OwnUnits.Any(unit => unit.ClanId == clan.Id);
}
