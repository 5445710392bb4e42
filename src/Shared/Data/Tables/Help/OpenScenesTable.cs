namespace Client.DataModel.Tables;

/// <summary>The fighter grade from which a screen is open.</summary>
public sealed class OpenScenesRecord : MasterRecord<long>
{
    public int OpenFG;
    [Ref("TutorialConditions")] public int TutorialStep;
}

public sealed class OpenScenesTable : MasterTable<long, OpenScenesRecord>;
