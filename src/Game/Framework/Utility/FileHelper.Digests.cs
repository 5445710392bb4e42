namespace Plinth.Utility;

/// <summary>Digests, scrambled names and contents: the asset build and the server use the same ones.</summary>
public static partial class FileHelper
{
    public static byte[] ComputeMd5Hash(string path) => FileNames.ComputeMd5Hash(path);
    public static string Md5HashToString(byte[] hash) => FileNames.Md5HashToString(hash);
    public static byte[] StringToMd5Hash(string s) => FileNames.StringToMd5Hash(s);
    public static string ToEncryptedName(byte[] hash) => FileNames.ToEncryptedName(hash);
    public static string ToEncryptedName(string path) => ToEncryptedName(ComputeMd5Hash(path));
    public static byte[] ToDecryptedArray(string s) => FileNames.ToDecryptedArray(s);
    public static void XorEncode(byte[] bytes) => FileNames.XorEncode(bytes);
    public static void XorDecode(byte[] bytes) => FileNames.XorDecode(bytes);
}
