using System.Security.Cryptography;

namespace Nexa;

/// <summary>Enciphers what goes out and deciphers what comes in, each with its own key.</summary>
public abstract class CryptoObject
{
    protected CryptoObject(CryptoObjectConstants constants)
    {
        Constants = constants;
        Encrypto = createProvider(constants.EncKey, constants.KeySize, constants.BlockSize, constants.Padding, constants.Mode);
        Decrypto = createProvider(constants.DecKey, constants.KeySize, constants.BlockSize, constants.Padding, constants.Mode);
    }

    public CryptoObjectConstants Constants { get; }
    protected SymmetricAlgorithm? Encrypto { get; }
    protected SymmetricAlgorithm? Decrypto { get; }

    public static CryptoObject create(CryptoObjectConstants constants) => constants.Type switch
    {
        CryptoObjectConstants.CyptoType.AES or CryptoObjectConstants.CyptoType.Custrom => new AesCryptoObject(constants),
        CryptoObjectConstants.CyptoType.TripleDES => new TripleDesCryptoObject(constants),
        _ => new NonCryptoObject(constants),
    };

    public virtual string encrypto(string text)
    {
        using var transform = Encrypto!.CreateEncryptor();
        return StringExtensions.ToBase64(cipher(StringExtensions.ToBytes(text), transform));
    }

    /// <summary>A text that isn't Base64 comes back as it is.</summary>
    public virtual string decrypto(string text)
    {
        byte[] bytes;
        try { bytes = Convert.FromBase64String(text); }
        catch (FormatException) { return text; }
        using var transform = Decrypto!.CreateDecryptor();
        return StringExtensions.FromBytes(cipher(bytes, transform));
    }

    protected virtual SymmetricAlgorithm? createProvider(string key, int keySize, int blockSize, PaddingMode padding, CipherMode mode) => null;

    private static byte[] cipher(byte[] bytes, ICryptoTransform transform)
    {
        using var result = new MemoryStream();
        using (var stream = new CryptoStream(result, transform, CryptoStreamMode.Write)) stream.Write(bytes);
        return result.ToArray();
    }
}

public sealed class NonCryptoObject(CryptoObjectConstants constants) : CryptoObject(constants)
{
    public NonCryptoObject() : this(new())
    {
    }

    public override string encrypto(string text) => text;
    public override string decrypto(string text) => text;
}

public sealed class AesCryptoObject(CryptoObjectConstants constants) : CryptoObject(constants)
{
    protected override SymmetricAlgorithm createProvider(string key, int keySize, int blockSize, PaddingMode padding, CipherMode mode)
    {
        var aes = Aes.Create();
        aes.KeySize = keySize;
        aes.BlockSize = blockSize;
        aes.Padding = padding;
        aes.Key = StringExtensions.ToBytes(key);   // its length overrides the size above
        aes.IV = StringExtensions.ToBytes(Constants.StartVector);
        aes.Mode = mode;
        return aes;
    }
}

/// <summary>Each provider generates its own start vector, so only ECB is understood on the other side.</summary>
public sealed class TripleDesCryptoObject(CryptoObjectConstants constants) : CryptoObject(constants)
{
    protected override SymmetricAlgorithm createProvider(string key, int keySize, int blockSize, PaddingMode padding, CipherMode mode)
    {
        var des = TripleDES.Create();
        des.KeySize = keySize;
        des.Padding = padding;
        des.Key = StringExtensions.ToBytes(key);
        des.Mode = mode;
        return des;
    }
}
