namespace Client.Scenes.Menus;

/// <summary>Places within a scene. Links in the tables name them.</summary>
public partial class ModelMenuBase
{
    /// <summary>The tabs of the home scene, and the room: the places that an event can lead back to.</summary>
    public enum HomeTopScene { None, Home, Fight, Card, Shop, MyRoom }

    /// <summary>What opens over any screen.</summary>
    public enum MenuAdditiveScene
    {
        None, Training, Challenge, Profile, Friend, ItemList, MaterialList, Information, Help, Option, DataLink, RecoverStamina, GemShop,
        MenuListStoryAlbum,
    }

    public enum MenuLayer { None, Profile, Training, Challenge, HomeFriend, HomeExchange }
}
