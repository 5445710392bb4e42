namespace Client.Scenes.Menus;

/// <summary>Up to three buttons, a cross and the back key: the first one used gives the answer.</summary>
public abstract partial class LayerMenuDialogBase
{
    private static readonly string[] WaysBack = ["Close", "Cancel", "Back"];
    /// <summary>How long a dialog must have been open: a player who double-taps to open it shouldn't close it unseen.</summary>
    private const float SeenSeconds = 0.5f;

    /// <summary>The buttons: exactly three, or the dialog arranges them itself.</summary>
    [Scene] public Button[] Buttons = [];
    [Scene] public Label[] ButtonLabels = [];
    /// <summary>The cross.</summary>
    [Scene] public Button? ButtonClose;
    /// <summary>The buttons' places when there are one, two or three.</summary>
    [Scene] private Transform[] _singleParents = [], _doubleParents = [], _tripleParents = [];
    /// <summary>The third button's look. Alone it is the one thing to do; of three, just another good choice beside the second.</summary>
    [Scene] private Sprite? _lastOfOne, _lastOfThree;
    /// <summary>The look of a button whose action can't be undone.</summary>
    [Scene] private Sprite? _final;

    /// <summary>The former look of the buttons that wear it now.</summary>
    private readonly Dictionary<int, (Sprite? Look, string LabelStyle)> _laidAside = [];

    /// <summary>Each button's answer; the button's text may set another one.</summary>
    private int[] _overrideButtonIds = [];

    /// <summary>Taps count from now on. A player who keeps tapping quickly where a window opens hasn't chosen anything yet.</summary>
    protected bool IsSeen => _openFor > SeenSeconds;
    public int ButtonCount { get; private set; }
    public DialogButtonId BackKeyId { get; set; } = DialogButtonId.None;
    /// <summary>The answer of the cross; None hides it.</summary>
    public DialogButtonId CloseId { get; set; } = DialogButtonId.None;
    public bool IsSingleButton { get; private set; }
    public bool IsClickedClose { get; private set; }

    /// <summary>The answer. A single button is the third one and answers as the first.</summary>
    public DialogButtonId ClickedId
    {
        get => Result?.ResultDialogButtonId ?? DialogButtonId.None;
        set { if (Result != null) Result.ResultDialogButtonId = IsSingleButton && value == DialogButtonId.Button3 ? DialogButtonId.Button1 : value; }
    }

    /// <summary>The cross, otherwise a button named as a way back, otherwise the first one: that is where dialogs have their way back.</summary>
    private Button? WayBack => Object.All<Button>(Reach.Below).Where(button => button.Usable)
        .OrderBy(button => button == ButtonClose ? 0 : WaysBack.Contains(button.Name) ? 1 : 2)
        .FirstOrDefault(button => button == ButtonClose || WaysBack.Contains(button.Name) || Buttons.Contains(button));

    /// <param name="texts">"Label", "Label@7" for a button that answers 7, or "Label@7!" for one whose action can't be undone.</param>
    public void SetButton(params string[] texts)
    {
        if (Buttons.Length != 3) return;
        (ButtonCount, _overrideButtonIds) = (texts.Length, [0, 1, 2]);
        var places = texts.Length switch { 1 => _singleParents, 2 => _doubleParents, 3 => _tripleParents, _ => null };
        if (places == null) return;
        IsSingleButton = texts.Length == 1;
        foreach (var (slot, own) in _laidAside) Dress(slot, own.Look, own.LabelStyle);
        _laidAside.Clear();
        if (texts.Length != 2) ShowLast(texts.Length == 3);
        for (var i = 0; i < Buttons.Length; i++)
        {
            var slot = SlotOf(i);
            var shown = i < texts.Length && i < places.Length;
            if (shown) Place(Buttons[slot], places[i]);
            GameHelper.SetActive(Buttons[slot], shown);
            if (i < texts.Length) Label(slot, texts[i].Split('@'));
        }
    }

    public void SetCloseButtonId(DialogButtonId closeId) => CloseId = closeId;

    /// <summary>Shows the cross if it has an answer.</summary>
    public void SetCloseButton() => GameHelper.SetActive(ButtonClose, CloseId >= 0);

    /// <param name="id">The button's name.</param>
    [SceneCall]
    public virtual void OnClickedButton(string id)
    {
        if (!Interactable || ClickedId != DialogButtonId.None) return;
        var answer = (int)ModelMenuBase.ConvertStringToEnum<DialogButtonId>(id);
        if (answer >= 0 && answer < _overrideButtonIds.Length) answer = _overrideButtonIds[answer];
        if (answer != (int)DialogButtonId.None) ClickedId = (DialogButtonId)answer;
    }

    [SceneCall]
    public void OnClickedCloseButton()
    {
        if (!Interactable || ClickedId != DialogButtonId.None) return;
        IsClickedClose = true;
        ClickedId = CloseId;
    }

    /// <summary>Handles a tap beside the dialog: the player needn't aim for the only button, or for the cross.</summary>
    [SceneCall]
    public void OnClickedBeside()
    {
        if (!IsSeen || !Interactable || ClickedId != DialogButtonId.None) return;
        if (ButtonClose != null && ButtonClose.Usable) ButtonClose.Clicked.Raise();
        else if (IsSingleButton) GoBack();
    }

    private void GoBack()
    {
        if (BackKeyId != DialogButtonId.None) ClickedId = BackKeyId;
        else WayBack?.Clicked.Raise();
    }

    /// <summary>A single button is the last one: its look says that it agrees.</summary>
    private int SlotOf(int index) => IsSingleButton ? Buttons.Length - 1 - index : index;

    private void Label(int slot, string[] parts)
    {
        if (slot < ButtonLabels.Length) ButtonLabels[slot].Text = parts[0];
        if (parts.Length > 1 && int.TryParse(parts[1].TrimEnd('!'), out var answer)) _overrideButtonIds[slot] = answer;
        if (_final == null || parts.Length < 2 || !parts[1].EndsWith('!') || ButtonLabels.Length != Buttons.Length) return;
        _laidAside[slot] = ((Buttons[slot].Face as Image)?.Sprite, ButtonLabels[slot].Style);
        Dress(slot, _final, "onDanger");
    }

    private void ShowLast(bool ofThree)
    {
        if (ofThree) Dress(Buttons.Length - 1, _lastOfThree, "onTeal");
        else Dress(Buttons.Length - 1, _lastOfOne, "onGold");
    }

    private void Dress(int slot, Sprite? look, string labelStyle)
    {
        if (look == null || Buttons[slot].Face is not Image face) return;
        face.Sprite = look;
        if (ButtonLabels.Length == Buttons.Length) ButtonLabels[slot].Style = labelStyle;
    }

    /// <summary>The button takes over the size of its place.</summary>
    private static void Place(Button button, Transform place) => GameHelper.SetParentAndResetSRT(button.Transform, place);
}
