namespace Client.Scenes.Menus;

/// <summary>Reads the links of banners and tables.</summary>
public static class TransitionHelper
{
    /// <summary>What a banner does.</summary>
    public enum TransitionType { None, Transition, URL }

    /// <summary>Null for a link that leads nowhere.</summary>
    public static MenuTransitionData? CreateMenuTransitionData(string scene1, string scene2, string param1, string param2) => NotBuilt.Answer<MenuTransitionData>();
}
