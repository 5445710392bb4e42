using System.Security.Cryptography;

namespace Nexa;

/// <summary>The cipher of all messages, created once from <c>content/settings/cryptoobjectconstants.json</c>.</summary>
public sealed class Cipher : Singleton<Cipher>
{
    private static CryptoObject? _staticContext;

    public static CryptoObject StaticContext => _staticContext ??= CryptoObject.create(CryptoObjectConstants.Read(
        Assets.Shipped<TextAsset>("cryptoobjectconstants")?.Text ?? throw new FileNotFoundException("The cipher's constants are missing in the content")));

    public CryptoObject Context { get; private set; } = null!;

    public static string md5(string text) => Convert.ToHexStringLower(MD5.HashData(StringExtensions.ToBytes(text)));
    public void initialize() => Context = StaticContext;
    public string encode(string text) => Context.encrypto(text);
    public string decode(string text) => Context.decrypto(text);

    protected override void OnCreate() => initialize();
}
