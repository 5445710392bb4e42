using Client.Scenes.Menus;

namespace Sixfold.Game.Demo.Gallery;

public enum LayerGalleryListButtonId { None, Close, Find }            // ui check compares the layout's buttons with it

/// <summary>The sample menu screen: a long list that asks before it removes a row.</summary>
public sealed class LayerGalleryList : LayerMenuButtons<ModelMenuBase, LayerGalleryListButtonId>
{
    [Scene] private CircularViewerMenu? _viewer;

    /// <summary>A tap on a row is a click like others.</summary>
    protected override (CircularViewerScroll? List, LayerGalleryListButtonId Row) Rows => (_viewer, LayerGalleryListButtonId.Find);

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerGalleryList>(s, from, "Gallery_List");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);                                        // reset, model, cameras
        _viewer!.SetRecords(GalleryFind.All());
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);                                           // what is pushed last runs first
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case LayerGalleryListButtonId.Close: PushStateClose(s); break;
            case LayerGalleryListButtonId.Find: s.Push(CoThrowAway(s, (GalleryFind)_viewer!.GetRecordAt(_viewer.SelectedIndex)!)); break;
            default: PushStateClickedBars(s); break;                  // stamina, gems, the five places
        }

        return StateStackResult.Yield;
    }

    private IEnumerator CoThrowAway(StateStack s, GalleryFind find)
    {
        var answer = MenuStateDelegates.PushStateShowDialog(s, this, "GALLERY_THROW_AWAY", [find.Name]);
        yield return null;                                            // sleeps until the dialog has closed
        if (answer.Button != DialogButtonId.Button2) yield break;
        _viewer!.RemoveRecord(find);
        _viewer.AppendRecordsAndSetRect([]);                          // the others close up
    }
}
