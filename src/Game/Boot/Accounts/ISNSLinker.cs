namespace Client.Scripts;

/// <summary>
/// Another service at which the player has an account. After a sign-in there, that account can be linked to a player, or lead to the player it is linked to.
/// The sign-in gives a ticket that opens the account for ten minutes: it is never written down.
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
    /// <summary>Signs out at the service. The ticket stays valid.</summary>
    void Logout();
    /// <summary>Gets a ticket for the player to whom the account is linked.</summary>
    void LoginBackend(Action<string> onSuccess, Action<string> onFailure);
    /// <param name="forceLink">Links the account even if it is linked to another player, who loses it.</param>
    /// <param name="onSuccess">Called with an empty text.</param>
    /// <param name="onFailure">Called with the reason.</param>
    void Link(bool forceLink, Action<string> onSuccess, Action<string> onFailure);
    void Unlink(Action<string> onSuccess, Action<string> onFailure);
    /// <summary>Gets tickets for the players to whom the account is linked.</summary>
    void LinkCheck(Action<string[]> onSuccess, Action<string> onFailure);
}
