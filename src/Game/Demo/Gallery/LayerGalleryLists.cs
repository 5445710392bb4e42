using Client.Scenes.Menus;

namespace Sixfold.Game.Demo.Gallery;

public enum LayerGalleryListsButtonId { None, Close, Rows, Grid, Album, Things }

/// <summary>All kinds of lists: a carousel, a thousand rows, a grid of a thousand cells, and pages.</summary>
public sealed class LayerGalleryLists : LayerMenuButtons<ModelMenuBase, LayerGalleryListsButtonId>
{
    private static readonly string[] Banners = ["Kites", "Harbour", "Post"], Fighters = ["Pell", "Ilo", "Bram", "Wren", "Sable"];

    [Scene] private CircularViewerLoop? _bannerViewer;
    [Scene] private CircularViewerMenu? _rowViewer;
    [Scene] private CircularViewerColumns? _gridViewer;
    [Scene] private CircularViewer? _albumViewer;
    [Scene] private Button? _rowsButton, _gridButton, _albumButton;
    [Scene] private Label? _toldLabel;

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerGalleryLists>(s, from, "Gallery_Lists");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Fsm.Init(StateIdle_);
        // A turning banner doesn't block the rest.
        GetSubSm(0).Init(StateBanners_);
        _bannerViewer!.SetRecords(Banners.Select(name => new CircularRecordMenu { PrefabKey = name }));
        _rowViewer!.SetRecords(GalleryFind.All());
        _gridViewer!.SetRecords(Enumerable.Range(1, 1000).Select(i => new GalleryCell(i) { PrefabKey = nameof(GalleryCellEntity) }));
        _albumViewer!.SetRecords(Fighters.Select(name => new CircularRecordMenu { PrefabKey = name }));
        Open(LayerGalleryListsButtonId.Rows);
        PushStateShow(Fsm);
        PushStateSetActiveHeaderFooter(Fsm, headerActive: true, footerActive: false, isSimple: false);
    }

    public override void OnTickFrame()
    {
        CaptureGesture();
        base.OnTickFrame();
        _bannerViewer!.OnUpdate(Gestures);
        _rowViewer!.Tick();
        _gridViewer!.Tick();
        _albumViewer!.OnUpdate(Gestures);
        ReleaseGesture();
    }

    private StateStackResult StateBanners_(StateStack s)
    {
        if (!_bannerViewer!.PushStateMove(s) && _bannerViewer.HasEvented) _toldLabel!.Text = $"Banner {_bannerViewer.CurrentPage} of {Banners.Length}";
        return StateStackResult.Yield;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == LayerGalleryListsButtonId.Close)
        {
            PushStateClose(s);
            PushStateSetActiveHeaderFooter(s, headerActive: true, footerActive: true, isSimple: false);
        }
        else if (Clicked.Id == LayerGalleryListsButtonId.Things) LayerGalleryItems.Open(s, this);
        else if (Clicked.Id != LayerGalleryListsButtonId.None) Open(Clicked.Id);
        else if (_rowViewer!.IsSelected) _toldLabel!.Text = ((GalleryFind)_rowViewer.GetRecordAt(_rowViewer.SelectedIndex)!).Name;
        else if (_gridViewer!.IsSelected) _toldLabel!.Text = $"Card {_gridViewer.SelectedIndex + 1:N0}";
        else if (!_albumViewer!.PushStateMove(s) && _albumViewer.HasEvented) _toldLabel!.Text = $"{Fighters[_albumViewer.SelectedIndex]} waves back";
        return StateStackResult.Yield;
    }

    private void Open(LayerGalleryListsButtonId tab)
    {
        Show(LayerGalleryListsButtonId.Rows, _rowsButton!, _rowViewer!, "A thousand lost things");
        Show(LayerGalleryListsButtonId.Grid, _gridButton!, _gridViewer!, "A thousand cards");
        Show(LayerGalleryListsButtonId.Album, _albumButton!, _albumViewer!, "Five who stay up late");

        void Show(LayerGalleryListsButtonId own, Button button, CircularViewerBase list, string told)
        {
            button.Selected = own == tab;
            list.RectTransform.Object.Active = own == tab;
            if (own == tab) _toldLabel!.Text = told;
        }
    }
}

internal static class MadeUpLists
{
    [MadeUp("Gallery_Lists")]
    private static void Lists(StateStack s, IOpener from) => LayerGalleryLists.Open(s, from);
}
