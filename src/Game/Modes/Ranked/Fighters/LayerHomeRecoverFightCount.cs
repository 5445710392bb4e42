namespace Client.Scenes.Menus;

/// <summary>No fights left today: what more of them cost. The first answer pays.</summary>
public sealed class LayerHomeRecoverFightCount : LayerMenuDialogBase
{
    [Scene] private Label? _fightCountShortageLabel, _buttonCaptionLabel, _buttonNumLabel;

    public int RecoverCount { get; private set; }

    /// <param name="argv">Answer, camera, and how often the player has paid already.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        RecoverCount = argv.SafeGetElementAt(2) as int? ?? 0;
        TitleLabel?.Text = GameData.GetLocalizedText("HOME_CHARACTERFIGHT_LIMIT_DIALOG_TITLE");
        BodyLabel?.Text = GameData.GetLocalizedText("HOME_CHARACTERFIGHT_LIMIT_DIALOG_BODY");
        _fightCountShortageLabel?.Text = GameData.GetLocalizedText("HOME_CHARACTERFIGHT_LIMIT_DIALOG_SHORTAGE");
        _buttonCaptionLabel?.Text = GameData.GetLocalizedText("HOME_CHARACTERFIGHT_LIMIT_DIALOG_BUTTON", RecoverCount + 1);
        _buttonNumLabel?.Text = $"{GameData.GetGemOfRecoverCharacterFightLimit(RecoverCount)}";
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, 0.15f);
        Fsm.Push(StateInit_);
    }
}
