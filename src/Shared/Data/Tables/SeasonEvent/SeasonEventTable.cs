/*
 * The root row of a season event, from which its other tables are reached. Dice, roulette and
 * items are referred to by row id, special dice and story chapters by a group number, and cards,
 * squares and bosses carry this row's Id themselves.
 */
namespace Client.DataModel.Tables;

/// <summary>A dice board that runs for some weeks.</summary>
public sealed class SeasonEventRecord : MasterRecord<long>
{
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    [Ref("SeasonEventDice")] public long SeasonEventDiceId;
    /// <summary>
    /// The link is declared on the other side, by the Group attribute of SeasonEventSpecialDice,
    /// and can match several rows there.
    /// </summary>
    public long SpecialDiceGroupId;
    [Ref("Item")] public long TokenId;
    [Ref("Item")] public long DiceId;
    /// <summary>
    /// Holds the id of a SeasonEventRoulette row, despite a name that suggests a kind.
    /// </summary>
    [Ref("SeasonEventRoulette")] public long RouletteType;
    public long StoryGroupId;
    [Ref("ClanData")] public long ClanId;
    [Ref("MyRoomCharacter")] public long MyRoomCharalId;
    [Ref("FightSkin")] public long FightSkinId;
    [Ref("Sleeve")] public long SleeveId;
    [Ref("FightBG")] public long MatId;
    public string BGM = "";
    public string FeverBGM = "";
    [TextId] public string EventNameId = "";
    [Asset(AssetKind.Sheet)] public string CueSheet = "";
    /// <summary>
    /// This cue and those below belong to the sheet named in CueSheet, so changing the sheet
    /// affects them all.
    /// </summary>
    [Asset(AssetKind.Cue, nameof(CueSheet))] public string CueChecker1 = "";
    [Asset(AssetKind.Cue, nameof(CueSheet))] public string CueChecker2 = "";
    [Asset(AssetKind.Cue, nameof(CueSheet))] public string CueFight = "";
    [Asset(AssetKind.Cue, nameof(CueSheet))] public string CueNCard = "";
    [Asset(AssetKind.Cue, nameof(CueSheet))] public string CueSPCard = "";
    [Asset(AssetKind.Cue, nameof(CueSheet))] public string CueChange = "";
    [Asset(AssetKind.Cue, nameof(CueSheet))] public string CueToken1 = "";
    [Asset(AssetKind.Cue, nameof(CueSheet))] public string CueToken2 = "";
    [Asset(AssetKind.Cue, nameof(CueSheet))] public string CueToken3 = "";
    [Asset(AssetKind.Cue, nameof(CueSheet))] public string CueToken4 = "";
}

public sealed class SeasonEventTable : MasterTable<long, SeasonEventRecord>;
