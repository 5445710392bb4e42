namespace Client.Scripts;

/// <summary>Shows notifications while the player is doing something else: one for each id.</summary>
public interface INotifier
{
    void Schedule(int id, int seconds, string title, string text);
    void Cancel(int id);
    /// <summary>The player is here, so notifications are no longer needed.</summary>
    void ClearBadge();
}
