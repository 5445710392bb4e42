using System.Text.RegularExpressions;
using Client.Scenes;

namespace Client.DataModel;

/// <summary>Words that stay Japanese in the code, translated by texts/fixed.txt.</summary>
public sealed partial class GameData
{
    /// <summary>The first character after the narrow letters: kana, ideographs and wide letters come after it.</summary>
    private const char FirstWide = '\u3000';

    private static (Regex Form, string Text)[]? _fixedTexts;

    /// <summary>The translation of a Japanese text; the text itself if it isn't Japanese or has no translation.</summary>
    public static string GetFixedText(string text)
    {
        if (text.AsSpan().IndexOfAnyExceptInRange('\0', (char)(FirstWide - 1)) < 0) return text;
        if (FindText(text) is { } whole) return whole;
        _fixedTexts ??= [.. TextTable?.Records.Where(r => r.Id.Contains("{0}")).Select(r => (FormOf(r.Id), r.ja)) ?? []];
        foreach (var (form, said) in _fixedTexts)
            if (form.Match(text) is { Success: true } found) return string.Format(said, [.. found.Groups.Values.Skip(1).Select(g => GetFixedText(g.Value))]);
        return text.All(c => c < FirstWide || IsWideDigit(c)) ? string.Concat(text.Select(NumberTextHelper.ToHalfWidth)) : text;
    }

    /// <summary>Captions use wide digits, which would look out of place among narrow letters.</summary>
    private static bool IsWideDigit(char c) => c is >= '０' and <= '９';

    /// <summary>{0} matches anything.</summary>
    private static Regex FormOf(string id) => new("^" + Regex.Replace(Regex.Escape(id), @"\\\{\d}", "(.*)") + "$", RegexOptions.Singleline);
}
