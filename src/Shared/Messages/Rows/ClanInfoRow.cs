namespace Nexa;

/// <summary>The player's standing with a clan.</summary>
public class ClanInfoRow : KeptRow
{
    public long ClanId { get => Get<long>(); init => Put(value); }
    public int ClanLv { get => Get<int>(); init => Put(value); }
    public int ClanExp { get => Get<int>(); init => Put(value); }
    public int RankFightWins { get => Get<int>(); init => Put(value); }
}
