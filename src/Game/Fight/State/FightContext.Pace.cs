namespace Client.Scenes.Fight;

/// <summary>How fast things are shown. What happens never depends on it.</summary>
public sealed partial class FightContext
{
    /// <summary>The computer plays the owner's side.</summary>
    public bool AutoModeEnabled { get; private set; }
    public float AutoMultiplier { get; private set; } = FightDefines.AutoMultiplierDefault;

    public bool IsAutoMultiplierDefault => AutoMultiplier == FightDefines.AutoMultiplierDefault;
    public bool IsAutoMultiplierHigh => AutoMultiplier == FightDefines.AutoMultiplierHigh;
    /// <summary>The player doesn't want to watch the computer's turn for long.</summary>
    public bool IsHurried;
    public float TimeScale =>
        HasTimedOut ? FightDefines.AutoMultiplierHigh : AutoModeEnabled ? AutoMultiplier : IsHurried ? FightDefines.AutoMultiplierDefault : 1;
    /// <summary>Nobody else is waiting for the animations, and no script relies on their pace.</summary>
    public bool CanHurry => IsSinglePlayer && !IsTutorialFight;
    public bool WillSkipActing => HasTimedOut || AutoModeEnabled && IsAutoMultiplierHigh;
    public bool WillExecActing => !WillSkipActing;
    public bool ShouldAI => true;

    /// <summary>The fight offers the auto-play button.</summary>
    public bool AutoModeRequired => DebugOptions.GetFightAutoMode || IsSinglePlayer && FightType is not (FightType.Rank or FightType.Friend or FightType.Shop
        or FightType.ShopSenior or FightType.Tutorial or FightType.Training or FightType.Challenge);

    /// <summary>How far a row of the fight log is indented.</summary>
    public int LogIndent => (AbilityProgress != AbilityProgressId.None ? 1 : 0) + (InDriveStep || InDamageCheck ? 1 : 0);

    public void SetAutoMode(bool value) => AutoModeEnabled = value;
    public void ToggleAutoMode() => AutoModeEnabled = !AutoModeEnabled;
    public void SetAutoSpeed(float value) => AutoMultiplier = value;
}
