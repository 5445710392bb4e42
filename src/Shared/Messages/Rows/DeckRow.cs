namespace Nexa;

public class DeckRow : KeptRow
{
    public long DeckId { get => Get<long>(); init => Put(value); }
    public string DeckName { get => Get<string>(); init => Put(value); }
    public long FightBGId { get => Get<long>(); init => Put(value); }
    public long SleeveId { get => Get<long>(); init => Put(value); }
    public long ClanId { get => Get<long>(); init => Put(value); }
    /// <summary>The first lead unit.</summary>
    public long FsCardId { get => Get<long>(); init => Put(value); }
    /// <summary>One entry per copy, copies side by side.</summary>
    public long[] CardId { get => Get<long[]>(); init => Put(value); }
    /// <summary>Parallel to the cards.</summary>
    public long[] Trigger { get => Get<long[]>(); init => Put(value); }
    public long FightSkinId { get => Get<long>(); init => Put(value); }
}
