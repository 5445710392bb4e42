/*
 * Series and Chapter together place a chapter, and MainStoryData rows carry the same two columns
 * for their episodes.
 */
namespace Client.DataModel.Tables;

/// <summary>A chapter of the main story.</summary>
public sealed class MainStoryChapterDataRecord : MasterRecord<long>
{
    public int Series;
    public int Chapter;
    [TextId] public string HardOpenDescripstion = "";
    public string MovieName = "";
}

public sealed class MainStoryChapterDataTable : MasterTable<long, MainStoryChapterDataRecord>;
