namespace Client.DataModel.Tables;

/// <summary>The text of a mission's condition.</summary>
public sealed class MissionConditionRecord : MasterRecord<int>
{
    public string DispStr = "";
}

public sealed class MissionConditionTable : MasterTable<int, MissionConditionRecord>;
