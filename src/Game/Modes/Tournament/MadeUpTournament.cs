using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>The tournament, entered from elsewhere.</summary>
internal static class MadeUpTournament
{
    [MadeUp("Home to the tournament")] private static Parcel Tournament() => new(new FightTopParcel(new ShopTournamentParcel()));
}
