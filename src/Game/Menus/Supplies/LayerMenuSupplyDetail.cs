namespace Client.Scenes.Menus;

/// <summary>A large view of a deck's sleeve or fighter.</summary>
public sealed class LayerMenuSupplyDetail : LayerMenuDialogBase
{
    [Scene] private UIItemEyeCatch? _itemEyeCatch;
    [Scene] private Label? _descriptionLabel;

    public static Answer Open(StateStack s, IOpener from, ModelItem item, bool isBlack) =>
        WayIn.Dialog<LayerMenuSupplyDetail>(
            s, from, new(isBlack ? "Menus_SupplyDetail_black" : "Menus_SupplyDetail_white", "Menus_SupplyDetail"), from.Opener.ItemKit, item);

    /// <param name="argv">Answer, camera, the <see cref="ItemKit"/> with the pictures, and the item.</param>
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
