namespace Client.DataModel.Tables;

/// <summary>What a card's attack shows.</summary>
public sealed class AttackVFXRecord : MasterRecord<int>
{
    public string Name = "";
    [Asset(AssetKind.Cue, "fight_vfx")] public string SEName = "";
    public bool IsGlint;
}

public sealed class AttackVFXTable : MasterTable<int, AttackVFXRecord>;
