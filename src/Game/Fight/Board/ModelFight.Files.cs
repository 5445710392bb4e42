namespace Client.Scenes.Fight;

/// <summary>Stored fights as files. The path alone determines the format.</summary>
public sealed partial class ModelFight
{
    public void Save(string path)
    {
        var format = GameData.ToSaveDataFormat(path);
        if (format == SaveDataFormat.Encrypted) FightUtil.WriteTextWithEncrypt(path, ToJson());
        else if (format == SaveDataFormat.Json) FileHelper.WriteText(path, ToJson());
        else
        {
            var bytes = new byte[16];
            var length = Serialize(ref bytes, 0, saveSettings: true);
            FileHelper.WriteBytes(path, bytes[..length]);
        }
    }

    /// <summary>False if there is no such file or it can't be read; the fight then stays as it was.</summary>
    /// <param name="path">The file.</param>
    /// <param name="unsaved">The file's contents, if there was no room to write it.</param>
    public bool Load(string path, string? unsaved = null)
    {
        try
        {
            var format = GameData.ToSaveDataFormat(path);
            if (format == SaveDataFormat.Binary) return FileHelper.ReadBytes(path) is { } bytes && Deserialize(bytes, 0, swap: false) >= 0;
            if ((unsaved ?? (format == SaveDataFormat.Json ? FileHelper.ReadText(path) : FightUtil.ReadTextWithDecrypt(path))) is not { } text) return false;
            FromJson(text);
            return true;
        }
        catch (Exception e)
        {
            Log.Warn($"{path} can't be read: {e.Message}");
            return false;
        }
    }
}
