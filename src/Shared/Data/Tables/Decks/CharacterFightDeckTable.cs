namespace Client.DataModel.Tables;

/// <summary>A grade of the fights against a character.</summary>
public sealed class CharacterFightDeckRecord : MasterRecord<long>
{
    [Ref("Character")] public int CharacterId;
    public int StaminaConsumption;
    public int FightersGrade;
    public int difficulty;
    [Ref("FightRule")] public int FightRule;
    [Ref("FightPowerAdjustment")] public int PowerAdjust;
    [Ref("CharacterFightDeck")] public int NextGradeId;
    public int NextGradeBondsLevel;
    [Ref("Deck")] public int DeckId;
    public int MaxFightCount;
    [Ref("Mission")] public long[] MissionId = new long[3];
    public int DropItemId;
    public int BondsPoint;
    /// <summary>How well the fighter thinks, whatever the deck says: a mind's number. 0: the deck decides.</summary>
    public int Mind;
}

public sealed class CharacterFightDeckTable : MasterTable<long, CharacterFightDeckRecord>;
