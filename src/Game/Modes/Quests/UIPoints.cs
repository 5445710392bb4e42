namespace Client.Scenes.Menus;

/// <summary>The player's rank in ranked fights.</summary>
public sealed partial class UIRankPoint : Component
{
    public void Initialize() => NotBuilt.Answer();
}

/// <summary>The player's points of the season.</summary>
public sealed partial class UISpearheadPoint : Component
{
    public void Initialize() => NotBuilt.Answer();
}
