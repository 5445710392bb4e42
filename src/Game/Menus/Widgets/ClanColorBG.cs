namespace Client.Scenes.Menus;

/// <summary>A background in a clan's colours.</summary>
public sealed class ClanColorBG : Component
{
    public void ChangeColor(long clanId) => NotBuilt.Answer();
}
