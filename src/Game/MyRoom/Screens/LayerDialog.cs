using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The room's own questions. Buttons 0 and 1 agree; the cross and the back key don't.</summary>
public sealed class LayerDialog : LayerMenuDialogBase
{
    /// <param name="argv">Answer, camera, title, text, size, what the back key answers, what the cross answers, buttons.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var given = argv!;
        TitleLabel?.Text = (string)given[2]!;
        BodyLabel?.Text = ((string)given[3]!).Replace("\\n", "\n");
        SetFormat((DialogFormat)given[4]!);
        (BackKeyId, CloseId) = ((DialogButtonId)given[5]!, (DialogButtonId)given[6]!);
        SetButton((string[])given[7]!);
        Open();
    }

    public override void PlayClickedSE(DialogButtonId buttonId) => SoundManager.Play("myroom", buttonId is DialogButtonId.Button1 or DialogButtonId.Button2 ? "select_myroom" : "cancel_myroom");
}

/// <summary>A name for a saved layout.</summary>
public sealed class LayerInputDialog : LayerMenuInputDialogBase
{
    protected override void PlayClickedSE() => SoundManager.Play("myroom", ClickedId == LayerMenuInputDialogBaseButtonId.Cancel ? "cancel_myroom" : "select_myroom");
}
