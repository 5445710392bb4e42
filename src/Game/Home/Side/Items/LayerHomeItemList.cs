using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

public enum LayerHomeItemListButtonId { None, Select, ItemDetail, Close }

/// <summary>
/// The player's items, with the way to the place where each is used. A way to another place waits in the model: the screen's opener goes there.
/// One file per subject: Ways, Use.
/// </summary>
public sealed partial class LayerHomeItemList : LayerMenuButtons<ModelMenuBase, LayerHomeItemListButtonId>
{
    public enum ItemType
    {
        Stamina, PackMedal, ShopTournamentTicket, PackTicket, SeasonEventItem, SeasonEventToken, ClanEventItem, ClanEventToken,
        ElementalEventItem, ElementalEventToken,
    }

    [Scene] public CircularViewerMenu? ReceiveScrollView;
    [Scene] public SceneObject? NotItemLabel;

    public bool IsOpenedShopTournament { get; private set; }

    protected override (CircularViewerScroll? List, LayerHomeItemListButtonId Row) Rows => (ReceiveScrollView, LayerHomeItemListButtonId.Select);

    public static Answer Open(StateStack s, IOpener from, bool calledFromHomeMenu) =>
        WayIn.Screen<LayerHomeItemList>(s, from, "Home_ItemList", calledFromHomeMenu);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
        Fsm.Push(CoShow(Fsm));
    }

    public override bool PushStateTransitionSubScene(StateStack s, object? parcel) => CloseFor(s, parcel);

    /// <summary>Shows the items once the tournaments are known: tickets can be used only while one is running.</summary>
    private IEnumerator CoShow(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestGetShopTournamentListApi);
        IsOpenedShopTournament = s.Error == 0 && GameData.Answer<GetShopTournamentListResponse>()?.ShopTournamentList is { Length: > 0 };
        ShowItems();
    }

    private void ShowItems()
    {
        var (player, kit) = (gv.Instance, Model!.GetItemKit());
        var things = DebugOptions.ListsAllThings
            ? GameData.ItemTable?.Records.Select(item => (item.Id, Count: 1))
            : player?.UserItemList?.Select(item => (Id: item.ItemId, item.Count));
        ItemListRecord[] items =
        [
            .. from item in things ?? []
               where item.Count > 0
               orderby item.Id
               let isLocked = IsLocked(ItemListRecord.TypeOf(item.Id))
               select new ItemListRecord(gv.ItemType.Item, item.Id, item.Count, kit, OnClickedItemThumbnail, isLocked, IsResting(item.Id)),
            .. from pack in player?.UserPackList ?? []
               where pack.Count > 0
               select new ItemListRecord(gv.ItemType.Pack, pack.PackId, pack.Count, kit, OnClickedItemThumbnail, isLocked: false),
        ];
        ReceiveScrollView?.SetRecords(items);
        GameHelper.SetActive(NotItemLabel, items.Length == 0);
    }

    private void OnClickedItemThumbnail(long item) => Clicked.Take(LayerHomeItemListButtonId.ItemDetail, item, Interactable);

    private StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case LayerHomeItemListButtonId.None: PushStateClickedBars(s); break;
            case LayerHomeItemListButtonId.Close:
                SoundManager.PlayCommon("cancel");
                Leave(s);
                break;
            case LayerHomeItemListButtonId.ItemDetail:
                SoundManager.PlayCommon("select");
                MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, Clicked.About, isBlackFrame: false);
                break;
            case LayerHomeItemListButtonId.Select when ReceiveScrollView!.GetRecordAt(ReceiveScrollView.SelectedIndex) is ItemListRecord item:
                SoundManager.PlayCommon("select");
                if (item.ItemType == ItemType.Stamina) s.Push(CoUse(s, item));
                else Go(s, item);
                break;
        }

        return StateStackResult.Yield;
    }

    private void Leave(StateStack s) => PushStateClose(s);
}
