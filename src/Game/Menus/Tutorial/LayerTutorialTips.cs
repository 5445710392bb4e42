using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A picture that explains something.</summary>
public sealed class LayerTutorialTips : LayerMenuDialogBase
{
    public enum ButtonId { None, OK }

    [Scene] public RawImage? Image;

    public long DataId { get; private set; }

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="row">The sub-step's.</param>
    public static Answer Open(StateStack s, IOpener from, long row) => WayIn.Dialog<LayerTutorialTips>(s, from, "Tutorial_Tips", row, from.Opener.Screens);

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
            yield return AssetBundleManager.CoTake<Texture>($"tutorial/{row.Step:00}", $"Tips_{row.Step:00}_{row.TipsImageIndex:00}", picture =>
            {
                if (picture != null) Image?.Texture = picture;
            });
        }

        SoundManager.PlayCommon("pop_up");
    }
}
