namespace Server.Common;

/// <summary>Where the game's server is, and which version of the client talks to it.</summary>
public static class GameConfig
{
    // The host's web handler redirects this name to the server that runs beside the game.
    private const string Here = "http://localhost";

    public const string Initial_Domain_Product = Here;
    public const string Initial_Domain_Exam = Here;
    public const string Initial_Domain_Develop = Here;
    public const string Initial_Domain_Test = Here;
    public const string Initial_Domain_Plinth = Here;
    public const string Initial_Domain_Staging1 = Here;
    public const string Initial_Domain_Staging2 = Here;
    public const string Initial_Domain_Future = Here;
    /// <summary>Time limit of a call in seconds.</summary>
    public const int Default_Timeout = 15;

    private static string? _url;

    static GameConfig() => World.Resetting += () => _url = null;

    public static Version Version => Version.Parse(Device.Version);

    /// <summary>The environment's server at first, later the one that it names.</summary>
    public static string Game_Server_Url => _url ??= Initial_Domain + "/api";

    public static string Initial_Domain => (EnvironmentId)Director.EnvironmentIndex switch
    {
        EnvironmentId.Production => Initial_Domain_Product,
        EnvironmentId.Examination => Initial_Domain_Exam,
        EnvironmentId.Test => Initial_Domain_Test,
        EnvironmentId.Plinth => Initial_Domain_Plinth,
        EnvironmentId.Staging1 => Initial_Domain_Staging1,
        EnvironmentId.Staging2 => Initial_Domain_Staging2,
        EnvironmentId.Future1 => Initial_Domain_Future,
        _ => Initial_Domain_Develop,
    };

    /// <summary>Passwords are sent to that address: it has to be encrypted, or on this machine.</summary>
    public static bool MoveTo(string? url)
    {
        var good = Uri.TryCreate(url, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback);
        if (good) _url = url;
        else Log.Warn($"The server names no address that may be used: '{url}'. It stays at {Game_Server_Url}");
        return good;
    }
}
