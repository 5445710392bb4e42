namespace Client.Scenes.Menus;

public enum LayerMenuInputDialogBaseButtonId { None, Cancel, OK }

/// <summary>Asks for a line of text. What the server refuses isn't taken.</summary>
public abstract class LayerMenuInputDialogBase : LayerMenuDialogBase
{
    [Scene] public TextField? InputField;
    [Scene] public InputValidator? InputValidator;
    [Scene] public Label? SubLabel;
    [Scene] public Button? OKButton;

    public new LayerMenuInputDialogBaseButtonId ClickedId { get; set; }
    public InputDialogArgv? Handle { get; private set; }
    public SceneLayerMap? LayerMap => Handle?.LayerMap;
    public string DefaultInputText => Handle?.DefaultInputText ?? "";
    public int CharacterLimit => Handle?.CharacterLimit ?? 0;
    public bool ShouldInitializeOnInput { get; set; } = true;

    protected virtual void PushStateDecide(StateStack s) => NotBuilt.Answer();
    protected virtual void PushStateCancel(StateStack s) => NotBuilt.Answer();
    protected virtual void PlayClickedSE() => NotBuilt.Answer();
    protected virtual StateStackResult StateDecide(StateStack s) => NotBuilt.Answer(s);
    /// <summary>After the text was accepted, before the dialog closes.</summary>
    protected virtual StateStackResult StatePostProcessing_(StateStack s) => NotBuilt.Answer(s);
    protected virtual StateStackResult StateCancel(StateStack s) => NotBuilt.Answer(s);
    [SceneCall] protected virtual void OnValueChanged(string word) => NotBuilt.Answer();
}

public sealed class LayerMenuInputDialog : LayerMenuInputDialogBase;

/// <summary>Keeps emoji and what is too long out of a text field.</summary>
public sealed class InputValidator : Component
{
    [Scene] public TextField? InputField;
    /// <summary>0 for none.</summary>
    [Scene] public int CharacterLimit;

    public void SetCharacterLimit(int value) => CharacterLimit = value;
}
