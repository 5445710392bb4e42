namespace Client.Scenes.Menus;

/// <summary>Guides a new player through the menus.</summary>
public sealed partial class TutorialManager
{
    /// <summary>The episode with the last tutorial fight.</summary>
    public const int TutorialFightCount = 3;
}
