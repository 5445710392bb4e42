using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerWarehouseStorageDialogButtonId { None, Placement, Back }

/// <summary>More about a thing in the warehouse, and a way into the room for it.</summary>
public sealed class LayerWarehouseStorageDialog : LayerMenuButtons<ModelMyRoom, LayerWarehouseStorageDialogButtonId>
{
    [Scene] private RoomThingView? _thing;

    public static Answer Open(StateStack s, IOpener from, PossessionContainer.Content owned) =>
        WayIn.Screen<LayerWarehouseStorageDialog>(s, from, "MyRoom_WarehouseStorageDialog", owned);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        if (argv?.ElementAtOrDefault(1) is PossessionContainer.Content owned)
            _thing!.Show(owned.Data, Model!.TextureMap[owned.Data.ThumbnailName], owned.UnplaceCount);
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == LayerWarehouseStorageDialogButtonId.None) return StateStackResult.Yield;
        var takes = Clicked.Id == LayerWarehouseStorageDialogButtonId.Placement;
        SoundManager.Play("myroom", takes ? "select_myroom" : "cancel_myroom");
        if (takes) Model!.ResFromLayer.SetResponce(ResponseFromLayer.Type.NewFieldObject, null);
        PushStateClose(s);
        return StateStackResult.Yield;
    }
}

/// <summary>More about a thing of which nothing is left in the warehouse.</summary>
public sealed class LayerMyRoomFurnitureDetail : LayerMenuDialogBase
{
    [Scene] private RoomThingView? _thing;

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="thing">From the warehouse or the shop.</param>
    public static Answer Open(StateStack s, IOpener from, object thing) =>
        WayIn.Dialog<LayerMyRoomFurnitureDetail>(s, from, "MyRoom_FurnitureDetail", thing, from.Opener.ItemKit);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var (data, stored) = argv?.ElementAtOrDefault(2) switch
        {
            PossessionContainer.Content owned => (owned.Data, owned.UnplaceCount),
            ShopContainer.Content offer => (offer.Data, -1),
            _ => (new FieldObjectData(), -1),
        };
        _thing!.Show(data, (argv?.ElementAtOrDefault(3) as ItemKit)?.TextureMap?[data.ThumbnailName], stored);
        BackKeyId = DialogButtonId.Button1;
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, 0.15f);
        Fsm.Push(StateInit_);
    }
}
