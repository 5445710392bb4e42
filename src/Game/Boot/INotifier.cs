namespace Client.Scripts;

/// <summary>Tells the player something while he does something else: one thing for each id.</summary>
public interface INotifier
{
    void Schedule(int id, int seconds, string title, string text);
    void Cancel(int id);
    /// <summary>The player is here: nothing has to be told any more.</summary>
    void ClearBadge();
}
