namespace Nexa;

/// <summary>A deck on the deck board.</summary>
public class RecipeRow : KeptRow
{
    public long RecipeId { get => Get<long>(); init => Put(value); }
    public string UserName { get => Get<string>(); init => Put(value); }
    public string DeckName { get => Get<string>(); init => Put(value); }
    public long ClanId { get => Get<long>(); init => Put(value); }
    public long FsCardId { get => Get<long>(); init => Put(value); }
    public long[] CardId { get => Get<long[]>(); init => Put(value); }
    public long[] Trigger { get => Get<long[]>(); init => Put(value); }
    public int PlayingTag { get => Get<int>(); init => Put(value); }
    public int BuildTag { get => Get<int>(); init => Put(value); }
    public int ConceptTag { get => Get<int>(); init => Put(value); }
    public int TitleTag { get => Get<int>(); init => Put(value); }
    public string Comment { get => Get<string>(); init => Put(value); }
    public int GoodCount { get => Get<int>(); init => Put(value); }
    public bool IsGood { get => Get<bool>(); init => Put(value); }
    public DateTime CreationDate { get => Get<DateTime>(); init => Put(value); }
}
