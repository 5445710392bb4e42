namespace Client.DataModel.Tables;

/// <summary>A range of characters that names may not contain.</summary>
public sealed class EmojiCodesRecord : MasterRecord<long>
{
    public string UnicodeMin = "";
    public string UnicodeMax = "";
}

public sealed class EmojiCodesTable : MasterTable<long, EmojiCodesRecord>;
