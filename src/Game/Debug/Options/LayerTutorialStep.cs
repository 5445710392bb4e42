using Server.Common;

namespace Client.Scenes.DebugMenu;

public enum LayerTutorialStepButtonId { None, Exit, OverwriteServer, OverwriteClient }

/// <summary>
/// The guide's steps, as the server has them and as developers want them. The developers' version can be saved, and applies while the workshop's
/// switch for the guide is on; or it can be sent to the server.
/// </summary>
public sealed class LayerTutorialStep : LayerWorkshop<ModelDebugMenu, LayerTutorialStepButtonId>
{
    [Scene] private Transform? _scrollContent;
    [Scene] private SceneObject? _tutorialStepBanner;

    public List<TutorialStepBanner> Banners { get; } = [];
    protected override StateStackDelegate First => SqStateIdle;

    public override void Reset()
    {
        base.Reset();
        Fsm.Push(SqStateInit);
        SharedStateDelegates.PushStateLoginSequence(Fsm);
    }

    private StateStackResult SqStateInit(StateStack s)
    {
        var records = GameData.TutorialConditionsTable?.Records ?? [];
        while (Banners.Count < records.Count) Banners.Add(World.Copy(_tutorialStepBanner!, _scrollContent).Get<TutorialStepBanner>()!);
        foreach (var (banner, record) in Banners.Zip(records))
        {
            banner.Setup(record, DebugOptions.GetTutorialStep, gv.Instance?.My?.TutorialStep ?? 0);
            GameHelper.SetActive(banner, true);
        }

        s.Pull();
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        switch (Clicked.Id)
        {
            case LayerTutorialStepButtonId.Exit: PullLayer(); break;
            case LayerTutorialStepButtonId.OverwriteClient:
                DebugOptions.GetTutorialStep = Banners.Aggregate(0L, (bits, banner) => bits | banner.MakeClientBits());
                s.Push(SqStateInit);
                break;
            case LayerTutorialStepButtonId.OverwriteServer:
                s.Push(SqStateInit);
                SharedStateDelegates.PushStateRequestUpdateTutorialStepApi(s, DebugOptions.GetTutorialStep);
                break;
        }

        return StateStackResult.Yield;
    }
}
