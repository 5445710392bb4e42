namespace Client.Scenes.DebugMenu;

/// <summary>What was asked of the menu. Of several clicks in one frame the highest counts.</summary>
public enum DebugMenuButtonId
{
    None, Transition, OpenLayer, Title, Login, AssetBundleCrawler, Backend, TutorialStep, ChangeEnv, DeletePrefs, ClearCache, Max,
}
