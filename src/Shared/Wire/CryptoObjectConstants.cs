using System.Security.Cryptography;

namespace Nexa;

/// <summary>How messages are enciphered. Keys and start vector belong to the deployment: none is in the program.</summary>
public sealed class CryptoObjectConstants
{
    public enum CyptoType
    {
        None = 0,
        AES = 1,
        TripleDES = 2,
        Custrom = 3,
    }

    public CyptoType Type { get; init; }
    public PaddingMode Padding { get; init; } = PaddingMode.PKCS7;
    public CipherMode Mode { get; init; } = CipherMode.CBC;
    public int KeySize { get; init; } = 128;
    public int BlockSize { get; init; } = 128;
    /// <summary>The key for what goes out: the bytes of this text.</summary>
    public string EncKey { get; init; } = "";
    /// <summary>The key for what comes in.</summary>
    public string DecKey { get; init; } = "";
    /// <summary>16 bytes as text, the same for every message and on both sides.</summary>
    public string StartVector { get; init; } = "";

    public static CryptoObjectConstants Read(string text)
    {
        var map = Json.ReadMap(text) ?? throw new InvalidDataException("The cipher's constants are no JSON object");
        return new()
        {
            Type = map.Get<CyptoType>("Type"),
            Padding = map.Get<PaddingMode>("Padding"),
            Mode = map.Get<CipherMode>("Mode"),
            KeySize = map.Get<int>("KeySize"),
            BlockSize = map.Get<int>("BlockSize"),
            EncKey = map.Get<string>("EncKey"),
            DecKey = map.Get<string>("DecKey"),
            StartVector = map.Get<string>("StartVector"),
        };
    }
}
