namespace Client.Scripts;

/// <summary>
/// Another service at which the player has an account. First somebody signs in there; then that person can be linked to a player, or lead to him.
/// What opens an account is a ticket that lasts ten minutes: it is never written down.
/// </summary>
public interface ISNSLinker
{
    /// <summary>The ticket that proves who has signed in. Null while the window is open, empty when nobody has.</summary>
    string? AuthCode { get; }
    bool HasLogin { get; }
    bool LoginProcessing { get; }
    bool LoginEnded { get; }
    /// <summary>The player's name at the service.</summary>
    string? UserId { get; }

    void Login();
    /// <summary>Signs out at the service. What the player has proved stays.</summary>
    void Logout();
    /// <summary>Gives a ticket for the player to whom he is linked.</summary>
    void LoginBackend(Action<string> onSuccess, Action<string> onFailure);
    /// <param name="forceLink">Takes the person away from another player.</param>
    /// <param name="onSuccess">Gets nothing.</param>
    /// <param name="onFailure">Why not.</param>
    void Link(bool forceLink, Action<string> onSuccess, Action<string> onFailure);
    void Unlink(Action<string> onSuccess, Action<string> onFailure);
    /// <summary>The players to whom he is linked, by tickets.</summary>
    void LinkCheck(Action<string[]> onSuccess, Action<string> onFailure);
}
