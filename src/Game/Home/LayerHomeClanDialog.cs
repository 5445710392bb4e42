namespace Client.Scenes.Menus;

/// <summary>A message with a list of names: Folds that have just opened.</summary>
public sealed class LayerHomeClanDialog : LayerMenuDialogBase
{
    /// <summary>More than these get the large frame.</summary>
    private const int Few = 7;

    [Scene] private CircularViewerMenu? _baseMCircularView, _baseLCircularView;
    [Scene] private SceneObject? _baseM, _baseL;

    public List<ClanDialogRecord> Records { get; } = [];

    /// <summary>The dialog lies in the show's file.</summary>
    public static Answer Open(StateStack s, IOpener from, List<ClanDialogRecord> names, DialogTexts texts) => WayIn.Dialog<LayerHomeClanDialog>(
        s, from, new("Menus_ClanDialog", "Menus_ClanReleaseEF"), names, texts.Title, texts.Body, texts.BackKey, texts.Cross, texts.Buttons);

    /// <param name="argv">Answer, camera, names, title, text, what the back key answers, what the cross answers, buttons.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var given = argv!;
        Records.Clear();
        Records.AddRange((List<ClanDialogRecord>)given[2]!);
        TitleLabel?.Text = (string)given[3]!;
        BodyLabel?.Text = ((string)given[4]!).Replace("\\n", "\n");
        (BackKeyId, CloseId) = ((DialogButtonId)given[5]!, (DialogButtonId)given[6]!);
        SetButton((string[]?)given[7] ?? []);
        Open();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _baseMCircularView?.Tick();
        _baseLCircularView?.Tick();
    }

    protected override StateStackResult StateInit_(StateStack s)
    {
        var (few, many) = (Records.Count is > 0 and <= Few, Records.Count > Few);
        GameHelper.SetActive(_baseM, few);
        GameHelper.SetActive(_baseL, many);
        var list = many ? _baseLCircularView : _baseMCircularView;
        list?.SetRecords(Records);
        list?.ApplyResetContent();
        return base.StateInit_(s);
    }
}

/// <summary>One name.</summary>
public sealed class UIClanDialogEntity : CircularEntityMenu
{
    [Scene] private Label? _nameLabel;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (_nameLabel != null) _nameLabel.Text = ((ClanDialogRecord)Record!).Name;
    }
}
