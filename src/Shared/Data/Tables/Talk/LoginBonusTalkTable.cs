/*
 * Lines with the same GroupId form one talk, which a LoginBonusDate row names, and Order numbers
 * them within it.
 */
namespace Client.DataModel.Tables;

/// <summary>A line spoken with a login bonus.</summary>
public sealed class LoginBonusTalkRecord : MasterRecord<long>
{
    [Group("LoginBonusDate.LoginBonusTalkGroupId")] public long GroupId;
    public int Order;
    [Ref("Character")] public long Character;
    /// <summary>
    /// Holds the id of a LoginBonusTalkText row, not the words themselves.
    /// </summary>
    [Ref("LoginBonusTalkText")] public long Text;
    public string CueName = "";
    public string AdvMotion = "";
}

public sealed class LoginBonusTalkTable : MasterTable<long, LoginBonusTalkRecord>;
