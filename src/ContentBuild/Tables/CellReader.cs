using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>From a cell's text to the value of a column. Lists are written 1|0|0, members by name, colours as #rrggbb.</summary>
public static partial class CellReader
{
    public static string Date(DateTime date) => date.ToString(Json.DateForm, CultureInfo.InvariantCulture);

    public static object Read(FieldInfo column, string cell, object preset)
    {
        var members = column.GetCustomAttribute<MemberAttribute>()?.Enumeration;
        if (!column.FieldType.IsArray) return One(column, column.FieldType, cell, members);
        var element = column.FieldType.GetElementType()!;
        var words = cell == "" ? [] : Divider().Split(cell);
        var list = Array.CreateInstance(element, Math.Max(words.Length, ((Array)preset).Length));
        for (var i = 0; i < list.Length; i++) list.SetValue(i < words.Length ? One(column, element, words[i], members) : ((Array)preset).GetValue(i), i);
        return list;
    }

    private static object One(FieldInfo column, Type type, string word, Type? members)
    {
        if (type == typeof(string)) return word.Replace("\\n", "\n");
        if (type == typeof(bool))
            return word is "1" or "yes" or "true"
                || (word is "" or "0" or "no" or "false" ? false : throw new SourceFault($"{column.Name} is yes or no, not '{word}'"));
        if (type == typeof(Rgba)) return Colour(column, word);
        if (word == "") return Convert.ChangeType(0, type, CultureInfo.InvariantCulture);
        if (members != null && !char.IsDigit(word[0]) && word[0] != '-')
            return Enum.TryParse(members, word, out var member) ? Convert.ChangeType(
                Convert.ToInt64(member, CultureInfo.InvariantCulture), type, CultureInfo.InvariantCulture)
                : throw new SourceFault($"{column.Name}: there is no {members.Name} '{word}'", word, Enum.GetNames(members));
        try
        {
            var culture = CultureInfo.InvariantCulture;
            return Convert.ChangeType(type == typeof(float) ? double.Parse(word, culture) : long.Parse(word, culture), type, culture);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            throw new SourceFault($"{column.Name}: '{word}' is no number{(e is OverflowException ? $" that fits ({type.Name})" : "")}");
        }
    }

    private static Rgba Colour(FieldInfo column, string word)
    {
        if (word == "") return default;
        var isHex = word is { Length: 7 or 9 } && word[0] == '#';
        if (!isHex || !uint.TryParse(word.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var bytes))
            throw new SourceFault($"{column.Name}: '{word}' is no colour like #c0ffee");
        return Rgba.FromBytes(word.Length == 7 ? bytes << 8 | 0xff : bytes);
    }

    /// <summary>A bar between values, but not the one in a counted word: cop(y|ies).</summary>
    [GeneratedRegex(@"\|(?![^()|]*\))")]
    private static partial Regex Divider();
}
