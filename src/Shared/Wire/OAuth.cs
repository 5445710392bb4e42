using System.Security.Cryptography;
using System.Text;

namespace Sixfold.Shared;

/// <summary>OAuth 1.0a: a request names the program that sends it, and for whom, and proves both by its signature. Nobody's passphrase is sent.</summary>
public static class OAuth
{
    private const string Method = "HMAC-SHA1", Scheme = "OAuth ", Signature = "oauth_signature";

    /// <summary>The "Authorization" header of a POST request without a body.</summary>
    /// <param name="url">Without its query.</param>
    /// <param name="parameters">The request's own, besides those that every request has.</param>
    /// <param name="key">The program's.</param>
    /// <param name="secret">Proves which program it is.</param>
    /// <param name="tokenSecret">Proves the token; empty: there is none yet.</param>
    /// <param name="time">Seconds since 1970.</param>
    /// <param name="nonce">Never the same twice.</param>
    public static string Header(
        string url, IEnumerable<KeyValuePair<string, string>> parameters, string key, string secret, string tokenSecret, long time, string nonce)
    {
        var all = new SortedDictionary<string, string>(StringComparer.Ordinal)
        {
            ["oauth_consumer_key"] = key,
            ["oauth_nonce"] = nonce,
            ["oauth_signature_method"] = Method,
            ["oauth_timestamp"] = $"{time}",
            ["oauth_version"] = "1.0",
        };
        foreach (var (name, value) in parameters) all[name] = value;
        all[Signature] = GetSignature("POST", url, [.. all], secret, tokenSecret);
        return Scheme + string.Join(", ", all.Select(p => $"{p.Key}=\"{Encode(p.Value)}\""));
    }

    /// <summary>What a header says; null when its signature is wrong.</summary>
    /// <param name="header">As it was received.</param>
    /// <param name="url">The address that received it.</param>
    /// <param name="secret">The program's.</param>
    /// <param name="tokenSecretOf">Returns the secret of a token.</param>
    public static Dictionary<string, string>? Read(string header, string url, string secret, Func<string, string> tokenSecretOf)
    {
        if (!header.StartsWith(Scheme, StringComparison.Ordinal)) return null;
        var said = new Dictionary<string, string>();
        foreach (var part in header[Scheme.Length..].Split(", "))
            if (part.Split('=', 2) is [var name, ['"', .., '"'] value]) said[name] = Uri.UnescapeDataString(value[1..^1]);
        if (!said.Remove(Signature, out var signature)) return null;
        var right = GetSignature("POST", url, [.. said], secret, tokenSecretOf(said.GetValueOrDefault("oauth_token", "")));
        return CryptographicOperations.FixedTimeEquals(Encoding.ASCII.GetBytes(signature), Encoding.ASCII.GetBytes(right)) ? said : null;
    }

    public static string GetSignature(
        string method, string url, IReadOnlyCollection<KeyValuePair<string, string>> parameters, string secret, string tokenSecret) =>
        Convert.ToBase64String(HMACSHA1.HashData(
            Encoding.ASCII.GetBytes($"{Encode(secret)}&{Encode(tokenSecret)}"), Encoding.ASCII.GetBytes(BaseString(method, url, parameters))));

    public static string BaseString(string method, string url, IReadOnlyCollection<KeyValuePair<string, string>> parameters)
    {
        var pairs = parameters.Select(p => (Name: Encode(p.Key), Value: Encode(p.Value))).OrderBy(p => p.Name, StringComparer.Ordinal)
            .ThenBy(p => p.Value, StringComparer.Ordinal);
        return $"{method}&{Encode(url)}&{Encode(string.Join('&', pairs.Select(p => $"{p.Name}={p.Value}")))}";
    }

    private static string Encode(string text) => Uri.EscapeDataString(text);
}
