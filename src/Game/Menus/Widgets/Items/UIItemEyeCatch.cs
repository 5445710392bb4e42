using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The large view, for a single item.</summary>
public class UIItemEyeCatch : UIItemBase
{
    [Scene] public Image? ItemIcon, HonourUI, FightBgUI, EmblemUI;
    [Scene] public RawImage? SleeveUI, MyRoomCharaUI, FurnitureUI;
    [Scene] public Transform? FightSkinRoot, HomeSkinRoot;
    [Scene] public MenuCard? MenuCard;
    [Scene] public Atlas? HonourAtlas, FightBgAtlas, EmblemAtlas;

    public SceneObject? FightSkinUI { get; private set; }
    public SceneObject? HomeSkinUI { get; protected set; }

    protected override IEnumerable<Component?> Pictures =>
        [ItemIcon, HonourUI, FightBgUI, SleeveUI, FightSkinRoot, HomeSkinRoot, MyRoomCharaUI, FurnitureUI, EmblemUI, MenuCard];

    public void Setup(ModelItem modelItem, ItemKit? kit)
    {
        if (Take(modelItem, kit)) ShowPicture((gv.ItemType)ItemType, ObjectId);
    }

    public void Setup(int itemType, long objectId, ItemKit? kit) => Setup(new ModelItem(itemType, objectId, 1), kit);
    public void Setup(long objectId, ItemKit? kit) => Setup(new ModelItem(objectId, 1), kit);

    public override void Reset()
    {
        base.Reset();
        foreach (var figure in (SceneObject?[])[FightSkinUI, HomeSkinUI]) Kit?.ObjectPool?.DelObject(figure);
        (FightSkinUI, HomeSkinUI) = (null, null);
        MenuCard?.Reset();
    }

    protected virtual void SetupHomeSkin_(StateStack s) => ShowSprite(ItemIcon, GameData.ItemIdToSpriteName(ObjectId));

    private void ShowPicture(gv.ItemType type, long id)
    {
        switch (type)
        {
            case gv.ItemType.Title: ShowSprite(HonourUI, GameData.HonourSpriteName(id), HonourAtlas); break;
            case gv.ItemType.FightBg: ShowSprite(FightBgUI, GameData.FightBgIdToFightBgThumbnailAssetName(id), FightBgAtlas); break;
            case gv.ItemType.Sleeve: ShowTexture(SleeveUI, GameData.SleeveIdToAssetBundleName(id), GameData.SleeveIdToAssetName(id)); break;
            case gv.ItemType.FightSkin:
                var skin = GameData.FightSkinIdToSkinBuAssetName(id);
                ShowTemplate(FightSkinRoot, skin, GameData.FightSkinIdToSkinBuAssetBundleName(id), skin, figure => FightSkinUI = figure);
                break;
            case gv.ItemType.HomeSkin: SetupHomeSkin_(Fsm); break;
            case gv.ItemType.MyRoomCharacter: ShowTexture(MyRoomCharaUI, $"thumbnail/{id:D9}", $"{id:D9}"); break;
            case gv.ItemType.Furniture: ShowTexture(FurnitureUI, $"thumbnail/{id:D10}", $"{id:D10}"); break;
            case gv.ItemType.Emblem: ShowSprite(EmblemUI, GameData.EmblemSpriteName(id), EmblemAtlas); break;
            case gv.ItemType.Card or gv.ItemType.SpCard: ShowCard(MenuCard, id); break;
            default: ShowSprite(ItemIcon, GameData.ItemIdToSpriteName(id)); break;
        }
    }
}
