using Nexa;

namespace Client.Scenes.Menus;

/// <summary>The login bonuses that are still to be shown.</summary>
public sealed partial class ModelLoginBonus : ModelMenuBase
{
    /// <param name="Days">The day reached, from 1.</param>
    public sealed record UserLoginBonus(long LoginBonusId, int Type, int Days);

    public static UserLoginBonus ConvertToUserLoginBonus(LoginBonusRow row) => new(row.LoginBonusId, row.Type, row.Days);
    public static void setUserLoginBonusList(IEnumerable<UserLoginBonus> bonuses) => NotBuilt.Answer();
    /// <summary>There is something to show, and the player has come far enough to see it.</summary>
    public static bool ShouldTransitionLoginBonus() => NotBuilt.Answer(false);
}
