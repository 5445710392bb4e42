namespace Client.DataModel.Tables;

/// <summary>Days of a line-up of home characters.</summary>
public sealed class HomeCharacterTableRecord : MasterRecord<long>
{
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    public int CharacterCount;
    public int FighterCount;
    public int HomeCharacterGroup;
}

public sealed class HomeCharacterTableTable : MasterTable<long, HomeCharacterTableRecord>;
