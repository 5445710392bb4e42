namespace Client.Scenes.Menus;

/// <summary>Sprites by name, taken from the atlases on first use. They are destroyed with the pool.</summary>
public sealed class SpritePool
{
    private readonly SpriteMap _map = new();

    public Sprite? this[string name] => _map[name];

    public bool ContainsKey(string name) => _map.ContainsKey(name);

    /// <summary>Adds a sprite; of several with one name the first stays.</summary>
    public void AddSprite(Sprite? sprite)
    {
        if (sprite != null && !ContainsKey(sprite.Name)) _map.Add(sprite.Name, sprite);
    }

    public void AddSprites(IEnumerable<Sprite> sprites)
    {
        foreach (var sprite in sprites) AddSprite(sprite);
    }

    /// <summary>Null if no registered atlas has it: the next call looks again.</summary>
    public Sprite? GetSprite(string spriteName)
    {
        if (!ContainsKey(spriteName)) AddSprite(GameData.GetSpriteFromAtlas(spriteName));
        return this[spriteName];
    }

    public Sprite? GetSpriteFromAtlas(string spriteName, Atlas? atlas)
    {
        if (!ContainsKey(spriteName)) AddSprite(SpriteHelper.GetSpritesFromAtlasWithNames(atlas, [spriteName]).FirstOrDefault());
        return this[spriteName];
    }

    /// <summary>Returns as many sprites as names, with gaps for those that no atlas has.</summary>
    public Sprite?[] GetSprites(string[] spriteNames)
    {
        AddSprites(GameData.GetSpritesFromAtlas(spriteNames.Where(name => !ContainsKey(name)).Distinct()));
        return [.. spriteNames.Select(name => this[name])];
    }

    public Sprite? GetItemIconSprite(long objectId) => GetSprite(GameData.ItemIdToSpriteName(objectId));
    public Sprite?[] GetItemIconSprites(long[] objectIds) => [.. objectIds.Select(GetItemIconSprite)];
    public Sprite? GetNationBaseSprite(long nationId) => GetSprite(GameData.NationIdToNationBaseAssetName(nationId));
    public Sprite? GetNationIconSprite(long nationId) => GetSprite(GameData.NationIdToNationIconAssetName(nationId));
    public Sprite?[] GetNationIconSprites() => [.. (GameData.NationTable?.Records ?? []).Select(nation => GetNationIconSprite(nation.Id))];
    public void Clear() => SpriteHelper.ReleaseSpriteMap(_map);
}
