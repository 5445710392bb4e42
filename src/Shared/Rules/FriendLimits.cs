namespace Sixfold.Shared;

/// <summary>
/// How many friends a player may have. The number is in the row of the player's next grade; at the top it stays that of the last row.
/// </summary>
public static class FriendLimits
{
    public static int At(IReadOnlyList<FightersGradeRecord> grades, int grade)
    {
        var row = grades.FirstOrDefault(row => row.Grade == grade + 1) ?? (grades.All(row => row.Grade <= grade) ? grades.LastOrDefault() : grades[0]);
        return row?.MaxFriend ?? 0;
    }
}
