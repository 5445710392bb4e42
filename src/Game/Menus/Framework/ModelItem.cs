using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A thing that a player can have, and how many of it.</summary>
public sealed class ModelItem(int typeId, long objectId, int count)
{
    /// <summary>The type follows from the id.</summary>
    public ModelItem(long objectId, int count) : this((int)GameData.ItemObjectIdToItemType(objectId), objectId, count) { }

    public int TypeId { get; set; } = typeId;
    public long ObjectId { get; set; } = objectId;
    public int Count { get; set; } = count;
    public string Name => GameData.GetItemName((gv.ItemType)TypeId, ObjectId);
    /// <summary>"20 gems", as worded in content/texts/things.txt; for a single one just the name.</summary>
    public string NameAndCount => Count == 1 ? Name
        : GameData.GetLocalizedTextWithFormat($"ITEM_MANY_{ObjectId}", Count) is { Length: > 0 } many ? many
        : TypeId == (int)gv.ItemType.Material ? $"{Count:N0} {Name}"
        : $"{Name} {GameData.GetLocalizedTextWithFormat("MULTIPLE_ITEM", Count)}";
    public string Description => GameData.GetItemDescription(TypeId, ObjectId);
    public int SortOrder => unchecked((int)ObjectId);

    public void SetCount(int count) => Count = count;
}
