using Client.DataModel.Tables;
using Client.Scenes.Parcels;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Things that a player gets, pays or looks at.</summary>
public static partial class MenuStateDelegates
{
    public const string ItemDetail = "MENUS_ITEM_DETAIL";

    public static Answer PushStateShowItemDialog(
        StateStack s, IOpener from, List<ItemDialogRecord> records, string presetName, bool isBlackFrame, params object?[] values) =>
        Preset(presetName) is { } preset ? LayerMenuItemDialog.Open(s, from, records, DialogTexts.Of(preset).With(values), isBlackFrame) : new();

    public static Answer PushStateShowItemDetail(
        StateStack s, IOpener from, List<ItemDialogRecord> records, string presetName, bool isBlackFrame, params object?[] values) =>
        Preset(presetName) is { } preset ? LayerMenuItemDetail.Open(s, from, records, DialogTexts.Of(preset).With(values), isBlackFrame) : new();

    public static Answer PushStateShowSetPrizeDialog(StateStack s, IOpener from, SetPrizeParcel set, string presetName) =>
        Preset(presetName) is { } preset ? LayerMenuSetPrizeDialog.Open(s, from, set, DialogTexts.Of(preset)) : new();

    public static Answer PushStateItemDetailCommonDisplay(StateStack s, IOpener from, long objectId, bool isBlackFrame) =>
        PushStateItemDetailCommonDisplay(s, from, new ModelItem(objectId, 1), isBlackFrame);

    /// <summary>The detail view that suits the item: a card's, a ground's, a supply's or the common one, which may have other buttons.</summary>
    public static Answer PushStateItemDetailCommonDisplay(
        StateStack s, IOpener from, ModelItem item, bool isBlackFrame, string presetName = ItemDetail) =>
        (gv.ItemType)item.TypeId switch
        {
            gv.ItemType.FightBg => PushStateShowFightBgDetail(s, from, item.ObjectId),
            gv.ItemType.Sleeve or gv.ItemType.FightSkin or gv.ItemType.HomeSkin => PushStateShowSupplyDetail(s, from, item, isBlack: false),
            gv.ItemType.Card or gv.ItemType.SpCard => PushStateShowCardDetail(s, from, item.ObjectId),
            _ => PushStateShowItemDetail(s, from, [new(item)], presetName, isBlackFrame, item.Description),
        };

    public static Answer PushStateShowSupplyDetail(StateStack s, IOpener from, ModelItem item, bool isBlack) =>
        LayerMenuSupplyDetail.Open(s, from, item, isBlack);
    public static Answer PushStateShowFightBgDetail(StateStack s, IOpener from, long fightBgId) => LayerMenuFightBGDetail.Open(s, from, fightBgId);

    public static Answer PushStateShowOpenTitleDetail(StateStack s, IOpener from, TitleNameRecord title, bool isBlack) =>
        PushStateShowItemDetail(
            s, from, [new(new ModelItem(title.Type, title.Id, 1))], "PROFILE_TITLE_OPEN_DETAIL", isBlack, GameData.GetLocalizedText(title.DescId));

    public static Answer PushStateShowItemList(StateStack s, IOpener from, bool calledFromHomeMenu) => LayerHomeItemList.Open(s, from, calledFromHomeMenu);
    public static Answer PushStateShowExchangeDialog(StateStack s, IOpener from, ItemExchangeParcel parcel) => LayerMenuExchange.Open(s, from, parcel);

    public static Answer PushStateShowShopTournamentEntryDialog(StateStack s, IOpener from, List<ItemDialogRecord> records, DialogTexts texts) =>
        LayerMenuShopTournamentEntryDialog.Open(s, from, records, texts);
}
