namespace Client.DataModel.Tables;

/// <summary>Other words for one that the card search knows.</summary>
public sealed class WordSearchConvertRecord : MasterRecord<long>
{
    public string Lang = "";
    public string OriginWord = "";
    public string[] SearchWords = ["", "", "", "", ""];
}

public sealed class WordSearchConvertTable : MasterTable<long, WordSearchConvertRecord>;
