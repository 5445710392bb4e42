using System.Security.Cryptography;

namespace Sixfold.Shared;

/// <summary>Digests of files, the names that downloaded files get from them, and the scramble of catalogues.</summary>
public static class FileNames
{
    // A name is standard Base64 whose characters are swapped for others that are allowed in file names.
    private const string Base64Source = "H/07oETh634dgNcPL2S1u5ympYDWOIZsznVbF8jktGriaM+RBxUXv9elqJACQwfK=";
    private const string Base64Suffle = "J3QdfaoZ_x-GvbcW2UC5wDplktFnP0ESi8yX1jVBKzA7sN9IOeY6uTRqmHMhr4gL=";
    private const int NameLength = 22;

    public static byte[] ComputeMd5Hash(string path)
    {
        using var file = File.OpenRead(path);
        return MD5.HashData(file);
    }

    public static string Md5HashToString(byte[] hash) => Convert.ToHexStringLower(hash);

    /// <summary>An odd last character is ignored.</summary>
    public static byte[] StringToMd5Hash(string s) => Convert.FromHexString(s.AsSpan(0, s.Length / 2 * 2));

    public static string ArrayToCustomBase64(byte[] array) => Swap(Convert.ToBase64String(array), Base64Source, Base64Suffle);
    public static byte[] CustomBase64ToArray(string a) => Convert.FromBase64String(Swap(a, Base64Suffle, Base64Source));

    /// <summary>The 22 characters that name a file of this digest.</summary>
    public static string ToEncryptedName(byte[] hash) => ArrayToCustomBase64(hash)[..NameLength];
    public static byte[] ToDecryptedArray(string s) => CustomBase64ToArray(s + "==");

    /// <summary>The catalogue's file on server and device, from the asset version's hexadecimal text.</summary>
    public static string OfCatalog(string assetVersion) => ToEncryptedName(StringToMd5Hash(assetVersion));

    /// <summary>Each byte but the last is combined with its right neighbour.</summary>
    public static void XorEncode(byte[] bytes)
    {
        for (var i = 0; i < bytes.Length - 1; i++) bytes[i] ^= bytes[i + 1];
    }

    public static void XorDecode(byte[] bytes)
    {
        for (var i = bytes.Length - 2; i >= 0; i--) bytes[i] ^= bytes[i + 1];
    }

    /// <summary>Whether every system takes this as a plain file name: a catalogue must not reach outside the download folder.</summary>
    public static bool IsPlain(string? name) =>
        !string.IsNullOrEmpty(name) && name is not ("." or "..") && !name.Any(c => c < ' ' || "/\\:*?\"<>|".Contains(c))
        && !IsDevice(name.Split('.')[0].TrimEnd().ToUpperInvariant());

    private static bool IsDevice(string name) =>
        name is "CON" or "PRN" or "AUX" or "NUL" || (name.Length == 4 && (name.StartsWith("COM") || name.StartsWith("LPT")) && char.IsDigit(name[3]));

    private static string Swap(string text, string from, string to) => string.Concat(text.Select(c =>
        from.IndexOf(c) is >= 0 and var i ? to[i] : throw new FormatException($"'{c}' can't stand in a file's name")));
}
