namespace Sixfold.LocalServer;

/// <summary>The player's standing with every clan, by its id.</summary>
internal sealed class Clans
{
    public Dictionary<long, Clan> All { get; set; } = [];

    public sealed class Clan
    {
        public int Level { get; set; } = 1;
        public int Points { get; set; }
        public int RankedWins { get; set; }
    }
}
