using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerMenuInputDialogBaseButtonId;

namespace Client.Scenes.Menus;

public enum LayerMenuInputDialogBaseButtonId { None, Cancel, OK }

/// <summary>Asks for a line of text. What the server refuses isn't taken: the question stays open.</summary>
public abstract class LayerMenuInputDialogBase : LayerMenuButtonsDialog<LayerMenuInputDialogBaseButtonId>
{
    private bool _focused;

    [Scene] public TextField? InputField;
    [Scene] public InputValidator? InputValidator;
    [Scene] public Label? SubLabel;
    [Scene] public Button? OKButton;

    public new LayerMenuInputDialogBaseButtonId ClickedId => Clicked.Id;
    public InputDialogArgv? Handle { get; private set; }
    public string DefaultInputText => Handle?.DefaultInputText ?? "";
    public int CharacterLimit => Handle?.CharacterLimit ?? 0;
    /// <summary>The text that stood there makes room when the player begins to write.</summary>
    public bool ShouldInitializeOnInput { get; set; } = true;

    /// <param name="argv">Answer, camera, and the rest as one.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = argv.SafeGetElementAt(2) as InputDialogArgv;
        TitleLabel?.Text = Handle?.TitleText ?? "";
        BodyLabel?.Text = Handle?.BodyText ?? "";
        SubLabel?.Text = Handle?.SubText ?? "";
        InputValidator?.SetCharacterLimit(CharacterLimit);
        if (InputField == null) return;
        InputField.Kind = Handle?.ContentType ?? TextKind.Text;
        (InputField.Limit, InputField.Placeholder) = (0, DefaultInputText);
        Unlock();
        if (Handle?.Written is [_, ..] written) InputField.Text = written;
    }

    /// <summary>Opens the dialog when the screen below has gone to sleep.</summary>
    public override bool OnEnter()
    {
        if (!base.OnEnter()) return false;
        Open();
        return true;
    }

    public override void Reset()
    {
        base.Reset();
        if (InputField == null) return;
        InputField.Text = "";
        InputField.Blur();
    }

    /// <summary>The cross leads back, as Cancel does.</summary>
    [SceneCall] public void OnClickedCancel() => OnClickedButton(nameof(ButtonId.Cancel));
    /// <summary>The Enter key does what OK does.</summary>
    [SceneCall] public void OnEndEdit() => Clicked.Take(ButtonId.OK, OKButton?.Usable == true);

    [SceneCall]
    protected virtual void OnValueChanged(string word)
    {
        // An empty text counts: then OK means no.
        OKButton?.Interactable = word == "" || !string.IsNullOrWhiteSpace(word);
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        BeginAnew();
        if (ClickedId == ButtonId.None) return StateStackResult.Yield;
        PlayClickedSE();
        if (ClickedId == ButtonId.Cancel) PushStateCancel(s);
        else PushStateDecide(s);
        return StateStackResult.Yield;
    }

    protected virtual void PlayClickedSE() => SoundManager.PlayCommon(ClickedId == ButtonId.Cancel ? "cancel" : "decide_small");

    /// <summary>Nothing written is no answer.</summary>
    protected virtual void PushStateDecide(StateStack s)
    {
        if (InputField?.Text is null or "") PushStateCancel(s);
        else s.Push(StateDecide(s));
    }

    protected virtual void PushStateCancel(StateStack s)
    {
        Answer(DialogButtonId.Button2, "");
        Close(s);
    }

    protected IEnumerator StateDecide(StateStack s)
    {
        var text = InputField!.Text.Trim();
        Answer(DialogButtonId.Button1, text);
        InputField.Blur();
        InputField.Interactable = false;
        // Numbers mean nothing bad.
        if (text != "" && InputField.Kind != TextKind.Whole)
            yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestCheckNgWordApi(level, text));
        if (s.Error != 0)
        {
            Result?.ResetResult();
            Unlock();
            yield break;
        }

        yield return CoAccept(s);
        Close(s);
        yield return null;
    }

    /// <summary>Runs after the text was accepted, before the dialog closes.</summary>
    protected virtual IEnumerator CoAccept(StateStack s)
    {
        yield break;
    }

    private void Answer(DialogButtonId button, string text)
    {
        if (Result != null) (Result.ResultDialogButtonId, Result.ResultInputDialogText) = (button, text);
    }

    /// <summary>Opens the field, with the text that stood there at first.</summary>
    private void Unlock()
    {
        (InputField!.Interactable, InputField.Text, _focused) = (true, DefaultInputText, false);
        OnValueChanged(InputField.Text);
    }

    /// <summary>A tap into the field makes room, as long as nothing of one's own stands there. A field that is left empty has the old text back.</summary>
    private void BeginAnew()
    {
        // What is only marked still stands there.
        var focused = InputField?.Focused == true && !InputField.AllMarked;
        // Nothing changes below a finger: it may lie on the button that has just been locked.
        if (_focused && !focused && Input.Touches.Count > 0) return;
        if (focused != _focused && ShouldInitializeOnInput && (focused ? InputField!.Text == DefaultInputText : string.IsNullOrWhiteSpace(InputField!.Text)))
        {
            InputField.Text = focused ? "" : DefaultInputText;
            OnValueChanged(InputField.Text);
        }

        _focused = focused;
    }
}
