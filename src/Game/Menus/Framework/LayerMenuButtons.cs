namespace Client.Scenes.Menus;

/// <summary>A screen whose buttons send their names. A tap is kept for the states of one frame, and counts only while the screen accepts touches.</summary>
public abstract class LayerMenuButtons<TModel, TButton> : LayerMenuBase<TModel>
    where TModel : ModelMenuBase
    where TButton : struct, Enum
{
    protected Clicked<TButton> Clicked { get; } = new();

    /// <summary>The screen's list, if it has one, and the button that a tap on a row counts as. The list knows which row it was.</summary>
    protected virtual (CircularViewerScroll? List, TButton Row) Rows => default;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Clicked.Clear();
    }

    public override void Reset()
    {
        base.Reset();
        Rows.List?.ClearRecords();
    }

    public override void OnTickFrame()
    {
        var (list, row) = Rows;
        if (list?.IsSelected == true) Clicked.Take(row, Interactable);
        try
        {
            base.OnTickFrame();
        }
        finally
        {
            // Even after a failure: otherwise the same row would be chosen again.
            list?.Tick();
            Clicked.Clear();
        }
    }

    [SceneCall] public virtual void OnClickedButton(string name) => Clicked.Take(name, Interactable);
}
