namespace Client.Scenes.Menus;

/// <summary>A list that the engine's scroll area moves, by finger, wheel and bar.</summary>
public abstract class CircularViewerScroll : CircularViewerBase
{
    [Scene] public ScrollArea? ScrollRect;

    /// <summary>A row was tapped since the last tick.</summary>
    public bool IsSelected => SelectedIndex >= 0;

    public override Transform RectTransform => ScrollRect!.Transform;
    public override Transform Content => ScrollRect!.Content!;
    public override Transform Viewport => ScrollRect!.Viewport != null ? ScrollRect.Viewport : ScrollRect.Transform;
    public override bool IsVertical => ScrollRect!.Vertical;
    public override bool IsHorizontal => ScrollRect!.Horizontal;

    protected override void ResetEventValue() => SelectedIndex = -1;

    /// <summary>Only the first tap in a frame counts.</summary>
    public override void OnEntitySelected(CircularEntityMenu entity)
    {
        if (!IsSelected && entity != null) SelectedIndex = entity.Index;
    }

    protected override void MoveToStart()
    {
        ScrollRect!.Velocity = default;
        base.MoveToStart();
    }
}
