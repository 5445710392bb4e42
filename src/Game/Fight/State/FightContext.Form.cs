namespace Client.Scenes.Fight;

/// <summary>
/// The whole fight as bytes and as text: for saves, for the other client, and for a cancelled ability.
/// Both are read into a spare fight first: damaged data fails there and changes nothing here.
/// </summary>
public sealed partial class FightContext : IStored
{
    public const string ChunkOpen = "CTXT", ChunkExit = "ctxt";

    public int Serialize(ref byte[] bytes, int offset) => ByteWriter.Write(ref bytes, offset, form => Fields(form, P1, P2));

    /// <param name="bytes">Written by <see cref="Serialize"/>.</param>
    /// <param name="offset">Where it begins.</param>
    /// <param name="swap">The other client wrote it: its own side becomes P2 here.</param>
    /// <returns>The offset behind it; -1 when it can't be read.</returns>
    public int Deserialize(byte[] bytes, int offset, bool swap)
    {
        try
        {
            Spare().Read(new ByteReader(bytes, offset), swap);
            var form = new ByteReader(bytes, offset);
            Read(form, swap);
            ResetCommandLost();
            return form.Offset;
        }
        catch (Exception e)
        {
            Log.Warn($"A stored fight can't be read: {e.Message}");
            return -1;
        }
    }

    public JsonMap ToDictionary()
    {
        var map = new JsonMap();
        Fields(new MapWriter(map), P1, P2);
        return map;
    }

    /// <summary>Fails when a value can't be converted. Afterwards the next command is accepted, whatever its number.</summary>
    public void FromDictionary(JsonMap map)
    {
        Spare().Read(new MapReader(map), swap: false);
        Read(new MapReader(map), swap: false);
        LatestShippingNo = 0;
        foreach (var player in Players) player.RepairSerials();
    }

    public string ToJson() => Json.Write(ToDictionary());
    public void FromJson(string text) => FromDictionary(Json.Read(text) as JsonMap ?? throw new FormatException("The text holds no fight"));

    private static FightContext Spare() => new() { AbilityManager = new() };

    private void Read(IForm f, bool swap)
    {
        var (own, other) = swap ? (P2, P1) : (P1, P2);
        AbilityManager?.SetUp(this);
        foreach (var player in Players) player.SetFightContext(this);
        var type = FightType;
        Fields(f, own, other);
        if (own.PreemptiveId is not (0 or 1) || other.PreemptiveId != 1 - own.PreemptiveId)
            throw new InvalidDataException("Fight data is damaged: it doesn't say who moved first");
        // The two sides may be in different types of fight.
        if (swap) FightType = type;
        own.RestoreOppo(other);
        other.RestoreOppo(own);
        if (swap) (PreemptiveIndex, InitiativeIndex) = (PreemptiveIndex ^ 1, InitiativeIndex ^ 1);
        RestoreSettings(own, other);
        CollectedData = P1.CollectedData;
        DeactivateAbility();
    }

    /// <summary>Each side gets its own half of the setup again.</summary>
    private void RestoreSettings(PlayerContext own, PlayerContext other)
    {
        OwnerUserId = own.UserId;
        if (Settings is not { P1: { } first, P2: { } second }) return;
        if (first.UserId != own.UserId) (first, second) = (second, first);
        own.RestoreSettings(first);
        other.RestoreSettings(second);
    }

    private void Fields(IForm f, PlayerContext own, PlayerContext other)
    {
        f.Tag(ChunkOpen);
        f.UInt("SerializeVersion", 0);
        f.Comment();
        f.Tag("HEAD");
        HeadFields(f);
        f.Tag("head");
        f.Tag("BODY");
        f.Tag("P1CX");
        f.Part("P1", own.Fields);
        f.Tag("p1cx");
        f.Tag("P2CX");
        f.Part("P2", other.Fields);
        f.Tag("p2cx");
        f.Tag("ABIY");
        if (!f.IsText) (AbilityManager == null ? new() : AbilityManager).Fields(f);
        f.Tag("abiy");
        f.Tag("body");
        f.Tag(ChunkExit);
    }

    private void HeadFields(IForm f)
    {
        FightType = f.Enum("FightType", FightType);
        PlayerRole = f.Enum("PlayerRole", PlayerRole);
        IsSinglePlayer = f.Bool("IsSinglePlayer", IsSinglePlayer);
        OwnerUserId = f.Long("OwnerUserId", OwnerUserId);
        PreemptiveIndex = Side(f.Int("PreemptiveIndex", PreemptiveIndex));
        SkipMulligan = f.Bool("SkipMulligan", SkipMulligan);
        InitialDamage = f.Int("InitialDamage", InitialDamage);
        if (f.Has("Missions")) Missions = f.Records("Missions", Missions);
        TurnCount = Turn(f.Int("TurnCount", TurnCount));
        InitiativeIndex = Side(f.Int("InitiativeIndex", InitiativeIndex));
        FightPhase = Known(f.Enum("FightPhase", FightPhase));
        TurnProgress = f.Enum("TurnProgressId", TurnProgress);
        CheckProgress = f.Enum("CheckProgressId", CheckProgress);
        AbilityProgress = f.Enum("AbilityProgressId", AbilityProgress);
        IssuedShippingNo = f.Int("IssuedShippingNo", IssuedShippingNo);
        var timedOut = f.Bool("TimedOut", HasTimedOut);
        if (f.IsReading) _hasTimedOut = timedOut;
        HasJudged = f.Bool("Judged", HasJudged);
        Judgement = f.Int("Judgement", Judgement);
        JudgeReason = f.Enum("JudgeReason", JudgeReason);
        IsDoneNormalRide = f.Bool("IsDoneNormalRide", IsDoneNormalRide);
        f.Part("AttackContext", AttackContext.Fields);
    }

    /// <summary>In any other phase nobody would ever act.</summary>
    private static FightPhase Known(FightPhase phase) =>
        phase is >= FightPhase.None and <= FightPhase.Loop ? phase : throw new InvalidDataException($"Fight data is damaged: there is no phase {phase}");

    /// <summary>A missing count means the first turn.</summary>
    private static int Turn(int count) => count >= 0 ? Math.Max(1, count) : throw new InvalidDataException($"Fight data is damaged: there is no turn {count}");

    private static int Side(int index) => index is 0 or 1 ? index : throw new InvalidDataException($"Fight data is damaged: no side has the index {index}");
}
