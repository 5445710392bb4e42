using Client.Scenes.Menus;

namespace Sixfold.Game.Demo.Gallery;

public enum LayerGalleryListButtonId { None, Close }                  // ui check compares the layout's buttons with it

/// <summary>The sample of a menu screen: a long list whose rows ask before they go.</summary>
public sealed class LayerGalleryList : LayerMenuButtons<ModelMenuBase, LayerGalleryListButtonId>
{
    [Scene] private CircularViewerMenu? _viewer;
    private CircularRecordMenu? _chosen;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);                                        // reset, model, cameras
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, 0.15f, playSe: true);
        Fsm.Push(StateFill_);                                         // pushed last, runs first
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();                                           // states read clicks and choice
        _viewer?.Tick();                                              // forgets the choice
    }

    private StateStackResult StateFill_(StateStack s)
    {
        _viewer!.SetRecords(GalleryFind.All());
        s.Pull();
        return StateStackResult.Yield;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        _chosen = _viewer!.GetRecordAt(_viewer.SelectedIndex);
        if (Clicked.Id == LayerGalleryListButtonId.Close) PushStateTransitionOutAnimation(s, 0.15f, isPullLayer: true);
        else if (_chosen != null) s.Push(StateThrowAway_);
        else PushStateClickedBars(s);                                 // stamina, gems, the five places
        return StateStackResult.Yield;
    }

    private StateStackResult StateThrowAway_(StateStack s)
    {
        if (s.Phase++ == 0)
        {
            MenuStateDelegates.PushStateShowDialog(s, this, Model!, "GALLERY_THROW_AWAY", [((GalleryFind)_chosen!).Name]);
            return StateStackResult.Yield;                            // sleeps until the dialog has closed
        }

        if (Model!.ResultDialogButtonId == DialogButtonId.Button2) _viewer!.RemoveRecord(_chosen!);
        _viewer!.AppendRecordsAndSetRect([]);                         // the others close up
        s.Pull();
        return StateStackResult.Yield;
    }
}
