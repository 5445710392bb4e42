namespace Client.Scenes.Fight;

/// <summary>The setup as bytes and as text, so that an interrupted fight can be resumed.</summary>
public sealed partial class SettingData : IStored
{
    public const string ChunkOpen = "STGS", ChunkExit = "stgs";

    public int Serialize(ref byte[] bytes, int offset) => ByteWriter.Write(ref bytes, offset, form => Fields(form, P1!, P2!));

    public int Deserialize(byte[] bytes, int offset, bool swap)
    {
        // Damaged data fails on a spare.
        var spare = new SettingData();
        spare.Fields(new ByteReader(bytes, offset), spare.P1!, spare.P2!);
        return ByteReader.Read(bytes, offset, form => Fields(form, swap ? P2! : P1!, swap ? P1! : P2!));
    }

    public JsonMap ToDictionary()
    {
        var map = new JsonMap();
        Fields(new MapWriter(map), P1!, P2!);
        return map;
    }

    public void FromDictionary(JsonMap map)
    {
        var spare = new SettingData();
        spare.Fields(new MapReader(map), spare.P1!, spare.P2!);
        Fields(new MapReader(map), P1!, P2!);
    }

    public string ToJson() => Json.Write(ToDictionary());
    public void FromJson(string text) => FromDictionary(Json.Read(text) as JsonMap ?? throw new FormatException("The text holds no fight setup"));

    /// <summary>The type of fight and its two sides, for callers who need nothing else.</summary>
    public byte[] ToBytes()
    {
        var form = new ByteWriter();
        Summary(form);
        return form.Buffer[..form.Offset];
    }

    public static SettingData FromBytes(byte[] bytes)
    {
        var settings = new SettingData();
        settings.Summary(new ByteReader(bytes));
        return settings;
    }

    private void Summary(IForm f)
    {
        f.Enum("FightType", ref FightType);
        f.Long("PreemptiveUserId", ref PreemptiveUserId);
        P1!.Fields(f);
        P2!.Fields(f);
    }

    private void Fields(IForm f, Player first, Player second)
    {
        f.Tag(ChunkOpen);
        f.Tag("HEAD");
        f.UInt("SerializeVersion", 0);
        if (f.IsText) f.Text("SavedFilePath", ref SavedFilePath);
        f.Date("StartTime", ref StartTime);
        f.Enum("FightType", ref FightType);
        f.Enum("FightRole", ref Role);
        f.Bool("IsSinglePlayer", ref IsSinglePlayer);
        f.Long("FightId", ref FightId);
        f.Text("RoomName", ref RoomName);
        f.Text("NextRoomName", ref NextRoomName);
        f.Long("PreemptiveUserId", ref PreemptiveUserId);
        f.Int("TimerMode", ref TimerMode);
        f.Int("AutoMode", ref AutoMode);
        f.Int("MulliganMode", ref MulliganMode);
        if (f.Has("Missions")) f.Records("Missions", ref Missions);
        f.Bool("IsQuickFight", ref IsQuickFight);
        f.Int("BondsLevel", ref Level);
        f.Int("BondsPoint", ref Point);
        f.Long("SeasonEventId", ref SeasonEventId);
        f.Tag("head");
        f.Tag("BODY");
        Side(f, "P1", "P1ST", "p1st", first);
        Side(f, "P2", "P2ST", "p2st", second);
        f.Tag("body");
        f.Tag(ChunkExit);
    }

    private static void Side(IForm f, string key, string open, string exit, Player player)
    {
        f.Tag(open);
        if (f.IsText) f.Part(key, player.Fields);
        else
        {
            var bytes = f.IsReading ? [] : player.ToBytes();
            f.Blob(key, ref bytes);
            if (f.IsReading) player.ReadBytes(bytes);
        }
        f.Tag(exit);
    }
}
