namespace Client.Scenes.Menus;

/// <summary>What a deck can wear, large: a sleeve or a fighter.</summary>
public sealed class LayerMenuSupplyDetail : LayerMenuDialogBase
{
    [Scene] private UIItemEyeCatch? _itemEyeCatch;
    [Scene] private Label? _descriptionLabel;

    /// <param name="argv">Answer, camera, where its picture comes from, and the thing.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CloseId = DialogButtonId.Button1;
        var item = (ModelItem)argv![3]!;
        TitleLabel?.Text = item.Name;
        _descriptionLabel?.Text = item.Description;
        _itemEyeCatch?.Setup(item, argv[2] as ItemKit);
        Open();
    }

    public override void Reset()
    {
        base.Reset();
        _itemEyeCatch?.Reset();
    }
}
