namespace Client.Scenes.DebugMenu;

/// <summary>Shows and toggles one of the developers' switches. The layout names its key.</summary>
public sealed class OptionSwitch : Component
{
    [Scene] public string Key = "";
    [Scene] public Toggle? Toggle;

    public void Show() => Toggle!.Value = DebugOptions.IsOn(Key);

    [SceneCall] private void OnToggleValueChanged(bool value) => DebugOptions.Switch(Key, value);
}
