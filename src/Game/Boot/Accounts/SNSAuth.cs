using Server.Common;

namespace Client.Scripts;

/// <summary>One of the three other services. They only differ in their number.</summary>
public abstract class SNSAuth(gv.InheritSNSTypes service) : Component, ISNSLinker
{
    public string? AuthCode { get; private set; } = "";
    public string? UserId { get; private set; }
    public bool HasLogin => !string.IsNullOrEmpty(AuthCode);
    public bool LoginProcessing => AuthCode == null;
    public bool LoginEnded => AuthCode != null;

    public void Login()
    {
        AuthCode = null;
        SignInWindow.Service.SignIn(service, person => (AuthCode, UserId) = (person?.Ticket ?? "", person?.Name));
    }

    public void Logout() { }

    public void LoginBackend(Action<string> onSuccess, Action<string> onFailure) =>
        AccountDesk.AskTicket("Find", new() { ["Ticket"] = AuthCode }, onSuccess, onFailure);

    public void Link(bool forceLink, Action<string> onSuccess, Action<string> onFailure) => AccountDesk.AskTicket("Enter", [], ticket =>
        AccountDesk.Ask("Link", new() { ["Person"] = AuthCode, ["Ticket"] = ticket, ["Force"] = forceLink }, _ => onSuccess(""), onFailure), onFailure);

    public void Unlink(Action<string> onSuccess, Action<string> onFailure) => AccountDesk.AskTicket("Enter", [], ticket =>
        AccountDesk.Ask("Unlink", new() { ["Service"] = (long)service, ["Ticket"] = ticket }, _ => onSuccess(""), onFailure), onFailure);

    public void LinkCheck(Action<string[]> onSuccess, Action<string> onFailure) => LoginBackend(ticket => onSuccess([ticket]), onFailure);
}

public sealed class FacebookAuth() : SNSAuth(gv.InheritSNSTypes.Facebook);
public sealed class TwitterAuth() : SNSAuth(gv.InheritSNSTypes.Twitter);
public sealed class GoogleAuth() : SNSAuth(gv.InheritSNSTypes.Google);
