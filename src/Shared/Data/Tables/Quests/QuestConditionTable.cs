namespace Client.DataModel.Tables;

/// <summary>Where a quest's jump button leads.</summary>
public sealed class QuestConditionRecord : MasterRecord<long>
{
    public int Scope;
    public string DispStr = "";
    [Member(typeof(QuestJumpId))] public int JumpId;
    [Ref("OpenScenes")] public int OpenScenesId;
}

public sealed class QuestConditionTable : MasterTable<long, QuestConditionRecord>;
