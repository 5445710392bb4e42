namespace Client.Scenes.Menus;

/// <summary>A padlock or exclamation mark over a button, which the tutorial guide sets.</summary>
public class OverlapIcon : Component
{
    public enum State { None, Close, Open, Exclamation }

    /// <summary>The feature whose opening takes the padlock away.</summary>
    [Scene] public TutorialScene Scene = TutorialScene.Max;
    /// <summary>The name of the covered button's id.</summary>
    [Scene] public string Key = "";
    [Scene] public bool AddTutorialManager = true;

    public State CurrentState { get; set; }
    public bool ShouldShowExclamation { get; set; }
    public bool IsClosedScene => CurrentState == State.Close;

    public void Initialize(State state) => NotBuilt.Answer();
    public void UpdateState(State state) => NotBuilt.Answer();
    public void SetShouldShowExclamation(bool value) => ShouldShowExclamation = value;
    public bool IsPlaying() => NotBuilt.Answer(false);
}

/// <summary>One that doesn't lie inside the button it covers.</summary>
public sealed class BannerOverlapIcon : OverlapIcon
{
    [Scene] private Button? _button;
}
