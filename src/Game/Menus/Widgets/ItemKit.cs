using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>Pictures and templates that all item views of a scene share.</summary>
public sealed class ItemKit(IllustKit? illustKit, SpritePool? spritePool, TextureMap? textureMap, ObjectPool? objectPool)
{
    public ItemKit(ModelMenuBase model) : this(model.GetIllustKit(), model.SpritePool, model.TextureMap, model.ObjectPool) { }

    public IllustKit? IllustKit { get; set; } = illustKit;
    public SpritePool? SpritePool { get; set; } = spritePool;
    public TextureMap? TextureMap { get; set; } = textureMap;
    public ObjectPool? ObjectPool { get; set; } = objectPool;
}
