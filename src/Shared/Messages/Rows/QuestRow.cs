namespace Nexa;

public class QuestRow : KeptRow
{
    public long QuestId { get => Get<long>(); init => Put(value); }
    /// <summary>1 fighter's quest, 2 daily, 3 achievement, 4 for a time.</summary>
    public int QuestType { get => Get<int>(); init => Put(value); }
    public int Count { get => Get<int>(); init => Put(value); }
    public bool IsClear { get => Get<bool>(); init => Put(value); }
    public bool IsReceived { get => Get<bool>(); init => Put(value); }
}
