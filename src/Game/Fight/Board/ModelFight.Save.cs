namespace Client.Scenes.Fight;

/// <summary>A fight together with its setup: what developers save, and what trainings begin with.</summary>
public sealed partial class ModelFight
{
    public int Serialize(ref byte[] bytes, int offset, bool saveSettings)
    {
        offset = ByteWriter.Write(ref bytes, offset, HeadFields);
        if (saveSettings) offset = Settings.Serialize(ref bytes, offset);
        offset = Context.Serialize(ref bytes, offset);
        return FightUtil.PutChunk(ref bytes, offset, FightDefines.ChunkExit);
    }

    /// <returns>The offset after it; -1 if it can't be read, and then the fight stays as it was.</returns>
    public int Deserialize(byte[] bytes, int offset, bool swap)
    {
        var settings = new SettingData();
        try
        {
            int next = offset = ByteReader.Read(bytes, offset, HeadFields);
            if (FightUtil.GetString(bytes, ref next) == SettingData.ChunkOpen) offset = settings.Deserialize(bytes, offset, swap);
        }
        catch (Exception e)
        {
            Log.Warn($"A stored fight can't be read: {e.Message}");
            return -1;
        }

        offset = Context.Deserialize(bytes, offset, swap);
        if (offset < 0) return offset;
        Install(settings);
        return offset + 1 + FightDefines.ChunkExit.Length;
    }

    public string ToJson() =>
        Json.Write(new JsonMap { ["SerializeVersion"] = 0, ["Settings"] = Settings.ToDictionary(), ["Context"] = Context.ToDictionary() });

    /// <summary>Without a setup in the text, the current one stays. Throws if the text can't be read, and then changes nothing.</summary>
    public void FromJson(string text)
    {
        var map = Json.Read(text) as JsonMap ?? throw new FormatException("The text holds no fight");
        var stored = map.Get<JsonMap?>("Settings");
        var settings = new SettingData();
        if (stored != null) settings.FromDictionary(stored);
        Context.FromDictionary(map.Get<JsonMap>("Context"));
        if (stored != null) Install(settings);
    }

    private SettingData Settings => _settingData ?? Context.Settings ?? new();

    private static void HeadFields(IForm f)
    {
        f.Tag(FightDefines.ChunkOpen);
        f.UInt("SerializeVersion", 0);
        f.Comment();
    }

    private void Install(SettingData settings)
    {
        SetSettingData(settings);
        Context.Resume(settings);
    }
}
