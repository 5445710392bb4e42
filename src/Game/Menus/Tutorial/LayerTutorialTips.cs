using Client.DataModel;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A picture that explains something.</summary>
public sealed class LayerTutorialTips : LayerMenuDialogBase
{
    public enum ButtonId { None, OK }

    [Scene] public RawImage? Image;

    public long DataId { get; private set; }

    /// <param name="argv">Answer, camera, the sub-step's row and the scene's screens.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        DataId = (long)argv![2]!;
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, MoveSeconds);
        Fsm.Push(CoLoad());
    }

    public override void Reset()
    {
        base.Reset();
        if (DataId != 0 && Image != null) Image.Texture = null;
        DataId = 0;
    }

    public override void PlayClickedSE(DialogButtonId buttonId) => SoundManager.PlayCommon("decide_small");

    private IEnumerator CoLoad()
    {
        if (GameData.TutorialStepTable?[DataId] is { } row)
        {
            var load = AssetBundleManager.LoadAssetAsync<Texture>($"tutorial/{row.Step:00}", $"Tips_{row.Step:00}_{row.TipsImageIndex:00}");
            while (!load.IsDone && !load.HasError) yield return null;
            if (!load.HasError && Image != null) Image.Texture = load.GetAsset<Texture>();
            AssetBundleManager.ReleaseOperation(load);
        }

        SoundManager.PlayCommon("pop_up");
    }
}
