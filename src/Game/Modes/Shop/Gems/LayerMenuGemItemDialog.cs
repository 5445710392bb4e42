using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerMenuGemItemDialogButtonId;

namespace Client.Scenes.Menus;

public enum LayerMenuGemItemDialogButtonId { None, ItemDetail }

/// <summary>What is in a product of the gem shop, and what it costs. The second button buys it.</summary>
public sealed class LayerMenuGemItemDialog : LayerMenuDialogBase
{
    [Scene] private UIShopGemItem? _shopGemItem;
    [Scene] private Transform? _contents;

    private float _frameHeight;

    public GemDialogParcel? Handle { get; private set; }
    public LayerMenuGemItemDialogButtonId EventedId { get; private set; }
    public long ClickedItemId { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _frameHeight = FrameTransform?.Size.Y ?? 0;
    }

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="parcel">Contains the product.</param>
    public static Answer Open(StateStack s, IOpener from, GemDialogParcel parcel) => WayIn.Dialog<LayerMenuGemItemDialog>(
        s, from, "Menus_GemItemDialog", GameData.GetLocalizedText(parcel.GemShopListParam!.Name), parcel, DialogFormat.DefaultL,
        DialogButtonId.Button1, DialogButtonId.Button1, new[] { "GEM_SHOP_LATER", "GEM_SHOP_PURCHASE" });

    /// <param name="argv">Answer, camera, title, the parcel, format, the buttons of the back key and the cross, the buttons' text ids.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var given = argv!;
        Handle = (GemDialogParcel)given[3]!;
        TitleLabel?.Text = (string)given[2]!;
        (BackKeyId, CloseId) = ((DialogButtonId)given[5]!, (DialogButtonId)given[6]!);
        SetButton([.. ((string[])given[7]!).Select(id => GameData.GetLocalizedText(id))]);
        _shopGemItem?.Setup(Handle.GemShopListParam!, Handle.ItemKit, OnClickedItem);
        // The frame is as high as its list.
        _contents?.Resize(_contents.Size.X, _shopGemItem?.ContentsHeight ?? 0);
        FrameTransform?.Resize(FrameTransform.Size.X, _frameHeight + (_contents?.Size.Y ?? 0));
        Open();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _shopGemItem?.TickContents();
        EventedId = ButtonId.None;
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (EventedId != ButtonId.ItemDetail || ClickedId != DialogButtonId.None) return base.StateIdle_(s);
        SoundManager.PlayCommon("select");
        MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, ClickedItemId, isBlackFrame: false);
        return StateStackResult.Yield;
    }

    private void OnClickedItem(long itemId)
    {
        if (Interactable && EventedId == ButtonId.None) (EventedId, ClickedItemId) = (ButtonId.ItemDetail, itemId);
    }
}
