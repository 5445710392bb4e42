using Server.Common;

namespace Client.Scripts;

/// <summary>Proves the player's identity, and knows which accounts are linked to the player.</summary>
public sealed class BackendAuth : Component
{
    private JsonMap? _links;

    /// <summary>A ticket for this player; empty: there is none.</summary>
    public new string Id { get; private set; } = "";
    public bool HasLogin => Id != "";
    /// <summary>Why the last login has failed.</summary>
    public string? Error { get; private set; }
    public bool AccountInfoAvailable { get; private set; }
    public bool IsValidAccountInfo => _links != null;

    public void Login(Action<string>? onSuccess, Action<string>? onFailure) => AccountDesk.AskTicket("Enter", [], ticket =>
    {
        Id = ticket;
        onSuccess?.Invoke(ticket);
    }, error =>
    {
        Error = error;
        onFailure?.Invoke(error);
    });

    /// <summary>Asks for a short code, to be typed on another device.</summary>
    public static void GetCode(Action<string> onSuccess, Action<string> onFailure) => AccountDesk.AskTicket("Code", [], onSuccess, onFailure);

    public void RequestLinkStatus(Action? onSuccess, Action? onFailure)
    {
        (_links, AccountInfoAvailable) = (null, false);
        AccountDesk.Ask("Links", new() { ["Ticket"] = Id }, answer =>
        {
            (_links, AccountInfoAvailable) = (answer.GetValueOrDefault("Links") as JsonMap ?? [], true);
            onSuccess?.Invoke();
        }, _ =>
        {
            // A ticket lasts ten minutes; the next attempt asks for another.
            (Id, AccountInfoAvailable) = ("", true);
            onFailure?.Invoke();
        });
    }

    /// <summary>The name of the linked account; empty: none is linked.</summary>
    public string GetGenericUserId(gv.InheritSNSTypes service) => _links?.GetValueOrDefault($"{(int)service}") as string ?? "";
}
