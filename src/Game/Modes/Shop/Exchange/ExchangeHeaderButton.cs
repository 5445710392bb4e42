namespace Client.Scenes.Menus;

/// <summary>One of the currencies that the stall takes.</summary>
public sealed class ExchangeHeaderRecord(long categoryId, int requiredItemType, long requiredItemId, ItemKit? kit) : CircularRecordMenu
{
    public long CategoryId { get; } = categoryId;
    public long RequiredItemId { get; } = requiredItemId;
    public ItemKit? ItemKit { get; } = kit;
    public bool IsSelected { get; set; }
    public long Held => GameData.GetItemPossessionCount(RequiredItemId, requiredItemType);
}

/// <summary>Chooses what to pay with, and shows how much of it the player has.</summary>
public sealed class ExchangeHeaderButton : CircularEntityMenu
{
    [Scene] private UIItemThumbnail? _icon;
    [Scene] private Label? _countLabel;
    [Scene] private SceneObject? _selectedButton;

    private long _shown = -1;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not ExchangeHeaderRecord record) return;
        _icon?.Setup(record.RequiredItemId, record.ItemKit);
        _shown = -1;
        Tick();
    }

    public override void Tick()
    {
        if (Record is not ExchangeHeaderRecord record) return;
        GameHelper.SetActive(_selectedButton, record.IsSelected);
        if (record.Held is var held && held == _shown) return;
        _shown = held;
        _countLabel?.Text = $"{held:N0}";
    }

    public override void Reset()
    {
        base.Reset();
        _icon?.Reset();
    }
}
