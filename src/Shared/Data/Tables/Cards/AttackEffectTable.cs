namespace Client.DataModel.Tables;

/// <summary>Names of an attack's effect and sound.</summary>
public sealed class AttackEffectRecord : MasterRecord<byte>
{
    public string EffectName = "";
    public string EffectSound = "";
}

public sealed class AttackEffectTable : MasterTable<byte, AttackEffectRecord>;
