using Client.Scenes.Menus;

namespace Client.Scenes.Parcels;

// The class of a parcel alone tells the receiving scene which screen to open.
public sealed class HomeTopParcel;
public sealed class CardTopParcel;
public sealed class ShopTopParcel;
public sealed class CardListParcel
{
    /// <summary>Shows also cards that the player could make.</summary>
    public bool ShowsAll { get; init; }
}

public sealed class ClanSelectParcel
{
    public ClanSelectParcel() { }
    /// <summary>Copies a parcel that is passed on, as with the others of the card menu.</summary>
    public ClanSelectParcel(ClanSelectParcel _) { }
}

public sealed class StoryParcel;
public sealed class ProfileParcel;
public sealed class DrawersParcel;
public sealed class QuestParcel;
public sealed class ShpRewardParcel;
public sealed class DataLinkParcel;
public sealed class FriendParcel;
public sealed class FriendFightParcel;
public sealed class ItemListParcel;
public sealed class MaterialListParcel;
public sealed class OptionParcel;
public sealed class PresentParcel;
public sealed class RankFightParcel;
public sealed class RankingParcel;
public sealed class RecoverStaminaParcel;
public sealed class SeasonRewardParcel;
public sealed class ShopTournamentParcel;
/// <summary>Leads to where home was left.</summary>
public sealed class WayBackParcel;

public sealed class OpenPackParcel
{
    /// <summary>The player comes with this thing: what it buys is shown. 0: with nothing.</summary>
    public long PaidWith { get; init; }
}

public sealed class MissionParcel
{
    public LayerMenuMission.MissionType? Tab { get; set; }
    /// <summary>The missions led the player on from this tab, and he comes back to it.</summary>
    public bool IsBack { get; set; }
}
