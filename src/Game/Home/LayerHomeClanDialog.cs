namespace Client.Scenes.Menus;

/// <summary>A message with a list of Folds that have just opened: with the deck that comes with each, or only its name.</summary>
public sealed class LayerHomeClanDialog : LayerMenuDialogBase
{
    /// <summary>With more Folds than this the dialog uses the large frame.</summary>
    private const int Few = 7;

    [Scene] private CircularViewerMenu? _baseMCircularView, _baseLCircularView;
    [Scene] private Transform? _baseM, _baseL;

    public List<CircularRecordMenu> Records { get; } = [];

    /// <summary>The dialog's layout is in the file of the release animation.</summary>
    public static Answer Open(StateStack s, IOpener from, List<CircularRecordMenu> folds, DialogTexts texts) => WayIn.Dialog<LayerHomeClanDialog>(
        s, from, new("Menus_ClanDialog", "Menus_ClanReleaseEF"), folds, texts.Title, texts.Body, texts.BackKey, texts.Cross, texts.Buttons);

    /// <param name="argv">Answer, camera, Folds, title, text, the answers of the back key and of the cross, buttons.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var given = argv!;
        Records.Clear();
        Records.AddRange((List<CircularRecordMenu>)given[2]!);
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
        if (few)
        {
            FrameTransform!.Resize(FrameTransform.Size.X, FrameTransform.Size.Y + list!.Content.Size.Y);
            _baseM!.Resize(_baseM.Size.X, list.Content.Size.Y);
        }

        return base.StateInit_(s);
    }
}

/// <summary>A Fold's name.</summary>
public sealed class UIClanDialogEntity : CircularEntityMenu
{
    [Scene] private Label? _nameLabel;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (_nameLabel != null) _nameLabel.Text = ((ClanDialogRecord)Record!).Name;
    }
}
