/*
 * Gives a ranked computer opponent its deck, looks and profile texts; CpuRankDataRecord.DeckId
 * points here.
 */
namespace Client.DataModel.Tables;

/// <summary>A computer opponent with a profile like a player's.</summary>
public sealed class DeckRankFightCpuRecord : MasterRecord<long>
{
    /// <summary>
    /// Selects the cards from DeckItem, which Deck rows use as well, so a number shared with a Deck
    /// row means shared cards.
    /// </summary>
    public long GroupId;
    [TextId] public string NameId = "";
    [Ref("ClanData")] public long ClanId;
    [TextId] public string FighterNameId = "";
    public string AIAssetName = "";
    public byte Rule;
    [Ref("FightSkin")] public long SkinId;
    [Ref("Sleeve")] public long SleeveId;
    [Ref("FightBG")] public long MatId;
    [Ref("Emblem")] public long Emblem;
    [Ref("TitleName")] public long Title;
    [TextId] public string UserName = "";
    [TextId] public string Comment = "";
}

public sealed class DeckRankFightCpuTable : MasterTable<long, DeckRankFightCpuRecord>;
