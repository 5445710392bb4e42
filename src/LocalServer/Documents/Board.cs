namespace Sixfold.LocalServer;

/// <summary>The deck board of everybody on this server. Invented players' posts aren't stored: they are computed from the date.</summary>
internal sealed class Board
{
    /// <summary>The highest id used so far.</summary>
    public long Last { get; set; }
    public List<Post> Posts { get; set; } = [];
    /// <summary>The players who liked each post, including those of invented players, by the post's id.</summary>
    public SortedDictionary<long, SortedSet<long>> Votes { get; set; } = [];
}

/// <summary>A deck that a player shows to others, as it was then.</summary>
internal sealed class Post
{
    public long Id { get; set; }
    /// <summary>The player's account; 0 for an invented one.</summary>
    public long Author { get; set; }
    public Deck Deck { get; set; } = new();
    public string Comment { get; set; } = "";
    public DateTime Date { get; set; }
}

/// <summary>How often the player has posted today, and asked for a deck's code. Deleting a post doesn't give it back.</summary>
internal sealed class TodaysPosts
{
    public int Count { get; set; }
    public int Codes { get; set; }
}
