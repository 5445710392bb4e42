namespace Client.Scripts;

/// <summary>A ring that runs outward from the latest touch.</summary>
public sealed class TapRipple : Component
{
    [Scene] public RawImage? Image;
    [Scene] public Material? Material;
    [Scene] public float Duration = 0.25f;
    [Scene] public float Speed = 2.5f;

    /// <summary>Seconds since that touch.</summary>
    public float Timer { get; private set; }

    protected override void OnCreate()
    {
        if (Material == null || Image == null) return;
        Material = Material.Copy();
        Material.Name += "~";
        (Image.Material, Image.Enabled) = (Material, false);
    }

    protected override void OnFrame()
    {
        if (Image == null || Material == null) return;
        if (TapController.FromCentre() is { } place)
        {
            Image.Transform.AnchoredPosition = new(place, 0);
            Material["_Since"] = Clock.SinceScene;
            Material["_Speed"] = Speed;
            (Image.Enabled, Timer) = (true, 0);
        }

        if (Timer >= Duration) Image.Enabled = false;
        else Timer += Director.DeltaTime;
    }
}
