namespace Client.DataModel.Tables;

/// <summary>A prepared deck and who plays it.</summary>
public sealed class DeckRecord : MasterRecord<long>
{
    public long GroupId;
    [TextId] public string NameId = "";
    [Ref("ClanData")] public long ClanId;
    [TextId] public string FighterNameId = "";
    public int AIAssetName;
    public byte Rule;
    [Ref("FightSkin")] public long SkinId;
    [Ref("Sleeve")] public long SleeveId;
    [Ref("FightBG")] public long MatId;
    [Ref("TitleName")] public long TitleId;
    [TextId] public string CommentId = "";
}

public sealed class DeckTable : MasterTable<long, DeckRecord>
{
    /// <summary>Without the decks that no fighter plays: those are for the top of the ladder, and too strong elsewhere.</summary>
    public DeckRecord[] OfFighters => [.. Records.Where(deck => deck.FighterNameId != "")];
}
