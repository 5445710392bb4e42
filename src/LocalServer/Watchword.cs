using System.Security.Cryptography;
using System.Text;

namespace Sixfold.LocalServer;

/// <summary>
/// A random word in <c>server.address</c>, where only this machine's player can read it. Game and server prove to each other that they know it,
/// but never send it: somebody else's program may be listening behind an old port.
/// </summary>
/// <param name="word">Any text.</param>
public sealed class Watchword(string word)
{
    /// <summary>The header that carries the question and its answer.</summary>
    public const string Header = "X-Watchword";
    private const string Asked = "asked", Answered = "answered";

    /// <summary>A question for one server: another program at its old port can't have the new one answer it.</summary>
    public static string QuestionFor(int port) => $"{port}-{GameServer.NewSecret()}";

    /// <summary>A question for one request.</summary>
    public string Ask() => GameServer.NewSecret() is var question ? $"{question} {Proof(Asked, question)}" : "";

    /// <summary>Whether the asker knows the word.</summary>
    public bool IsKnownTo(string ask) => ask.Split(' ') is [var question, var proof] && AreEqual(proof, Proof(Asked, question));

    /// <summary>The answer, which proves knowledge of the word. Empty: the question was for another port.</summary>
    public string Answer(string ask, int port) =>
        ask.Split(' ')[0] is var question && question.Split('-') is [var asked, _] && asked != $"{port}" ? "" : Proof(Answered, question);

    private string Proof(string side, string question) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(word), Encoding.UTF8.GetBytes($"{side} {question}")));

    private static bool AreEqual(string a, string b) => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(a), Encoding.UTF8.GetBytes(b));
}
