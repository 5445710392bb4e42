namespace Sixfold.Engine;

public static class Files
{
    /// <summary>Writes under a temporary name, then renames: a crash leaves the old file or the new one, never half of it.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var temp = path + ".tmp";
        using (var file = File.Create(temp)) file.Write(bytes);
        File.Move(temp, path, true);
    }
}
