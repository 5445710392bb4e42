namespace Client.DataModel.Tables;

/// <summary>A day of a login bonus.</summary>
public sealed class LoginBonusRecord : MasterRecord<long>
{
    [Group("LoginBonusDate.LoginBonusGroupId")] public long LoginBonusGroupId;
    public long Day;
    public long ItemGroupId;
    public long NextLoginBonusId;
}

public sealed class LoginBonusTable : MasterTable<long, LoginBonusRecord>;
