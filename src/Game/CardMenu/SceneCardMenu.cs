using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>
/// The work table: decks, cards and the deck board. It shows nothing itself: what lies in the model's parcel says which screen opens, and a screen
/// that leaves puts the next one's there.
/// </summary>
public sealed class SceneCardMenu : SceneMenuBase
{
    private static readonly Dictionary<Type, (string Bundle, string Screen)> Screens = new()
    {
        [typeof(DeckSelectParcel)] = ("scenes/menus", "Menus_DeckList"),
        [typeof(OrganizeParcel)] = ("scenes/menus", "Menus_DeckOrganize"),
        [typeof(ClanSelectParcel)] = ("scenes/cardmenu", "CardMenu_ClanSelect"),
        [typeof(CardListParcel)] = ("scenes/cardmenu", "CardMenu_CardList"),
        [typeof(DeckBBSParcel)] = ("scenes/cardmenu", "CardMenu_DeckBBSTop"),
    };

    protected override StateStackResult StateIdle(StateStack s)
    {
        LeaveOnlineRoom();
        if (Model!.Parcel?.Contents is not { } parcel || !Screens.TryGetValue(parcel.GetType(), out var place)) return base.StateIdle(s);
        Model.Parcel = null;
        Model.MenuHeader?.Show(isSimple: false);
        Model.MenuFooter?.Hide();
        MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model.LoadedLayerMap, place.Bundle, place.Screen, true, false, Model, parcel);
        return StateStackResult.Yield;
    }
}
