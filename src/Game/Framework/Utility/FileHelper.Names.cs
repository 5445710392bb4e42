namespace Plinth.Utility;

/// <summary>Path texts. The separator is a slash everywhere.</summary>
public static partial class FileHelper
{
    public static string Combine(string a, string b) => a + "/" + b;
    public static string NormalizePath(string path) => path.Replace('\\', '/');
    public static string GetExtension(string path) => Path.GetExtension(path);
    public static string ChangeExtension(string path, string ext) => Path.ChangeExtension(path, ext);
    public static string GetDirectoryName(string path) => Path.GetDirectoryName(path) ?? "";
    public static string GetFileNameWithoutExtension(string path) => Path.GetFileNameWithoutExtension(path);
    public static string GetPathNameWithoutExtension(string path) => GetDirectoryName(path) + "/" + GetFileNameWithoutExtension(path);

    /// <summary>Whether it is a bare name, without a path, that every system accepts: files are passed on.</summary>
    public static bool IsFileName(string name) => name.Trim(' ', '.') != "" && !name.Any(c => char.IsControl(c) || "\\/:*?\"<>|".Contains(c));

    public static bool ContainsPartInPath(string path, string part) => path.Contains(part, StringComparison.OrdinalIgnoreCase);
    public static bool StartsWith(string path, string part) => path.StartsWith(part, StringComparison.OrdinalIgnoreCase);
    public static bool EndsWith(string path, string part) => path.EndsWith(part, StringComparison.OrdinalIgnoreCase);
}
