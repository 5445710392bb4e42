/*
 * Each row links a category and the item it requires to a transition, given by a type, two scenes
 * and two parameters.
 */
namespace Client.DataModel.Tables;

/// <summary>Where players earn what a category of the exchange takes.</summary>
public sealed class CategoryIconRecord : MasterRecord<int>
{
    public long CategoryId;
    public int RequiredItemType;
    /// <summary>
    /// Only the type column is named, as the row has no count.
    /// </summary>
    [Reward("RequiredItemType")] public long RequiredItemId;
    public long TransitionType;
    public string TransitionScenes01 = "";
    public string TransitionScenes02 = "";
    public string Params01 = "";
    public string Params02 = "";
}

public sealed class CategoryIconTable : MasterTable<int, CategoryIconRecord>;
