namespace Client.Scenes.Menus;

/// <summary>The camera's views of each tab, and on its way between two of them. The positions are set in the field's layout.</summary>
public sealed class HomeCameraParams : Component
{
    [Scene] public Transform? HomeTransform, FightTransform, CardTransform, ShopTransform, MyRoomTransform;
    [Scene] public Transform? HomeFightTransform, HomeCardTransform, HomeShopTransform, HomeMyRoomTransform;
    [Scene] public Transform? FightCardTransform, FightShopTransform, FightMyRoomTransform;
    [Scene] public Transform? CardShopTransform, CardMyRoomTransform, ShopMyRoomTransform;

    [Scene] public float HomeFov = 30, FightFov = 30, CardFov = 37, ShopFov = 30, MyRoomFov = 30;
    [Scene] public float HomeFightFov = 30, HomeCardFov = 33.5f, HomeShopFov = 30, HomeMyRoomFov = 30;
    [Scene] public float FightCardFov = 33.5f, FightShopFov = 30, FightMyRoomFov = 30;
    [Scene] public float CardShopFov = 33.5f, CardMyRoomFov = 33.5f, ShopMyRoomFov = 30;

    /// <summary>The view of a scene. Null if it has none: the camera stays where it is.</summary>
    public HomeView? Of(MenuScenes scene) => scene switch
    {
        MenuScenes.Home => new(HomeTransform, HomeFov),
        MenuScenes.FightReception or MenuScenes.ShopTournament => new(FightTransform, FightFov),
        MenuScenes.CardMenu => new(CardTransform, CardFov),
        MenuScenes.OpenPack => new(ShopTransform, ShopFov),
        MenuScenes.MyRoom => new(MyRoomTransform, MyRoomFov),
        _ => null,
    };

    /// <summary>The view between two tabs, the same both ways. From a tab to itself it is the view in front of the room, but at home nothing moves.</summary>
    public HomeView? Between(MenuScenes from, MenuScenes to) => (Tab(from), Tab(to)) switch
    {
        (MenuScenes.Home, MenuScenes.Home) => Of(MenuScenes.Home),
        (MenuScenes.Home, MenuScenes.FightReception) or (MenuScenes.FightReception, MenuScenes.Home) => new(HomeFightTransform, HomeFightFov),
        (MenuScenes.Home, MenuScenes.CardMenu) or (MenuScenes.CardMenu, MenuScenes.Home) => new(HomeCardTransform, HomeCardFov),
        (MenuScenes.Home, MenuScenes.OpenPack) or (_, MenuScenes.Home) => new(HomeShopTransform, HomeShopFov),
        (MenuScenes.Home, _) => new(HomeMyRoomTransform, HomeMyRoomFov),
        (MenuScenes.FightReception, MenuScenes.CardMenu) or (MenuScenes.CardMenu, MenuScenes.FightReception) => new(FightCardTransform, FightCardFov),
        (MenuScenes.FightReception, MenuScenes.OpenPack) => new(FightShopTransform, FightShopFov),
        (MenuScenes.FightReception, _) => new(FightMyRoomTransform, FightMyRoomFov),
        (MenuScenes.CardMenu, MenuScenes.OpenPack) => new(CardShopTransform, CardShopFov),
        (MenuScenes.CardMenu, _) => new(CardMyRoomTransform, CardMyRoomFov),
        (_, MenuScenes.FightReception) => new(FightShopTransform, FightShopFov),
        (_, MenuScenes.CardMenu) => new(CardShopTransform, CardShopFov),
        _ => new(ShopMyRoomTransform, ShopMyRoomFov),
    };

    private static MenuScenes Tab(MenuScenes scene) => scene == MenuScenes.ShopTournament ? MenuScenes.FightReception : scene;
}

/// <summary>A place to look from, and the lens.</summary>
public readonly record struct HomeView(Vector3 Position, Quaternion Rotation, float Fov)
{
    public HomeView(Transform? place, float fov) : this(place?.Position ?? Vector3.Zero, place?.Rotation ?? Quaternion.Identity, fov) { }
}
