namespace Client.DataModel.Tables;

/// <summary>How hard a rarity makes a deck to build.</summary>
public sealed class BuildDifficultyRecord : MasterRecord<long>
{
    [Member(typeof(Rarity))] public byte Rarity;
    public int Point;
}

public sealed class BuildDifficultyTable : MasterTable<long, BuildDifficultyRecord>;
