namespace Client.DataModel.Tables;

/// <summary>What a card's ability shows. The arrays are parallel.</summary>
public sealed class AbilityVFXRecord : MasterRecord<long>
{
    [Ref("Ability")] public long AbilityId;
    [Asset(AssetKind.Bundle)] public string AssetBundleName = "";
    public int[] TimingIds = new int[4];
    public byte[] CheckTypes = new byte[4];
    public string[] Names = ["", "", "", ""];
}

public sealed class AbilityVFXTable : MasterTable<long, AbilityVFXRecord>;
