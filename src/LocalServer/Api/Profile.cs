using System.Globalization;

namespace Sixfold.LocalServer.Api;

/// <summary>What the player shows to others. A value that isn't allowed leaves the old one, which the answer then contains.</summary>
internal static class Profile
{
    private const int Title = 1, Emblem = 2, Name = 3, Comment = 4;
    private const int OldestYear = 1900;

    public static CheckNgWordResponse CheckNgWord(Call c, string Name)
    {
        CheckWords(c, Name);
        return new();
    }

    public static ChangeStringResponse ChangeString(Call c, int ConfigKind, string ConfigString)
    {
        CheckWords(c, ConfigString);
        var text = ConfigString.Trim();
        // Other players' screens show the name in a single line.
        if (ConfigKind == Name && text.Length is > 0 and <= PlayerLimits.Name && text.All(IsSeen)) c.Player.Name = text;
        // Line breaks come from the screen and don't count.
        if (ConfigKind == Comment && text.Count(letter => letter != '\n') <= PlayerLimits.Comment) c.Player.Comment = text;
        return new() { ConfigKind = ConfigKind, ConfigString = ConfigKind == Name ? c.Player.Name : c.Player.Comment };
    }

    public static ChangeConfigResponse ChangeConfig(Call c, int[] ConfigKind, long[] ConfigValue)
    {
        foreach (var (kind, id) in ConfigKind.Zip(ConfigValue).Where(wish => c.Owned(wish.Second) > 0))
        {
            var thing = ItemKinds.Of(c.Master, id);
            if (kind == Title && thing == ItemType.Title) c.Player.Title = id;
            if (kind == Emblem && thing == ItemType.Emblem) c.Player.Emblem = id;
        }
        return new() { ConfigKind = [Title, Emblem], ConfigValue = [c.Player.Title, c.Player.Emblem] };
    }

    public static ChangeHomeSkinResponse ChangeHomeSkin(Call c, long HomeSkinId)
    {
        if (c.Owned(HomeSkinId) > 0 && ItemKinds.Of(c.Master, HomeSkinId) == ItemType.HomeSkin) c.Player.HomeSkin = HomeSkinId;
        return new();
    }

    public static ChangeBirthdayResponse ChangeBirthday(Call c, int BirthYear, int BirthMonth)
    {
        if (BirthYear < OldestYear || BirthYear > c.Now.Year || BirthMonth is < 1 or > 12 || BirthYear * 100 + BirthMonth > c.Now.Year * 100 + c.Now.Month)
            throw c.Refuse(ErrorCode.Invalid_Birthday);
        c.Player.Birth = BirthYear * 100 + BirthMonth;
        return new();
    }

    /// <summary>Whether a character is visible: with invisible ones, two names could look the same or a name be blank.</summary>
    private static bool IsSeen(char letter) =>
        !char.IsControl(letter)
        && char.GetUnicodeCategory(letter) is not (UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator);

    private static void CheckWords(Call c, string text)
    {
        if (c.Master.Get<NgWordTable>().Records.Exists(row => text.Contains(row.Word, StringComparison.OrdinalIgnoreCase)))
            throw c.Refuse(ErrorCode.Not_Use_Word);
    }
}
