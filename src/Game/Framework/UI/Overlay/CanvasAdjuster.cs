namespace Plinth.UI;

/// <summary>Fits canvases by their width on a tall screen, by their height on a wide one.</summary>
public sealed class CanvasAdjuster : Component
{
    [Scene] public Canvas[] Items = [];

    protected override void OnCreate()
    {
        if (Items.Length == 0 && Object.Get<Canvas>() is var own && own != null) Items = [own];
        Apply();
    }

    public void Apply() => Apply(Director.TargetScreenSize, Director.NativeScreenSize);

    public void Apply(Vector3 target, Vector3 native)
    {
        foreach (var canvas in Items) canvas.Match = target.X / target.Y >= native.X / native.Y ? 0 : 1;
    }
}
