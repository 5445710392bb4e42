namespace Client.DataModel.Tables;

/// <summary>Buttons that may be pressed during a part of a tutorial step.</summary>
public sealed class TutorialAcceptButtonIdsRecord : MasterRecord<long>
{
    [Ref("TutorialConditions")] public int Step;
    public int SubStepId;
    public string[] ButtonId = ["", ""];
}

public sealed class TutorialAcceptButtonIdsTable : MasterTable<long, TutorialAcceptButtonIdsRecord>;
