namespace Client.Scenes.Fight;

/// <summary>
/// A side as bytes and as a dictionary. Thinking computers use the faster <see cref="Copy"/>.
/// Reading makes new units; the side itself, its links and its statistics stay the same objects.
/// </summary>
public sealed partial class PlayerContext
{
    private const string WithMulligan = "CMND", WithoutMulligan = "NONE";

    public int Serialize(ref byte[] bytes, int offset) => ByteWriter.Write(ref bytes, offset, Fields);
    public int Deserialize(byte[] bytes, int offset) => ByteReader.Read(bytes, offset, Fields);

    internal void Fields(IForm f)
    {
        f.UInt("SerializeVersion", 0);
        f.Tag("HEAD");
        UserId = f.Long("UserId", UserId);
        f.Int("UniqueId", ref _uniqueId);
        PreemptiveId = f.Int("PreemptiveId", PreemptiveId);
        IsTurnFighter = f.Bool("IsTurnFighter", IsTurnFighter);
        IsCpu = f.Bool("IsCpuOperation", IsCpu);
        IsUserDeck = f.Bool("IsUserDeck", IsUserDeck);
        f.Bool("ShouldShowHand", ref ShouldShowHand);
        ClockFields(f);
        FinalTurnUsed = f.Bool("FinalTurnUsed", FinalTurnUsed);
        EmoteCount = f.Int("EmoteCount", EmoteCount);
        if (f.Has("MaxDamage")) f.Int("MaxDamage", ref MaxDamage);
        Damage = f.Int("Damage", Damage);
        IssuedSerialNo = f.Int("IssuedSerialNo", IssuedSerialNo);
        LatestSerialNo = f.Int("LatestSerialNo", LatestSerialNo);
        if (f.IsText) (GiveUpRequested, GiveUpAccepted) = (f.Bool("GiveUpRequested", GiveUpRequested), f.Bool("GiveUpAccepted", GiveUpAccepted));
        var (seed, drawn) = (f.UInt("RandSeed", RandSeed), f.Int("SendRandCount", SendRandCount));
        if (f.IsReading) SeedRandom(seed, drawn);
        MulliganFields(f);
        UnitFields(f);
        f.Tag("CLDT");
        if (f.Has("CollectedData")) f.Part("CollectedData", CollectedData.Fields);
        f.Tag("cldt");
    }

    private void ClockFields(IForm f)
    {
        var (limit, rest) = (f.Float("TimeLimit", TimeLimit), f.Float("RestTime", RestTime));
        if (f.IsReading)
        {
            SetTimeLimit(limit);
            SetRestTime(rest);
        }
        LastTurnCount = f.Int("LastTurnCount", LastTurnCount);
        TimeOutCount = f.Int("TimeOutCount", TimeOutCount);
    }

    /// <summary>If none is read, the present one stays.</summary>
    private void MulliganFields(IForm f)
    {
        CommandMulligan[] commands = MulliganCommand == null ? [] : [MulliganCommand];
        if (f.IsText) f.Records("Commands", ref commands);
        else
        {
            var tag = commands.Length > 0 ? WithMulligan : WithoutMulligan;
            f.Text("", ref tag);
            if (tag == WithMulligan) MulliganBytes(f, ref commands);
        }
        if (f.IsReading && commands.Length > 0) MulliganCommand = commands[^1];
    }

    private static void MulliganBytes(IForm f, ref CommandMulligan[] commands)
    {
        var bytes = new byte[16];
        if (!f.IsReading) commands[0].Serialize(ref bytes, 0);
        f.Blob("", ref bytes);
        var offset = 0;
        if (f.IsReading)
            commands = [CommandManager.ToCommand<CommandMulligan>(bytes, ref offset) ?? throw new InvalidDataException("Fight data is damaged: no mulligan")];
    }
}
