namespace Plinth.UI;

/// <summary>Cameras draw into the design area only.</summary>
public sealed class CameraAdjuster : Component
{
    [Scene] public Camera[] Items = [];

    protected override void OnCreate() => Apply();

    public void Apply()
    {
        foreach (var camera in Items) camera.Viewport = Director.GetTargetViewport();
    }
}
