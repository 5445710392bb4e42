using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scripts;

/// <param name="Name">The account's name at the service.</param>
/// <param name="Ticket">The ticket that proves the sign-in.</param>
public sealed record SignedIn(string Name, string Ticket);

/// <summary>Signs in at other services.</summary>
public interface ISignIn
{
    /// <param name="service">The service to sign in at.</param>
    /// <param name="signedIn">Called with null if nobody has signed in.</param>
    void SignIn(gv.InheritSNSTypes service, Action<SignedIn?> signedIn);
}

/// <summary>A service's own window: name and passphrase. The game doesn't keep the passphrase. The window covers everything until it is answered.</summary>
public sealed class SignInWindow : Component
{
    [Scene] private Label? _titleLabel, _messageLabel;
    [Scene] private TextField? _name, _passphrase;
    [Scene] private Button? _enter;
    /// <summary>A sign for each service, beginning with number 1.</summary>
    [Scene] private Sprite[] _signs = [];
    [Scene] private Image? _sign;
    private gv.InheritSNSTypes _service;
    private Action<SignedIn?>? _signedIn;

    /// <summary>The host's own sign-in, or this window.</summary>
    public static ISignIn Service => (ISignIn?)Loop.Host.Service(typeof(ISignIn)) ?? new Local();

    [SceneCall]
    private void OnClickedButton(string name)
    {
        if (_signedIn == null) return;
        SoundManager.PlayCommon(name == "Enter" ? "decide_small" : "cancel");
        if (name == "Enter") Ask();
        else Close(null);
    }

    [SceneCall] private void OnChanged(string word) => ShowEnter();

    private void ShowEnter() => _enter?.Interactable = _name?.Text.Trim() is not (null or "") && _passphrase?.Text is not (null or "");

    private void Open(gv.InheritSNSTypes service, Action<SignedIn?> signedIn)
    {
        (_service, _signedIn) = (service, signedIn);
        _titleLabel?.Text = GameData.GetLocalizedText($"SIGN_IN_{(int)service}");
        _messageLabel?.Text = GameData.GetLocalizedText("SIGN_IN_BODY");
        _sign?.Sprite = _signs.SafeGetElementAt((int)service - 1);
        ShowEnter();
    }

    private void Ask()
    {
        _enter?.Interactable = false;
        AccountDesk.Ask("SignIn", new() { ["Service"] = (long)_service, ["Name"] = _name!.Text, ["Passphrase"] = _passphrase!.Text },
            answer => Close(new(answer.GetValueOrDefault("Name") as string ?? "", answer.GetValueOrDefault("Ticket") as string ?? "")),
            error =>
            {
                if (_signedIn == null) return;
                _messageLabel?.Text = GameData.GetLocalizedText($"SIGN_IN_ERROR_{error.ToUpperInvariant()}");
                _passphrase.Text = "";
                ShowEnter();
            });
    }

    private void Close(SignedIn? person)
    {
        var signedIn = _signedIn;
        _signedIn = null;
        World.Destroy(Object);
        signedIn?.Invoke(person);
    }

    /// <summary>Reports that nobody has signed in, because the caller is waiting for the window to close.</summary>
    protected override void OnDestroyed()
    {
        _signedIn?.Invoke(null);
        _signedIn = null;
    }

    private sealed class Local : ISignIn
    {
        public void SignIn(gv.InheritSNSTypes service, Action<SignedIn?> signedIn)
        {
            var layout = Layouts.Shipped(nameof(SignInWindow));
            var window = layout == null ? null : World.Copy(layout).Get<SignInWindow>();
            if (window == null) signedIn(null);
            else window.Open(service, signedIn);
        }
    }
}
