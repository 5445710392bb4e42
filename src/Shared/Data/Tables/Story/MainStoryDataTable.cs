namespace Client.DataModel.Tables;

/// <summary>An episode of the main story and its fight.</summary>
public sealed class MainStoryDataRecord : MasterRecord<long>
{
    public int Series;
    public int Chapter;
    public int Episode;
    public int Ride;
    public byte Difficulity;
    public int ChapterLast;
    [Ref("FightRule")] public int FightRule;
    [Ref("FightPowerAdjustment")] public int PowerAdjust;
    public long OpenCondition;
    public byte SquareType;
    public long IndividualId;
    [Ref("FightSkin")] public long ChangeFightSkinId;
    /// <summary>Those who, as the story tells, are elsewhere during the fight.</summary>
    public long[] AwayIndividualIds = [];
    [Ref("Character")] public long MyCharId;
    [Ref("ClanData")] public long OverrideClanId;
    [Ref("Deck")] public long MyDeckId;
    [Ref("Character")] public long EmCharId;
    [Ref("Deck")] public long[] DeckGroupId = new long[3];
    public string[] MovieName = ["", ""];
    public int Stamina;
    [Ref("Mission")] public long[] StoryMissionId = new long[3];
    public bool ShouldMyShuffle;
    public bool ShouldEmShuffle;
    public bool ShouldMyMulligan;
    public bool ShouldEmMulligan;
    public byte PrimitiveType;
    public long RewordGroupId;
    public int ReleaseCondition;
    [Date] public string StartDate = "";
    /// <summary>How well the opponent thinks, whatever the deck says: a mind's number. 0: the deck decides.</summary>
    public int Mind;
}

public sealed class MainStoryDataTable : MasterTable<long, MainStoryDataRecord>;
