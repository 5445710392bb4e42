namespace Client.Scenes.Fight;

/// <summary>Which part of a fight a binary file holds, whatever it is called: the first word of the file says so.</summary>
public static partial class FightUtil
{
    /// <summary>Setup and state in one, as developers save them.</summary>
    public static bool IsSaveData(byte[]? bytes) => BeginsWith(bytes, FightDefines.ChunkOpen);
    public static bool IsSettingData(byte[]? bytes) => BeginsWith(bytes, SettingData.ChunkOpen);
    public static bool IsContextData(byte[]? bytes) => BeginsWith(bytes, FightContext.ChunkOpen);

    public static bool IsSaveDataFile(string path) => IsSaveData(FileHelper.ReadBytes(path));
    public static bool IsSettingDataFile(string path) => IsSettingData(FileHelper.ReadBytes(path));
    public static bool IsContextDataFile(string path) => IsContextData(FileHelper.ReadBytes(path));

    private static bool BeginsWith(byte[]? bytes, string word)
    {
        var written = new byte[16];
        var length = PutString(ref written, 0, word);
        return bytes.AsSpan().StartsWith(written.AsSpan(0, length));
    }
}
