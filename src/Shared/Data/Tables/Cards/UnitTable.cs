/*
 * Stores a card's texts, clan, grade, power, abilities and numbers for computer play, and derives
 * further ids from the digits of its own Id. Dividing drops digits on the right and the remainder
 * keeps those wanted, so changing how ids are composed changes what these properties return. Decks
 * and recipes refer to these rows by that Id.
 */
namespace Client.DataModel.Tables;

/// <summary>A print of a card.</summary>
public sealed class UnitRecord : MasterRecord<long>
{
    [TextId] public string NameId = "";
    public string Name = "";
    public string NameWithTag = "";
    [Member(typeof(Rarity))] public byte Rarity;
    /// <summary>
    /// A byte, while ClanDataRecord is keyed by long: a clan id must stay within 0 to 255 to fit.
    /// </summary>
    [Ref("ClanData")] public byte ClanId;
    [Ref("ClanData")] public byte SubClanId;
    [Ref("Race")] public byte[] RaceIds = new byte[2];
    [Member(typeof(Grade))] public byte Grade;
    public int Power;
    [Date] public string StartDate = "";
    public bool IsSentinel;
    public bool IsShowList;
    [Ref("NameGroup")] public long[] NameGroupIds = new long[4];
    [Ref("AttackVFX")] public int EffectId;
    [Ref("Ability")] public long[] AbilityIds = new long[5];
    public int CpuRide;
    [Ref("PointCorrection")] public long MulliganCorrectionId;
    [Ref("PointCorrection")] public long RideCorrectionId;
    public int CpuCall;
    [Ref("PointCorrection")] public long CallCorrectionId;
    public int CpuBoost;
    [Ref("PointCorrection")] public long BoostCorrectionId;
    [Ref("AbilityVFX")] public long[] AbilityVFXIds = new long[3];

    // The id's digits from the right: print, illustration (2), skill, number within the set (2), set (2), clan.
    public long CardNameId => (int)(Id / 10000);
    /// <summary>
    /// For Id 1234567891 this is 1234567, CardNameId is 123456 and CardIllustId is 123456789. Units
    /// that differ only in the last three digits share this value.
    /// </summary>
    public long AbilityGroupId => Id / 1000;
    public long CardIllustId => Id / 10;
    public int CardSetsNumber => (int)(Id / 100000000 % 10);
    public int CardSetsSeries => (int)(Id / 100000000 % 100);
    public int SequentialNumber => (int)(Id / 10000 % 100);
    /// <summary>
    /// For Id 1234567891 this is 7, the fourth digit from the right; IllustNumber is 89 and
    /// SpNumber is 1.
    /// </summary>
    public int SkillBit => (int)(Id / 1000 % 10);
    public int IllustNumber => (int)(Id / 10 % 100);
    public int SpNumber => (int)(Id % 10);
    /// <summary>
    /// Only a last digit of 1 gives false; 0 counts as special too.
    /// </summary>
    public bool IsSp => SpNumber != 1;
}

public sealed class UnitTable : MasterTable<long, UnitRecord>;
