using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>What the player pressed. A button's id lasts until the end of the scene's tick.</summary>
public sealed partial class ModelFight
{
    /// <summary>Buttons that make no sound until the scene acts on them, if at all.</summary>
    private static readonly HashSet<MenuButtonId> Silent =
    [
        MenuButtonId.Next, MenuButtonId.Camera, MenuButtonId.Drawer, MenuButtonId.DrawerFrame, MenuButtonId.ViewMode, MenuButtonId.TriggerInfo, MenuButtonId.Emotion,
        MenuButtonId.Library1, MenuButtonId.DropZone1, MenuButtonId.DamageZone1, MenuButtonId.BindZone1, MenuButtonId.SoulZone1,
        MenuButtonId.Library2, MenuButtonId.DropZone2, MenuButtonId.DamageZone2, MenuButtonId.BindZone2, MenuButtonId.SoulZone2,
    ];

    public MenuButtonId SelectedMenuButtonId { get; set; }
    /// <summary>The turn player may press the buttons on the field in this frame.</summary>
    public bool IsFieldButtonActive { get; private set; }
    /// <summary>The button that ends the phase already works, while the last card is still landing.</summary>
    public bool TakesNextAhead { get; set; }
    /// <summary>What the player last asked for; the scene follows between two actions.</summary>
    public bool AutoModeRequested { get; private set; }
    public bool AutoSpeedRequested { get; private set; }

    /// <summary>The first click of a frame wins.</summary>
    public void OnMenuButtonClicked(MenuButtonId value)
    {
        if (SelectedMenuButtonId != MenuButtonId.None) return;
        SelectedMenuButtonId = value;
        if (!Silent.Contains(value))
            SoundManager.PlayCommon(value is MenuButtonId.ExitMenu or MenuButtonId.Cancel or MenuButtonId.Exit ? "cancel" : "decide_small");
    }

    public void OnAbilityActivateButtonClicked()
    {
        if (SelectedMenuButtonId == MenuButtonId.None) SelectedMenuButtonId = MenuButtonId.AbilityActivate;
    }

    /// <summary>Takes effect at once in the other player's turn; in the player's own turn, when the current action has ended.</summary>
    public void OnAutoButtonClicked()
    {
        AutoModeRequested = !AutoModeRequested;
        if (Context.TurnPlayer.Index == 1) Context.SetAutoMode(AutoModeRequested);
    }

    public void OnAutoSpeedButtonClicked()
    {
        AutoSpeedRequested = !AutoSpeedRequested;
        Context.SetAutoSpeed(Context.IsAutoMultiplierDefault ? FightDefines.AutoMultiplierHigh : FightDefines.AutoMultiplierDefault);
        GameOptions.FastAuto = AutoSpeedRequested;
    }

    /// <summary>As fast as in the last fight.</summary>
    public void RecallAutoSpeed()
    {
        if (GameOptions.FastAuto) Context.SetAutoSpeed(FightDefines.AutoMultiplierHigh);
        AutoSpeedRequested = Context.IsAutoMultiplierHigh;
    }

    /// <summary>Presses a button for the player.</summary>
    public void SetMenuButtonId(MenuButtonId value) => SelectedMenuButtonId = value;
    public void ResetMenuButtonId() => SelectedMenuButtonId = MenuButtonId.None;
    public void SetFieldButtonActive(bool value) => IsFieldButtonActive = value;
    public void ResetFieldButtonActive() => IsFieldButtonActive = TakesNextAhead = false;
    public void RequestAutoMode(bool value) => AutoModeRequested = value;
    public void UpdateActivatable() => MainLayerContext?.ActivableMenuButton?.UpdateActivatable();
    public void ResetActivatable() => MainLayerContext?.ActivableMenuButton?.ResetActivatable();
}
