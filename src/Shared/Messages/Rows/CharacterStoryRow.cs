namespace Nexa;

public class CharacterStoryRow : Row
{
    public long CharacterStoryId { get => Get<long>(); init => Put(value); }
    public bool IsReceived { get => Get<bool>(); init => Put(value); }
}
