using Client.Scenes.Menus;
using Plinth.Media.Middleware;

namespace Client.Scenes.Title;

public enum LayerTitleMenuButtonId { None, Close, ClearCache, Support, DataLink, ClearUser }

/// <summary>What helps when the game itself doesn't: fetch everything anew, write to us, move or delete the player.</summary>
public sealed partial class LayerMenu : SceneLayer<ModelTitle>
{
    private const float OpenSeconds = 0.1f, CloseSeconds = 0.2f;
    private const int Yes = 1;

    private readonly Clicked<LayerTitleMenuButtonId> _clicked = new();

    [Scene] public Animator? Animator;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Fsm.Init(StateIdle);
        PushStateEnter(Fsm);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _clicked.Clear();
    }

    [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name);

    public void PushStateEnter(StateStack s) => s.Push(CoStateEnter());
    public void PushStateLeave(StateStack s, bool isPullLayer) => s.Push(CoStateLeave(isPullLayer));

    private IEnumerator CoStateEnter()
    {
        Animator?.Trigger("Open");
        yield return SharedCoroutines.WaitForRealSeconds(OpenSeconds);
    }

    private IEnumerator CoStateLeave(bool isPullLayer)
    {
        SystemUI.SetMaskEnabled(false);
        Animator?.Trigger("Close");
        yield return SharedCoroutines.WaitForRealSeconds(CloseSeconds);
        if (isPullLayer) PullLayer();
    }

    private StateStackResult StateIdle(StateStack s)
    {
        var id = _clicked.Id;
        if (id != LayerTitleMenuButtonId.None) SoundManager.PlayCommon(id == LayerTitleMenuButtonId.Close ? "cancel" : "decide_small");
        switch (id)
        {
            case LayerTitleMenuButtonId.Close: PushStateLeave(s, isPullLayer: true); break;
            case LayerTitleMenuButtonId.ClearCache: s.Push(CoClearCache(s)); break;
            case LayerTitleMenuButtonId.Support: MenuStateDelegates.PushStateStateSupportContact(s); break;
            case LayerTitleMenuButtonId.DataLink: Open<LayerBackend>(s, "Title_Backend"); break;
            case LayerTitleMenuButtonId.ClearUser: s.Push(CoClearUser(s)); break;
        }

        return StateStackResult.Yield;
    }

    private static void SelectedSound(LayerNotice.Result answer) => SoundManager.PlayCommon(answer.Id == Yes ? "decide_small" : "cancel");
}
