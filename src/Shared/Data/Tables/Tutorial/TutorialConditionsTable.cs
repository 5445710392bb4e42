namespace Client.DataModel.Tables;

/// <summary>A step of the tutorial and what must be done before it.</summary>
public sealed class TutorialConditionsRecord : MasterRecord<long>
{
    public string Description = "";
    public int Scene;
    public int CurrentFG;
    [Ref("MainStoryData")] public int ProgressStoryId;
}

public sealed class TutorialConditionsTable : MasterTable<long, TutorialConditionsRecord>;
