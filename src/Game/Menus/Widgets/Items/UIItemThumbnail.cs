using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The small view: rows, rewards, prices.</summary>
public sealed class UIItemThumbnail : UIItemBase
{
    [Scene] public Image? ItemIcon, FightBgUI, SleeveUI, EmblemUI;
    [Scene] public RawImage? MyRoomCharaUI, FurnitureUI;
    [Scene] public MenuCard? MenuCard;
    [Scene] public Button? IconTapButton;
    [Scene] public Atlas? FightBgAtlas, SleeveAtlas, SkinAtlas, EmblemAtlas;

    protected override IEnumerable<Component?> Pictures => [ItemIcon, FightBgUI, SleeveUI, MyRoomCharaUI, FurnitureUI, EmblemUI, IconTapButton, MenuCard];

    /// <param name="modelItem">What to show.</param>
    /// <param name="kit">Keeps its picture.</param>
    /// <param name="action">What a tap does. Without it the view can't be tapped.</param>
    public void Setup(ModelItem modelItem, ItemKit? kit, Action? action = null)
    {
        if (!Take(modelItem, kit)) return;
        GameHelper.SetActive(IconTapButton, action != null);
        if (action != null) IconTapButton?.Clicked.Add(action);
        ShowPicture((gv.ItemType)ItemType, ObjectId);
    }

    public void Setup(int itemType, long objectId, ItemKit? kit, Action? action = null) => Setup(new ModelItem(itemType, objectId, 1), kit, action);
    public void Setup(long objectId, ItemKit? kit, Action? action = null) => Setup(new ModelItem(objectId, 1), kit, action);

    /// <summary>Only the given action handles a tap; this is none of the screen's buttons.</summary>
    [SceneCall] private void OnClickedButton(string name) { }

    public override void Reset()
    {
        base.Reset();
        MenuCard?.Reset();
        IconTapButton?.Clicked.Clear();
    }

    private void ShowPicture(gv.ItemType type, long id)
    {
        switch (type)
        {
            case gv.ItemType.FightBg: ShowSprite(FightBgUI, GameData.FightBgIdToFightBgThumbnailAssetName(id), FightBgAtlas); break;
            case gv.ItemType.Sleeve: ShowSprite(SleeveUI, GameData.SleeveIdToSleeveThumbnailAssetName(id), SleeveAtlas); break;
            case gv.ItemType.FightSkin: ShowSprite(ItemIcon, GameData.FightSkinIdToSkinAssetName(id), SkinAtlas); break;
            case gv.ItemType.Emblem: ShowSprite(EmblemUI, GameData.EmblemSpriteName(id), EmblemAtlas); break;
            case gv.ItemType.MyRoomCharacter: ShowTexture(MyRoomCharaUI, $"thumbnail/{id:D9}", $"{id:D9}"); break;
            case gv.ItemType.Furniture: ShowTexture(FurnitureUI, $"thumbnail/{id:D10}", $"{id:D10}"); break;
            case gv.ItemType.Card or gv.ItemType.SpCard: ShowCard(MenuCard, id); break;
            default: ShowSprite(ItemIcon, GameData.ItemIdToSpriteName(id)); break;
        }
    }
}
