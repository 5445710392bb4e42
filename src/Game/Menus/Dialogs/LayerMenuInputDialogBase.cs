using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerMenuInputDialogBaseButtonId;

namespace Client.Scenes.Menus;

public enum LayerMenuInputDialogBaseButtonId { None, Cancel, OK }

/// <summary>Asks for a line of text. If the server refuses it, the dialog stays open.</summary>
public abstract class LayerMenuInputDialogBase : LayerMenuButtonsDialog<LayerMenuInputDialogBaseButtonId>
{
    private bool _focused, _invites;

    [Scene] public TextField? InputField;
    [Scene] public InputValidator? InputValidator;
    [Scene] public Label? SubLabel;
    [Scene] public Button? OKButton;

    public new LayerMenuInputDialogBaseButtonId ClickedId => Clicked.Id;
    public InputDialogArgv? Handle { get; private set; }
    public string DefaultInputText => Handle?.DefaultInputText ?? "";
    public int CharacterLimit => Handle?.CharacterLimit ?? 0;
    private static string Refusal => GameData.GetLocalizedText("MENUS_INPUT_REFUSED");
    /// <summary>The first text disappears when the player begins to write.</summary>
    public bool ShouldInitializeOnInput { get; set; } = true;

    /// <param name="argv">Answer, camera and an <see cref="InputDialogArgv"/>.</param>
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
        InputField.Refused.Clear();
        // Otherwise the keyboard would seem to be broken.
        InputField.Refused.Add(() => BodyLabel?.Text = Refusal);
        Unlock();
        if (Handle?.Written is [_, ..] written) InputField.Text = written;
    }

    /// <summary>Opens the dialog once the screen below has gone to sleep.</summary>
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
        if (word != "" && BodyLabel?.Text == Refusal) BodyLabel.Text = Handle?.BodyText ?? "";
        // An empty text is allowed: OK then means no.
        OKButton?.Interactable = word == "" || !string.IsNullOrWhiteSpace(word);
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        Invite();
        BeginAnew();
        if (ClickedId == ButtonId.None) return StateStackResult.Yield;
        PlayClickedSE();
        if (ClickedId == ButtonId.Cancel) PushStateCancel(s);
        else PushStateDecide(s);
        return StateStackResult.Yield;
    }

    protected virtual void PlayClickedSE() => SoundManager.PlayCommon(ClickedId == ButtonId.Cancel ? "cancel" : "decide_small");

    /// <summary>An empty text counts as Cancel.</summary>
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
        // Numbers can't be offensive.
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

    /// <summary>Unlocks the field and puts its first text back.</summary>
    private void Unlock()
    {
        (InputField!.Interactable, InputField.Text, _focused, _invites) = (true, DefaultInputText, false, true);
        OnValueChanged(InputField.Text);
    }

    /// <summary>Players can type at once. What they write replaces the first text, but not their own.</summary>
    private void Invite()
    {
        if (!_invites || InputField?.Usable != true) return;
        _invites = false;
        if (ShouldInitializeOnInput && InputField.Text == DefaultInputText) InputField.FocusAll();
        else InputField.Focus();
    }

    /// <summary>A tap into the field clears it, unless it holds the player's own text. A field that is left empty gets its old text back.</summary>
    private void BeginAnew()
    {
        // Text that is only marked is still there.
        var focused = InputField?.Focused == true && !InputField.AllMarked;
        // Nothing changes under a finger: it may be on the button that has just been locked.
        if (_focused && !focused && Input.Touches.Count > 0) return;
        if (focused != _focused && ShouldInitializeOnInput
            && (focused ? Input.Touches.Count > 0 && InputField!.Text == DefaultInputText : string.IsNullOrWhiteSpace(InputField!.Text)))
        {
            InputField.Text = focused ? "" : DefaultInputText;
            OnValueChanged(InputField.Text);
        }

        _focused = focused;
    }
}
