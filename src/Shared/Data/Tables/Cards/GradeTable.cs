namespace Client.DataModel.Tables;

/// <summary>The label of a grade's skill.</summary>
public sealed class GradeRecord : MasterRecord<long>
{
    public string ja = "";
    public string skill = "";
}

public sealed class GradeTable : MasterTable<long, GradeRecord>;
