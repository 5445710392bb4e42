namespace Client.Scenes.Menus;

/// <summary>Something that a deck can wear.</summary>
public sealed class SupplyRecord : CircularRecordMenu
{
    /// <param name="isSet">The deck wears it now.</param>
    /// <param name="isNew">Seen for the first time.</param>
    public SupplyRecord(SupplyCategory category, long id, ItemKit? itemKit, bool isSet, bool isNew)
    {
        (Category, Id, ItemKit, IsSet, IsNew) = (category, id, itemKit, isSet, isNew);
        PrefabKey = $"{category}Entity";
    }

    public SupplyCategory Category { get; }
    public long Id { get; }
    public ItemKit? ItemKit { get; }
    public bool IsSet { get; }
    public bool IsNew { get; }
    public bool IsSelected { get; private set; }

    public void SetActive(bool selected)
    {
        IsSelected = selected;
        (Entity as SupplyEntity)?.SetActive(selected);
    }
}

/// <summary>A supply in its drawer: a tap chooses it, the magnifying glass shows it large.</summary>
public sealed class SupplyEntity : CircularEntityMenu
{
    [Scene] private UIItemThumbnail? _itemThumbnail;
    [Scene] private SceneObject? _selectImage, _setImage, _newObject;

    /// <summary>The magnifying glass was tapped.</summary>
    public bool WantsDetail { get; set; }

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not SupplyRecord record) return;
        WantsDetail = false;
        _itemThumbnail!.Setup(record.Id, record.ItemKit);
        GameHelper.SetActive(_setImage, record.IsSet);
        GameHelper.SetActive(_newObject, record.IsNew);
        SetActive(record.IsSelected);
    }

    public override void Reset()
    {
        base.Reset();
        _itemThumbnail?.Reset();
    }

    public void SetActive(bool selected) => GameHelper.SetActive(_selectImage, selected);

    [SceneCall]
    private void OnDetail()
    {
        WantsDetail = true;
        OnSelected();
    }
}
