using Client.Scenes.Menus;

namespace Client.Scenes.Parcels;

// A parcel's class alone determines which screen the receiving scene opens.
public sealed class HomeTopParcel;
public sealed class CardTopParcel;
public sealed class ShopTopParcel;
public sealed class CardListParcel
{
    /// <summary>Also shows cards that the player doesn't own.</summary>
    public bool ShowsAll { get; init; }
}

public sealed class ClanSelectParcel
{
    public ClanSelectParcel() { }
    /// <summary>Copies a parcel that is passed on, like the other parcels of the card menu.</summary>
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
/// <summary>Leads back to the place where home was left.</summary>
public sealed class WayBackParcel;

public sealed class OpenPackParcel
{
    /// <summary>The item that the player wants to spend: the list opens at a pack that it pays for. 0: none.</summary>
    public long PaidWith { get; init; }
}

public sealed class MissionParcel
{
    public LayerMenuMission.MissionType? Tab { get; set; }
    /// <summary>The player was led on from this tab of the missions, and returns to it.</summary>
    public bool IsBack { get; set; }
}
