namespace Sixfold.Engine;

public static class Files
{
    /// <summary>Writes under a temporary name, then renames: a crash leaves the old file or the new one, never half of it.</summary>
    /// <param name="path">The file.</param>
    /// <param name="bytes">All of it.</param>
    /// <param name="secret">Other users of the machine can't read it.</param>
    /// <param name="lasting">It is on the disk before it replaces the old one: a power cut can't leave an empty file.</param>
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool secret = false, bool lasting = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        Trouble.CheckDisk(path);
        var temp = path + ".tmp";
        try
        {
            var form = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (secret && !OperatingSystem.IsWindows()) form.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using (var file = new FileStream(temp, form))
            {
                file.Write(bytes);
                file.Flush(lasting);
            }

            File.Move(temp, path, true);
        }
        catch
        {
            // On a full disk, what is left of it would take up the last space.
            File.Delete(temp);
            throw;
        }
    }

    /// <summary>Bytes from the middle of a file; without a size, to its end. A file that is too short throws <see cref="InvalidDataException"/>.</summary>
    public static byte[] ReadPart(string path, long offset, long? size = null)
    {
        using var file = File.OpenRead(path);
        var length = size ?? file.Length - offset;
        if (offset < 0 || length < 0 || length > file.Length - offset) throw new InvalidDataException($"{path} is cut off");
        var bytes = new byte[length];
        file.Position = offset;
        file.ReadExactly(bytes);
        return bytes;
    }
}
