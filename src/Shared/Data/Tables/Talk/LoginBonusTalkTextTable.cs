namespace Client.DataModel.Tables;

/// <summary>The text of a line with a login bonus.</summary>
public sealed class LoginBonusTalkTextRecord : MasterRecord<long>
{
    public string ja = "";
}

public sealed class LoginBonusTalkTextTable : MasterTable<long, LoginBonusTalkTextRecord>;
