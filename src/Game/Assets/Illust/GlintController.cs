namespace Client.Scripts;

/// <summary>Loads an effect's data and starts the effect after a delay. Without data the object destroys itself.</summary>
public sealed class GlintController : Component
{
    [Scene] public Effect? Glint;
    [Scene] public ParticleFile? Vfxb;
    [Scene] public string AssetBundleName = "";
    [Scene] public string AssetName = "";
    [Scene] public float Delay;
    public StateStack Fsm { get; } = new();

    protected override void OnCreate() => NotBuilt.Answer();
}
