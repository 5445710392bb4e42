namespace Client.Scenes.Menus;

/// <summary>No fights are left today: shows what more of them cost. The first button pays.</summary>
public sealed class LayerHomeRecoverFightCount : LayerMenuDialogBase
{
    private const string TitleText = "HOME_CHARACTERFIGHT_LIMIT_DIALOG_TITLE", BodyText = "HOME_CHARACTERFIGHT_LIMIT_DIALOG_BODY";
    private const string ShortageText = "HOME_CHARACTERFIGHT_LIMIT_DIALOG_SHORTAGE", ButtonText = "HOME_CHARACTERFIGHT_LIMIT_DIALOG_BUTTON";

    [Scene] private Label? _fightCountShortageLabel, _buttonCaptionLabel, _buttonNumLabel;

    public int RecoverCount { get; private set; }

    public static Answer Open(StateStack s, IOpener from, int recoverCount, int fightsADay) =>
        WayIn.Dialog<LayerHomeRecoverFightCount>(s, from, "Home_RecoverFightCount", recoverCount, fightsADay);

    /// <param name="argv">Answer, camera, how often the player has already paid, and the number of fights per day.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        RecoverCount = argv.SafeGetElementAt(2) as int? ?? 0;
        TitleLabel?.Text = GameData.GetLocalizedText(TitleText);
        BodyLabel?.Text = GameData.GetLocalizedText(BodyText, argv.SafeGetElementAt(3) as int? ?? 0);
        _fightCountShortageLabel?.Text = GameData.GetLocalizedText(ShortageText);
        _buttonCaptionLabel?.Text = GameData.GetLocalizedText(ButtonText, RecoverCount + 1);
        _buttonNumLabel?.Text = $"{GameData.GetGemOfRecoverCharacterFightLimit(RecoverCount)}";
        BackKeyId = DialogButtonId.Button2;
        Open();
    }
}
