using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>A chapter of the manual: its name, and below it topics and titles in one column.</summary>
public sealed class UIHelpItem : Component
{
    [Scene] public SceneObject? CategoryPrefab, SubCategoryPrefab, DescPrefab;

    public UIHelpSubCategoryItem[] SubCategories { get; private set; } = [];

    public void CreateHelpItem_(HelpCategoryRecord category, Atlas? icons)
    {
        Copy<UIHelpCategoryItem>(CategoryPrefab).SettingHelpCategory_(GameData.GetLocalizedText(category.NameId));
        SubCategories =
        [
            .. from topic in GameData.HelpSubCategoryTable!.Records
               where topic.CategoryId == category.CategoryId
               orderby topic.Order
               select CreateTopic(topic, icons),
        ];
    }

    private UIHelpSubCategoryItem CreateTopic(HelpSubCategoryRecord topic, Atlas? icons)
    {
        var row = Copy<UIHelpSubCategoryItem>(SubCategoryPrefab);
        var texts = GameData.HelpTextTable!.Records.Where(text => text.SubCategoryId == topic.SubCategoryId)
            .OrderBy(text => text.Order).Select(CreateText).ToArray();
        row.SettingHelpSubCategory_(
            GameData.GetLocalizedText(topic.NameId), icons?.Get(GameData.HelpIconIdToHelpIconAssetName(topic.IconId)), texts, topic.SubCategoryId);
        return row;
    }

    private UIHelpDescItem CreateText(HelpTextRecord text)
    {
        var row = Copy<UIHelpDescItem>(DescPrefab);
        row.SettingHelpDesc_(text);
        return row;
    }

    private T Copy<T>(SceneObject? template) where T : Component
    {
        var copy = World.Copy(template!);
        copy.Transform.SetParent(Transform, false);
        copy.Active = true;
        return copy.Get<T>()!;
    }
}
