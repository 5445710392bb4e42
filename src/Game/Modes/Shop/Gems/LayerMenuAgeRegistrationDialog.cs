namespace Client.Scenes.Menus;

/// <summary>Asks whether the month of birth is right: it can't be changed later.</summary>
public sealed class LayerMenuAgeRegistrationDialog : LayerMenuDialogBase
{
    [Scene] private Label? _ageInfoLabel, _descriptionLabel;

    public static Answer Open(StateStack s, IOpener from, AgeBand birth, DateTime now) =>
        WayIn.Dialog<LayerMenuAgeRegistrationDialog>(s, from, "Menus_AgeRegistrationDialog", birth, now);

    /// <param name="argv">Answer, camera, the month of birth, now.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var (birth, now) = ((AgeBand)argv![2]!, (DateTime)argv[3]!);
        _descriptionLabel?.Text = ShowPreset("GEM_SHOP_AGE_REGISTRATION", birth.Year, birth.Month)?.Descriptions.ElementAtOrDefault(1) ?? "";
        _ageInfoLabel?.Text = GameData.GetLocalizedTextWithFormat("GEM_SHOP_DIALOG_INFO_AGE_REGISTRATION", birth.Texts(now)).Replace("\\n", "\n");
        Open();
    }
}
