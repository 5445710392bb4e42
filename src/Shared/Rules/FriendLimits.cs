namespace Sixfold.Shared;

/// <summary>How many friends a player may have. It stands in the row of the grade that he works towards; in the last one for who has reached the top.</summary>
public static class FriendLimits
{
    public static int At(IReadOnlyList<FightersGradeRecord> grades, int grade)
    {
        var row = grades.FirstOrDefault(row => row.Grade == grade + 1) ?? (grades.All(row => row.Grade <= grade) ? grades.LastOrDefault() : grades[0]);
        return row?.MaxFriend ?? 0;
    }
}
