namespace Sixfold.LocalServer;

/// <summary>The player's letters. Each brings something.</summary>
internal sealed class PostBox
{
    /// <summary>The highest id used so far.</summary>
    public long Last { get; set; }
    public List<Letter> Waiting { get; set; } = [];
    /// <summary>The received letters, the newest last.</summary>
    public List<Letter> Received { get; set; } = [];
}

internal sealed class Letter
{
    public long Id { get; set; }
    /// <summary>The character who writes.</summary>
    public long From { get; set; }
    /// <summary>The character's words: a text's name, or the words themselves.</summary>
    public string Line { get; set; } = "";
    public long Item { get; set; }
    public long Count { get; set; }
    /// <summary>When the letter came; once it has been opened, when that was.</summary>
    public DateTime Date { get; set; }
    public DateTime Until { get; set; }
}
