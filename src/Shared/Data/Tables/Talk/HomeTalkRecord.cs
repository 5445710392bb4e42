namespace Client.DataModel.Tables;

/// <summary>A line that a character speaks on one of the home tabs, and when.</summary>
public abstract class HomeTalkRecord : MasterRecord<long>
{
    [Ref("Character")] public long Character1;
    public string Text = "";
    public int ConditionType;
    public string ConditionValue1 = "";
    public string ConditionValue2 = "";
    public string CueName = "";
    public string AdvMotion = "";
}
