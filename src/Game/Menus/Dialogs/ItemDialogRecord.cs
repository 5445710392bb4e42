using Nexa;

namespace Client.Scenes.Menus;

/// <summary>A row of the item dialog.</summary>
public sealed class ItemDialogRecord(ModelItem modelItem, bool isNewGetCard = false) : CircularRecordMenu
{
    public ItemDialogRecord(int type, long objectId, int objectCount, bool isNewGetCard = false) : this(new(type, objectId, objectCount), isNewGetCard) { }

    public ItemDialogRecord(ReceivedPresentRow row) : this(row.Type, row.ObjectId, row.Count) { }
    public ItemDialogRecord(RewardRow row) : this(row.Type, row.ItemId, (int)row.Count) { }

    /// <summary>Each item once, with its total count.</summary>
    public static List<ItemDialogRecord> Summed(IEnumerable<ItemDialogRecord> things) =>
        [.. things.GroupBy(thing => (thing.Type, thing.ObjectId))
            .Select(same => new ItemDialogRecord(same.Key.Type, same.Key.ObjectId, same.Sum(thing => thing.Count)))];

    public ModelItem ModelItem { get; } = modelItem;
    /// <summary>The player didn't have that card before.</summary>
    public bool IsNewGetCard { get; } = isNewGetCard;
    /// <summary>The source of its picture.</summary>
    public ItemKit? ItemKit { get; init; }
    /// <summary>Called with the item when its picture in a list is tapped.</summary>
    public Action<ModelItem>? Tapped { get; init; }
    public int Type => ModelItem.TypeId;
    public long ObjectId => ModelItem.ObjectId;
    public int Count => ModelItem.Count;

    public void AddCount(int value) => ModelItem.Count += value;
    public string GetNameText() => ModelItem.Name;
}
