namespace Client.Scenes.DebugMenu;

/// <summary>Requests to the menu. Of several clicks in one frame the highest one counts.</summary>
public enum DebugMenuButtonId
{
    None, Transition, OpenLayer, Title, Login, AssetBundleCrawler, Backend, TutorialStep, ChangeEnv, DeletePrefs, ClearCache, Max,
}
