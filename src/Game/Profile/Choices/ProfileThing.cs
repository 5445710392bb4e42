namespace Client.Scenes.Menus;

/// <summary>Something to wear on the card: an emblem or a title.</summary>
/// <param name="id">Its number.</param>
/// <param name="sprite">The name of its picture.</param>
/// <param name="isOwned">Only these can be worn.</param>
/// <param name="isWorn">It is on the card now.</param>
public sealed class ProfileThing(long id, string sprite, bool isOwned, bool isWorn, SpritePool? sprites) : CircularRecordMenu
{
    public long Id { get; } = id;
    public string Sprite { get; } = sprite;
    public bool IsOwned { get; } = isOwned;
    public bool IsWorn { get; } = isWorn;
    public bool IsSelected { get; private set; }
    public SpritePool? Sprites { get; } = sprites;

    public void Select(bool selected)
    {
        IsSelected = selected;
        (Entity as ProfileThingEntity)?.ShowFrame();
    }
}

public sealed class ProfileThingEntity : CircularEntityMenu
{
    [Scene] private Image? _picture;
    [Scene] private Atlas? _atlas;
    [Scene] private Color _missing = Color.White;
    [Scene] private SceneObject? _lock, _worn, _frame;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not ProfileThing thing) return;
        _picture?.Sprite = thing.Sprites?.GetSpriteFromAtlas(thing.Sprite, _atlas);
        _picture?.Color = thing.IsOwned ? Color.White : _missing;
        GameHelper.SetActive(_lock, !thing.IsOwned);
        GameHelper.SetActive(_worn, thing.IsWorn);
        ShowFrame();
    }

    public void ShowFrame() => GameHelper.SetActive(_frame, Record is ProfileThing { IsSelected: true });
}
