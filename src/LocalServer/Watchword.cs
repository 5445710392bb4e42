using System.Security.Cryptography;
using System.Text;

namespace Sixfold.LocalServer;

/// <summary>
/// A random word that stands in <c>server.address</c>, where this machine's player alone can read it. Game and server prove to each other that they know it,
/// and never say it: behind an old port somebody else's program may listen.
/// </summary>
/// <param name="word">Any text.</param>
public sealed class Watchword(string word)
{
    /// <summary>Carries the question and its answer.</summary>
    public const string Header = "X-Watchword";
    private const string Asked = "asked", Answered = "answered";

    /// <summary>For one request.</summary>
    public string Ask() => GameServer.NewSecret() is var question ? $"{question} {Proof(Asked, question)}" : "";

    /// <summary>Whoever asks so knows the word.</summary>
    public bool IsKnownTo(string ask) => ask.Split(' ') is [var question, var proof] && AreEqual(proof, Proof(Asked, question));

    public string Answer(string ask) => Proof(Answered, ask.Split(' ')[0]);

    /// <summary>Whoever answers so knows the word.</summary>
    public bool IsAnswered(string ask, HttpResponseMessage answer) => answer.Headers.TryGetValues(Header, out var proof) && AreEqual(proof.First(), Answer(ask));

    private string Proof(string side, string question) => Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(word), Encoding.UTF8.GetBytes($"{side} {question}")));

    private static bool AreEqual(string a, string b) => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(a), Encoding.UTF8.GetBytes(b));
}
