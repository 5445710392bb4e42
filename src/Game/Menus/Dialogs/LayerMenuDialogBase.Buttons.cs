namespace Client.Scenes.Menus;

/// <summary>Up to three buttons, a cross and the back key: the first of them that is used answers.</summary>
public abstract partial class LayerMenuDialogBase
{
    /// <summary>Exactly three, or the dialog arranges them itself.</summary>
    [Scene] public Button[] Buttons = [];
    [Scene] public Label[] ButtonLabels = [];
    [Scene] public Button? ButtonClose;

    public int ButtonCount { get; private set; }
    public DialogButtonId BackKeyId { get; set; } = DialogButtonId.None;
    public DialogButtonId CloseId { get; set; } = DialogButtonId.None;
    public bool IsSeAllDecision { get; set; }
    public bool IsSingleButton { get; private set; }
    public bool IsClickedClose { get; private set; }
    public string PopupCueSheetName { get; set; } = "";
    public string PopupCueName { get; set; } = "";

    public DialogButtonId ClickedId
    {
        get => Result?.ResultDialogButtonId ?? DialogButtonId.None;
        set { if (Result != null) Result.ResultDialogButtonId = value; }
    }

    public void SetButton(params string[] buttonTextIds) => NotBuilt.Answer();
    public void SetCloseButtonId(DialogButtonId closeId) => CloseId = closeId;
    public void SetCloseButton() => NotBuilt.Answer();
    [SceneCall] public virtual void OnClickedButton(string id) => NotBuilt.Answer();
    [SceneCall] public void OnClickedCloseButton() => NotBuilt.Answer();
    public virtual void PlayClickedSE(DialogButtonId buttonId) => NotBuilt.Answer();
    public void PlayPopupSE() => NotBuilt.Answer();
}
