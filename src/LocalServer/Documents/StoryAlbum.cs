namespace Sixfold.LocalServer;

/// <summary>Event stories that the player has read and can read again.</summary>
internal sealed class StoryAlbum
{
    public List<Page> Pages { get; set; } = [];

    /// <param name="kind">1 season, 2 clan, 3 elemental event.</param>
    /// <param name="eventId">The event.</param>
    /// <param name="story">One of its stories.</param>
    public void Add(int kind, long eventId, long story)
    {
        if (!Pages.Exists(page => (page.Kind, page.Event, page.Story) == (kind, eventId, story)))
            Pages.Add(new() { Kind = kind, Event = eventId, Story = story });
    }

    public sealed class Page
    {
        public int Kind { get; set; }
        public long Event { get; set; }
        public long Story { get; set; }
    }
}
