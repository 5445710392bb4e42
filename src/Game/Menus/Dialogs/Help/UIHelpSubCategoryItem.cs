namespace Client.Scenes.Menus;

/// <summary>A topic of the manual; its titles unfold below it.</summary>
public sealed class UIHelpSubCategoryItem : HelpFold
{
    [Scene] public Label? SubCategoryLabel;
    [Scene] public Image? SubCategoryIcon;

    public int SubCategoryId { get; private set; }
    public UIHelpDescItem[] DescItems { get; private set; } = [];
    protected override IEnumerable<SceneObject> Inside => DescItems.Select(item => item.Object);

    public void SettingHelpSubCategory_(string name, Sprite? icon, UIHelpDescItem[] descItems, int subCategoryId)
    {
        (SubCategoryLabel!.Text, SubCategoryIcon!.Sprite) = (name, icon);
        (DescItems, SubCategoryId) = (descItems, subCategoryId);
        foreach (var item in descItems) GameHelper.SetActive(item, false);
    }

    /// <summary>Opens the topic, down to one of its texts.</summary>
    public void Show(long textId)
    {
        if (!IsOpen) Turn();
        Array.Find(DescItems, item => item.TextId == textId && !item.IsOpen)?.Show();
    }
}
