namespace Client.Scenes.Menus;

/// <summary>A title, a text and up to three buttons.</summary>
public sealed class LayerMenuDialog : LayerMenuDialogBase
{
    private const float OpenSeconds = 0.15f;

    /// <param name="argv">Answer, camera, title, text, size, what the back key answers, what the cross answers, buttons, whether all of them sound like yes.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var given = argv!;
        TitleLabel?.Text = (string)given[2]!;
        BodyLabel?.Text = ((string)given[3]!).Replace("\\n", "\n");
        SetFormat((DialogFormat)given[4]!);
        (BackKeyId, CloseId) = ((DialogButtonId)given[5]!, (DialogButtonId)given[6]!);
        SetButton((string[])given[7]!);
        IsSeAllDecision = (bool)given[8]!;
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, OpenSeconds);
        Fsm.Push(StateInit_);
    }
}
