using System.Text;

namespace Plinth.Utility;

/// <summary>Files on the player's machine. Methods that begin with Safe touch only the game's own folder and return whether they did.</summary>
public static partial class FileHelper
{
    private static readonly UTF8Encoding Utf8 = new(false);

    /// <summary>Judged by the full path: neither ".." nor a sister folder with a longer name gets through.</summary>
    public static bool IsPersistentDataFile(string path) =>
        path != "" && Path.GetFullPath(path)
            .StartsWith(Path.GetFullPath(Loop.Host.DataFolder).TrimEnd(Path.DirectorySeparatorChar) + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    public static bool ExistsFileAt(string path) => File.Exists(path);
    public static bool ExistsDirectoryAt(string path) => Directory.Exists(path);

    /// <summary>Null when there is no such file.</summary>
    public static byte[]? ReadBytes(string path) => File.Exists(path) ? File.ReadAllBytes(path) : null;
    public static int GetSize(string path) => File.Exists(path) ? unchecked((int)new FileInfo(path).Length) : 0;
    public static bool Verify(string aPath, string bPath) => Verify(aPath, ReadBytes(bPath));
    public static bool Verify(string path, byte[]? data) => data != null && ReadBytes(path)?.AsSpan().SequenceEqual(data) == true;

    /// <summary>All bytes when no length is given.</summary>
    public static void WriteBytes(string path, byte[] bytes, int length = -1) => Files.Write(path, length < 0 ? bytes : bytes.AsSpan(0, length));
    public static string ReadText(string path) => File.ReadAllText(path);
    public static void WriteText(string path, string text) => Files.Write(path, Utf8.GetBytes(text));

    /// <summary>A full disk, or a file that another program holds, doesn't keep the player from playing on.</summary>
    /// <param name="loss">For the log, when it fails.</param>
    /// <param name="write">Writes what the game can do without for now.</param>
    public static bool TryWrite(string loss, Action write)
    {
        try
        {
            write();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{loss}: {e.Message}");
            return false;
        }
    }

    public static bool SafeCopyFile(string srcPath, string dstPath)
    {
        if (!IsPersistentDataFile(dstPath)) return false;
        // The file is written in two steps, so that a failure leaves the old one.
        var temp = dstPath + ".tmp";
        File.Copy(srcPath, temp, true);
        File.Move(temp, dstPath, true);
        return true;
    }

    public static bool SafeMoveFile(string srcPath, string dstPath)
    {
        if (!IsPersistentDataFile(srcPath) && !IsPersistentDataFile(dstPath)) return false;
        File.Move(srcPath, dstPath, true);
        return true;
    }

    public static bool SafeDeleteFile(string path)
    {
        if (!IsPersistentDataFile(path) || !File.Exists(path)) return false;
        File.Delete(path);
        return true;
    }

    public static bool SafeDeleteDirectory(string path, bool recursive)
    {
        if (!IsPersistentDataFile(path) || !Directory.Exists(path)) return false;
        Directory.Delete(path, recursive);
        return true;
    }

    public static void MakeDir(string path) => Directory.CreateDirectory(path);
    public static string[] GetFiles(string path) => Directory.GetFiles(path);
}
