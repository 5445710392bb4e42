namespace Nexa;

/// <summary>What a finished web request hands over to the message that reads it.</summary>
public sealed record WebAnswer(IReadOnlyDictionary<string, string> Headers, string Text, CryptoObject Cipher)
{
    public WebAnswer(string text) : this(new Dictionary<string, string>(), text, new NonCryptoObject())
    {
    }
}
