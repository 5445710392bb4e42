namespace Client.Scenes.Menus;

/// <summary>Sprites by name, out of the atlases when first asked for. They are destroyed with it.</summary>
public sealed class SpritePool
{
    private readonly SpriteMap _map = new();

    public Sprite? this[string name] => _map[name];

    public bool ContainsKey(string name) => _map.ContainsKey(name);
    public void AddSprite(Sprite? sprite) => NotBuilt.Answer();
    public void AddSprites(IEnumerable<Sprite> sprites) => NotBuilt.Answer();
    public Sprite? GetSprite(string spriteName) => NotBuilt.Answer<Sprite>();
    public Sprite? GetSpriteFromAtlas(string spriteName, Atlas? atlas) => NotBuilt.Answer<Sprite>();
    public Sprite?[] GetSprites(string[] spriteNames) => NotBuilt.Answer(new Sprite?[spriteNames.Length]);
    public Sprite? GetItemIconSprite(long objectId) => NotBuilt.Answer<Sprite>();
    public Sprite?[] GetItemIconSprites(long[] objectIds) => NotBuilt.Answer(new Sprite?[objectIds.Length]);
    public Sprite? GetNationBaseSprite(long nationId) => NotBuilt.Answer<Sprite>();
    public Sprite? GetNationIconSprite(long nationId) => NotBuilt.Answer<Sprite>();
    public Sprite?[] GetNationIconSprites() => NotBuilt.Answer<Sprite?[]>([]);
    public void Clear() => SpriteHelper.ReleaseSpriteMap(_map);
}
