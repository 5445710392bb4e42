using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A padlock or exclamation mark over a button, set by the guide.</summary>
public class OverlapIcon : Component
{
    public enum State { None, Close, Open, Exclamation }

    private const string Normal = "Normal", Pressed = "Pressed", Selected = "Selected", Highlighted = "Highlighted", Disabled = "Disabled";

    /// <summary>The trigger for each state of its own animator.</summary>
    private static readonly string[] Triggers = ["", "LockIcon", "ReleaseLockIcon", "ExclamationIcon"];

    /// <summary>The feature whose opening removes the padlock.</summary>
    [Scene] public TutorialScene Scene = TutorialScene.Max;
    /// <summary>The name of the covered button's id.</summary>
    [Scene] public string Key = "";
    [Scene] public bool AddTutorialManager = true;
    /// <summary>The button's own picture, which would show through the padlock's shackle.</summary>
    [Scene] public Graphic? Covers;

    public Button? Button { get; set; }
    public Animator? Animator { get; set; }
    public State CurrentState { get; set; }
    public bool ShouldShowExclamation { get; set; }
    public bool IsClosedScene => CurrentState == State.Close;

    protected override void OnCreate()
    {
        if (AddTutorialManager) TutorialManager.Instance.AddOverlapIcon(this);
    }

    public void Initialize(State state)
    {
        SetAnimator();
        SetButton();
        UpdateState(state);
    }

    public void UpdateState(State state)
    {
        if (state == State.None && ShouldShowExclamation) state = State.Exclamation;
        CurrentState = state;
        GameHelper.SetActive(this, state != State.None);
        GameHelper.SetActive(Covers, state != State.Close);
        if (Button != null) Dress(Button, state == State.Close);
        if (Triggers[(int)state] is not "" and var trigger) Animator?.Trigger(trigger);
        if (Button == null) return;
        // The exclamation mark sits on the button's upper edge, a padlock on its middle.
        var middle = Transform.Parent == Button.Transform ? Button.Transform.Box.Center : Vector2.Zero;
        Transform.LocalPosition = state == State.Exclamation
            ? new(Transform.LocalPosition.X, middle.Y + Button.Transform.Size.Y / 2, Transform.LocalPosition.Z)
            : new(middle, 0);
    }

    /// <summary>Shows at the next change of state.</summary>
    public void SetShouldShowExclamation(bool value) => ShouldShowExclamation = value;

    /// <summary>The padlock opens before the player's eyes, and takes its chains along.</summary>
    public IEnumerator CoFall(SceneObject? chains)
    {
        UpdateState(State.Open);
        SoundManager.Play("home", "unlock_chain");
        // The padlock begins to fall in the next frame.
        yield return null;
        do yield return null;
        while (IsPlaying());
        GameHelper.SetActive(chains, false);
    }

    public bool IsPlaying() => Animator != null && Animator.State.Time < 1;

    protected virtual void SetAnimator()
    {
        if (Animator == null) Animator = Object.Get<Animator>();
    }

    protected virtual void SetButton()
    {
        if (Scene is TutorialScene.None or TutorialScene.ShopFight || Button != null) return;
        Button = Transform.Parent?.Object.Get<Button>();
    }

    protected override void OnDestroyed()
    {
        if (AddTutorialManager) TutorialManager.Instance.RemoveOverlapIcon(this);
        (Button, Animator) = (null, null);
    }

    /// <summary>The footer's selected tab keeps its light when it opens.</summary>
    private static void Dress(Button button, bool closed)
    {
        var animator = button.Object.Get<Animator>();
        if (animator == null) return;
        var states = button.States;
        if (closed) (states[Normal], states[Pressed], states[Selected]) = (Disabled, Disabled, Disabled);
        else (states[Normal], states[Pressed], states[Selected]) =
            (states.GetValueOrDefault(Normal) as string == Highlighted ? Highlighted : Normal, Pressed, Highlighted);
        animator.Trigger((string)states[Normal]);
    }
}

/// <summary>A padlock that isn't inside the button that it covers.</summary>
public sealed class BannerOverlapIcon : OverlapIcon
{
    [Scene] private Button? _button;

    protected override void SetButton() => Button = _button;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _button = null;
    }
}
