namespace Client.Scenes.Menus;

/// <summary>Asks for the month of birth. The answer has the typed texts, the year first.</summary>
public sealed class LayerMenuAgeConfirmationDialog : LayerMenuDialogBase
{
    public const string DefaultYearText = "1990", DefaultMonthText = "1";

    [Scene] private TextField? _inputYear, _inputMonth;
    [Scene] private Label? _descriptionLabel;

    private TextField? _focused;

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="before">The last answer, when it wasn't right.</param>
    public static Answer Open(StateStack s, IOpener from, Answer? before) =>
        WayIn.Dialog<LayerMenuAgeConfirmationDialog>(s, from, "Menus_AgeConfirmationDialog", before?.Text, before?.Text2);

    /// <param name="argv">Answer, camera; the year and month typed before, if they weren't right.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _descriptionLabel?.Text = ShowPreset("GEM_SHOP_AGE_CONFIRM")?.Descriptions.ElementAtOrDefault(1) ?? "";
        _inputYear?.Text = argv.SafeGetElementAt(2) as string ?? DefaultYearText;
        _inputMonth?.Text = argv.SafeGetElementAt(3) as string ?? DefaultMonthText;
        Allow(true);
        Open();
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        BeginAnew();
        if (ClickedId != DialogButtonId.None)
        {
            (Result!.ResultInputDialogText, Result.ResultInputDialogText2) = (_inputYear?.Text ?? "", _inputMonth?.Text ?? "");
            Allow(false);
        }

        return base.StateIdle_(s);
    }

    /// <summary>A tap on a field clears it for new input. Tab only marks what was typed before.</summary>
    private void BeginAnew()
    {
        var focused = new[] { _inputYear, _inputMonth }.FirstOrDefault(field => field?.Focused == true);
        if (focused != null && focused != _focused && Input.Touches.Count > 0) focused.Text = "";
        _focused = focused;
    }

    private void Allow(bool writing)
    {
        foreach (var field in new[] { _inputYear, _inputMonth })
        {
            if (field == null) continue;
            field.Interactable = writing;
            if (!writing) field.Blur();
        }
    }
}
