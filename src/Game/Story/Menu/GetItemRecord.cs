using Server.Common;

namespace Client.Scenes.Menus.Story;

/// <summary>What a reward was given for.</summary>
public enum GetItemDialog { Story, Tutorial }

/// <summary>A reward that is still to be shown.</summary>
public sealed class GetItemRecord(GetItemDialog dialogType, gv.ItemType itemType, long objectId, long count)
{
    public GetItemDialog DialogType { get; set; } = dialogType;
    public gv.ItemType ItemType { get; set; } = itemType;
    public long ObjectId { get; set; } = objectId;
    public long Count { get; set; } = count;

    public List<ItemDialogRecord> CreateItemDialogRecord() => [new((int)ItemType, ObjectId, (int)Count, false)];

    public string GetDialogPresetId() => DialogType switch
    {
        GetItemDialog.Story => "STORY_GET_REWARD_STORY",
        GetItemDialog.Tutorial => "STORY_GET_REWARD_TUTORIAL",
        _ => "",
    };
}
