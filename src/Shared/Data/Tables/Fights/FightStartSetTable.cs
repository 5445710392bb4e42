namespace Client.DataModel.Tables;

/// <summary>What two fighters say to each other. The search counts ids from 0.</summary>
public sealed class FightStartSetRecord : MasterRecord<long>
{
    [Ref("FightSkin")] public long CharacterSkinId;
    [Ref("FightSkin")] public long OpponentSkinId;
    public string CueName = "";
    public string CueNameOppo = "";
    public byte Priority;
}

public sealed class FightStartSetTable : MasterTable<long, FightStartSetRecord>;
