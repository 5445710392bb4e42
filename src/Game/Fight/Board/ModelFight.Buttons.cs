namespace Client.Scenes.Fight;

/// <summary>What the player pressed. A button's id lives to the end of the scene's tick.</summary>
public sealed partial class ModelFight
{
    public MenuButtonId SelectedMenuButtonId { get; set; }
    /// <summary>The turn player may press the buttons on the field in this frame.</summary>
    public bool IsFieldButtonActive { get; private set; }
    /// <summary>What the player last asked for; the scene follows between two actions.</summary>
    public bool AutoModeRequested { get; private set; }

    public void ResetMenuButtonId() => SelectedMenuButtonId = MenuButtonId.None;
    public void SetFieldButtonActive(bool value) => IsFieldButtonActive = value;
    public void ResetFieldButtonActive() => IsFieldButtonActive = false;
    public void RequestAutoMode(bool value) => AutoModeRequested = value;
    public void UpdateActivatable() => NotBuilt.Answer();
    public void ResetActivatable() => NotBuilt.Answer();
}
