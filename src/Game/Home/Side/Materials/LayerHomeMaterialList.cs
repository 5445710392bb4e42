using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

public enum LayerHomeMaterialButtonId { None, Material, Close }

/// <summary>Scraps, from which cards are made.</summary>
public sealed class LayerHomeMaterialList : LayerMenuButtons<ModelHome, LayerHomeMaterialButtonId>
{
    [Scene] private CircularViewerMenu? _list;

    protected override (CircularViewerScroll? List, LayerHomeMaterialButtonId Row) Rows => (_list, default);

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerHomeMaterialList>(s, from, "Home_MaterialList");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _list?.SetRecords(ClanMaterialsRecord.All(Model!.GetItemKit(), OnClickedMaterialButton));
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
    }

    private void OnClickedMaterialButton(long id) => Clicked.Take(LayerHomeMaterialButtonId.Material, id, Interactable);

    private StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case LayerHomeMaterialButtonId.Material:
                SoundManager.PlayCommon("select");
                MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, new ModelItem((int)gv.ItemType.Material, Clicked.About, 1), isBlackFrame: false);
                break;
            case LayerHomeMaterialButtonId.Close:
                SoundManager.PlayCommon("cancel");
                PushStateClose(s);
                break;
            default: PushStateClickedBars(s); break;
        }

        return StateStackResult.Yield;
    }
}
