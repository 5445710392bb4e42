using System.Text;
using LzssAlgorithm;

namespace Client.Scenes.Fight;

/// <summary>
/// The files from which an interrupted fight is resumed: its setup and its state. The game encrypts them;
/// the other two formats are for people who look inside.
/// </summary>
public static partial class FightUtil
{
    private static readonly SaveDataFormat[] Formats = [SaveDataFormat.Encrypted, SaveDataFormat.Binary, SaveDataFormat.Json];

    /// <summary>A new fight replaces the former one, whose files are deleted. If it can't be saved, it begins all the same.</summary>
    public static void SaveSettings(SettingData settings, SaveDataFormat format) => Try(() =>
    {
        DeleteFightDataFiles();
        Save(settings, GameData.GetFightSettingDataPath(format), format);
    });

    /// <summary>False when there is no readable file; then the setup stays as it was.</summary>
    public static bool LoadSettings(SettingData settings, SaveDataFormat format) => Load(settings, GameData.GetFightSettingDataPath(format), format);

    public static SettingData? LoadSettings(SaveDataFormat format)
    {
        var settings = new SettingData();
        return LoadSettings(settings, format) ? settings : null;
    }

    public static void SaveContext(FightContext context, SaveDataFormat format) => Save(context, GameData.GetFightContextDataPath(format), format);

    /// <summary>A write that fails is logged, and the fight goes on.</summary>
    public static bool TrySaveContext(FightContext context, SaveDataFormat format) => Try(() => SaveContext(context, format));

    public static bool Try(Action save) => FileHelper.TryWrite("The fight can't be saved", save);

    /// <summary>False when there is no readable file; then the fight stays as it was.</summary>
    public static bool LoadContext(FightContext context, SaveDataFormat format) => Load(context, GameData.GetFightContextDataPath(format), format);

    /// <summary>Only by name: downloads are in the same folder.</summary>
    public static void DeleteFightDataFiles()
    {
        foreach (var format in Formats)
        {
            FileHelper.SafeDeleteFile(GameData.GetFightSettingDataPath(format));
            FileHelper.SafeDeleteFile(GameData.GetFightContextDataPath(format));
        }
    }

    /// <summary>Null when there is no such file, or it holds nothing.</summary>
    public static string? ReadTextWithDecrypt(string path)
    {
        if (FileHelper.ReadBytes(path) is not { } bytes) return null;
        FileHelper.XorDecode(bytes);
        return Lzss.Decode(bytes) is { Length: > 0 } text ? Encoding.ASCII.GetString(text) : null;
    }

    /// <summary>Takes only ASCII: our JSON escapes everything else.</summary>
    public static void WriteTextWithEncrypt(string path, string text)
    {
        var bytes = Lzss.Encode(Encoding.ASCII.GetBytes(text));
        FileHelper.XorEncode(bytes);
        FileHelper.WriteBytes(path, bytes);
    }

    private static void Save(IStored stored, string path, SaveDataFormat format)
    {
        if (format == SaveDataFormat.Encrypted) WriteTextWithEncrypt(path, stored.ToJson());
        else if (format == SaveDataFormat.Json) FileHelper.WriteText(path, stored.ToJson());
        else
        {
            var bytes = new byte[16];
            stored.Serialize(ref bytes, 0);
            FileHelper.WriteBytes(path, bytes);
        }
    }

    private static bool Load(IStored stored, string path, SaveDataFormat format)
    {
        if (!FileHelper.ExistsFileAt(path)) return false;
        try
        {
            if (format == SaveDataFormat.Binary) return stored.Deserialize(FileHelper.ReadBytes(path)!, 0, swap: false) >= 0;
            stored.FromJson((format == SaveDataFormat.Json ? FileHelper.ReadText(path) : ReadTextWithDecrypt(path)) ?? "");
            return true;
        }
        catch (Exception e)
        {
            Log.Warn($"{path} can't be read: {e.Message}");
            return false;
        }
    }
}
