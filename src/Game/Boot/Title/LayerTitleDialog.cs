namespace Client.Scenes.Title;

/// <summary>A dialog that unfolds over the title. A click is noted for one frame.</summary>
public abstract class LayerTitleDialog<TButton> : SceneLayer<ModelTitle>
    where TButton : struct, Enum
{
    private const float OpenSeconds = 0.1f, CloseSeconds = 0.2f;

    [Scene] public Animator? Animator;

    protected Clicked<TButton> Clicked { get; } = new();

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        Clicked.Clear();
    }

    [SceneCall] private void OnClickedButton(string name) => Clicked.Take(name);

    public void PushStateEnter(StateStack s) => s.Push(CoStateEnter());
    public void PushStateLeave(StateStack s, bool isPullLayer) => s.Push(StateLeave(isPullLayer));

    private IEnumerator CoStateEnter()
    {
        Animator?.Trigger("Open");
        yield return SharedCoroutines.WaitForRealSeconds(OpenSeconds);
    }

    private IEnumerator StateLeave(bool isPullLayer)
    {
        SystemUI.SetMaskEnabled(false);
        Animator?.Trigger("Close");
        yield return SharedCoroutines.WaitForRealSeconds(CloseSeconds);
        if (isPullLayer) PullLayer();
    }
}
