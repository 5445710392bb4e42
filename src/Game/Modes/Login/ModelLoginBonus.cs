using System.Globalization;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>
/// The login bonuses that are still to be shown; the player already has the gifts. Newcomers see theirs after the tutorial's story,
/// even if the game was closed in between.
/// </summary>
public sealed class ModelLoginBonus : ModelMenuBase
{
    private static readonly PerWorld<List<UserLoginBonus>> Pending = new(() => []);

    /// <param name="LoginBonusId">Its card.</param>
    /// <param name="Type">What kind of card.</param>
    /// <param name="Days">The day reached, from 1.</param>
    public sealed record UserLoginBonus(long LoginBonusId, int Type, int Days);

    public static List<UserLoginBonus> UserLoginBonusList { get => Pending.Value; set => Pending.Value = value; }
    /// <summary>The bonus that is being shown.</summary>
    public UserLoginBonus? CurrentLoginBonus { get; set; }

    public static UserLoginBonus ConvertToUserLoginBonus(LoginBonusRow row) => new(row.LoginBonusId, row.Type, row.Days);

    /// <summary>Reads what <see cref="setUserLoginBonusList"/> has stored; null for anything else.</summary>
    public static UserLoginBonus? ConvertToUserLoginBonus(object? stored) =>
        $"{stored}".Split(',') is [var id, var type, var days]
        && long.TryParse(id, CultureInfo.InvariantCulture, out var card)
        && int.TryParse(type, CultureInfo.InvariantCulture, out var kind)
        && int.TryParse(days, CultureInfo.InvariantCulture, out var day)
            ? new(card, kind, day) : null;

    public static void setUserLoginBonusList(IEnumerable<UserLoginBonus> bonuses)
    {
        UserLoginBonusList = [.. bonuses];
        if (IsLoginBonusOpened()) return;
        var stored = new JsonMap();
        foreach (var bonus in UserLoginBonusList) stored[$"{bonus.LoginBonusId}"] = $"{bonus.LoginBonusId},{bonus.Type},{bonus.Days}";
        GameData.SetLoginBonusParamList(stored);
    }

    public static bool IsLoginBonusOpened() => GameData.HasTutorialStoryFinished;

    /// <summary>Whether there is something to show, and the player has come far enough to see it.</summary>
    public static bool ShouldTransitionLoginBonus() => IsLoginBonusOpened() && (UserLoginBonusList.Count > 0 || GameData.HasLoginBonusParamListKey());

    /// <summary>Sorts the daily hello to the front. Bonuses of one kind stay as they came.</summary>
    public static void sortUserLoginBonusList() => UserLoginBonusList = [.. UserLoginBonusList.OrderBy(bonus => bonus.Type)];

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        CurrentLoginBonus = null;
    }
}
