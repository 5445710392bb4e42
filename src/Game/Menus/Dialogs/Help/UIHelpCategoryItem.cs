namespace Client.Scenes.Menus;

/// <summary>The name above a chapter of the manual.</summary>
public sealed class UIHelpCategoryItem : Component
{
    [Scene] public Label? CategoryLabel;

    public void SettingHelpCategory_(string name) => CategoryLabel?.Text = name;
}
