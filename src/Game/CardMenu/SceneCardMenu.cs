using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>
/// The work table: decks, cards and the deck board. It shows nothing itself: the parcel in its model determines which screen opens, and a screen
/// that closes leaves the next one's parcel there.
/// </summary>
public sealed class SceneCardMenu : SceneMenuBase
{
    protected override StateStackResult StateIdle(StateStack s)
    {
        LeaveOnlineRoom();
        if (!Open(s, Model!.Parcel?.Contents)) return base.StateIdle(s);
        Model.Parcel = null;
        Model.MenuHeader?.Show(isSimple: false);
        Model.MenuFooter?.Hide();
        return StateStackResult.Yield;
    }

    private bool Open(StateStack s, object? parcel)
    {
        switch (parcel)
        {
            case DeckSelectParcel decks: LayerMenuDeckList.Open(s, this, decks); break;
            case OrganizeParcel deck: LayerMenuDeckOrganize.Open(s, this, deck); break;
            case ClanSelectParcel clans: LayerCardMenuClanSelect.Open(s, this, clans); break;
            case CardListParcel cards: LayerCardMenuCardList.Open(s, this, cards); break;
            case DeckBBSParcel board: LayerCardMenuDeckBBSTop.Open(s, this, board); break;
            default: return false;
        }

        return true;
    }
}
