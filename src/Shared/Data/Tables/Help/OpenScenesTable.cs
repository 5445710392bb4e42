namespace Client.DataModel.Tables;

/// <summary>From when a screen is open.</summary>
public sealed class OpenScenesRecord : MasterRecord<long>
{
    public int OpenFG;
    [Ref("TutorialConditions")] public int TutorialStep;
}

public sealed class OpenScenesTable : MasterTable<long, OpenScenesRecord>;
