namespace Plinth.Utility;

/// <summary>Files of the player's machine. What begins with Safe touches only the game's own folder.</summary>
public static partial class FileHelper
{
    public static bool IsPersistentDataFile(string path) => NotBuilt.Answer(false);
    public static bool ExistsFileAt(string path) => NotBuilt.Answer(false);
    public static bool ExistsDirectoryAt(string path) => NotBuilt.Answer(false);
    public static byte[]? ReadBytes(string path) => NotBuilt.Answer<byte[]>();
    public static int GetSize(string path) => NotBuilt.Answer(0);
    public static bool Verify(string aPath, string bPath) => NotBuilt.Answer(false);
    public static bool Verify(string path, byte[]? data) => NotBuilt.Answer(false);
    public static void WriteBytes(string path, byte[] bytes, int length = -1) => NotBuilt.Answer();
    public static string ReadText(string path) => NotBuilt.Answer("");
    public static void WriteText(string path, string text) => NotBuilt.Answer();
    public static bool SafeCopyFile(string srcPath, string dstPath) => NotBuilt.Answer(false);
    public static bool SafeMoveFile(string srcPath, string dstPath) => NotBuilt.Answer(false);
    public static bool SafeDeleteFile(string path) => NotBuilt.Answer(false);
    public static bool SafeDeleteDirectory(string path, bool recursive) => NotBuilt.Answer(false);
    public static void MakeDir(string path) => NotBuilt.Answer();
    public static string[] GetFiles(string path) => NotBuilt.Answer<string[]>([]);
    public static byte[] ComputeMd5Hash(string path) => NotBuilt.Answer<byte[]>([]);
}
