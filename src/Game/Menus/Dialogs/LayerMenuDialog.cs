namespace Client.Scenes.Menus;

/// <summary>A title, a text and up to three buttons.</summary>
public class LayerMenuDialog : LayerMenuDialogBase
{
    private const float Gap = 22, Air = 70;

    /// <summary>
    /// Most questions have a row in content/dialogs:
    /// <see cref="MenuStateDelegates.PushStateShowDialog(StateStack, IOpener, string, object[], bool, bool)"/>.
    /// </summary>
    public static Answer Open(StateStack s, IOpener from, DialogTexts texts, bool isBlack = false, bool isSeAllDecision = false) =>
        WayIn.Dialog<LayerMenuDialog>(
            s, from, new(isBlack ? "Menus_Dialog_black" : "Menus_Dialog_white", "Menus_Dialog"), texts.Title, texts.Body,
            texts.Format, texts.BackKey, texts.Cross, texts.Buttons, isSeAllDecision);

    /// <param name="argv">Answer, camera, title, text, size, what back key and cross answer, buttons, whether none of them sounds like a refusal.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var given = argv!;
        TitleLabel?.Text = (string)given[2]!;
        BodyLabel?.Text = ((string)given[3]!).Replace("\\n", "\n");
        SetFormat((DialogFormat)given[4]!);
        (BackKeyId, CloseId) = ((DialogButtonId)given[5]!, (DialogButtonId)given[6]!);
        SetButton((string[])given[7]!);
        FitBody();
        IsSeAllDecision = given.SafeGetElementAt(8) is true;
        Open();
    }

    /// <summary>The text fills the space that the buttons leave in the frame. A large frame shrinks around a short text: it would be nearly empty.</summary>
    private void FitBody()
    {
        if (BodyLabel == null) return;
        var (text, buttons) = (BodyLabel.Transform, Buttons.Where(button => button.Object.Active).Select(button => button.Transform.Parent!).ToArray());
        var bottom = buttons.Length > 0 ? buttons.Max(TopOf) + Gap : 0;
        var room = TopOf(text) - bottom;
        var smallest = Defines.DialogWindowContextEachFormat[DialogFormat.DefaultS].Size.Y;
        var spare = Math.Clamp(room - BodyLabel.PreferredSize.Y - Air, 0, Math.Max(0, (FrameTransform?.SizeDelta.Y ?? 0) - smallest));
        FrameTransform?.SizeDelta -= new Vector2(0, spare);
        text.Resize(text.Size.X, room - spare);
    }

    private static float TopOf(Transform widget) => widget.LocalPosition.Y + widget.Box.Top;
}
