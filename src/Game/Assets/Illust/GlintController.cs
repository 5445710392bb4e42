using Plinth.AssetBundles;

namespace Client.Scripts;

/// <summary>Loads an effect's data and starts the effect after a delay. Without data the object destroys itself.</summary>
public sealed class GlintController : Component
{
    [Scene] public Effect? Glint;
    [Scene] public ParticleFile? Vfxb;
    [Scene] public string AssetBundleName = "";
    [Scene] public string AssetName = "";
    [Scene] public float Delay;
    /// <summary>Canvases that the camera of the screens draws; all others lie over everything.</summary>
    [Scene] public Canvas[] UICanvases = [];
    private LoadAssetOperation? _loading;

    public StateStack Fsm { get; } = new();

    protected override void OnCreate() => Fsm.Init(CoStart());
    protected override void OnFrame() => Fsm.Tick();

    protected override void OnDestroyed()
    {
        if (_loading != null) AssetBundleManager.ReleaseOperation(_loading);
    }

    /// <summary>The delay counts from the beginning, loading included.</summary>
    private IEnumerator CoStart()
    {
        var start = Director.PastTime;
        if (Glint!.Data == null)
        {
            if (Vfxb == null)
            {
                _loading = AssetBundleManager.LoadAssetAsync<ParticleFile>(AssetBundleName, AssetName);
                while (!_loading.IsDone && !_loading.HasError) yield return null;
                Vfxb = _loading.GetAsset<ParticleFile>();
            }

            if (Vfxb == null)
            {
                World.Destroy(Object);
                yield break;
            }

            Glint.Data = Vfxb;
        }

        Glint.Load();
        while (Director.PastTime - start < Delay) yield return null;
        if (!Glint.Auto) Glint.Play();
    }
}
