namespace Client.Scenes.Menus;

/// <summary>A row of the item dialog.</summary>
public sealed class UIItemDialogEntity : CircularEntityMenu
{
    [Scene] public Label? ItemNameLabel, CountLabel;
    [Scene] public UIItemThumbnail? Thumbnail;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        var item = (ItemDialogRecord)Record!;
        (ItemNameLabel!.Text, CountLabel!.Text) = (item.GetNameText(), $"x{item.Count:N0}");
        Thumbnail?.Setup(item.ModelItem, item.ItemKit, item.Tapped == null ? null : () => item.Tapped(item.ModelItem));
    }

    public override void Reset()
    {
        base.Reset();
        Thumbnail?.Reset();
    }
}
