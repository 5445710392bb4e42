namespace Client.DataModel.Tables;

/// <summary>The texts of a card print.</summary>
[Ref("Unit")]
public sealed class UnitTextRecord : MasterRecord<long>
{
    public string Lang = "";
    public string Name = "";
    public string Phonetic = "";
    public string Flavor = "";
    public string Illustrator = "";
    public string Ability = "";
}

public sealed class UnitTextTable : MasterTable<long, UnitTextRecord>;
