namespace Client.Scripts;

/// <summary>Not a service, but a code that another device shows. It leads to that device's player, and can't be linked.</summary>
public sealed class UserIdAuth : Component, ISNSLinker
{
    public string? AuthCode { get; private set; } = "";
    public string? UserId { get; private set; }
    public bool HasLogin => !string.IsNullOrEmpty(AuthCode);
    public bool LoginProcessing => AuthCode == null;
    public bool LoginEnded => AuthCode != null;

    public void SetUserId(string value) => UserId = value;
    public void Login() => AuthCode = UserId ??= "";
    public void Logout() { }
    public void LoginBackend(Action<string> onSuccess, Action<string> onFailure) =>
        AccountDesk.AskTicket("Find", new() { ["Ticket"] = UserId }, onSuccess, onFailure);
    public void Link(bool forceLink, Action<string> onSuccess, Action<string> onFailure) { }
    public void Unlink(Action<string> onSuccess, Action<string> onFailure) { }
    public void LinkCheck(Action<string[]> onSuccess, Action<string> onFailure) => onSuccess([UserId ?? ""]);
}
