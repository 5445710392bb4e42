using System.Globalization;

namespace Client.DataModel;

/// <summary>The format of lists, dates and objects in the stored preferences. Anything unreadable counts as none.</summary>
public sealed partial class GameData
{
    private static long[]? ReadIds(string key)
    {
        var pieces = GetPrefsString(key, "").Split(',');
        var ids = new long[pieces.Length];
        for (var i = 0; i < ids.Length; i++)
            if (!long.TryParse(pieces[i], CultureInfo.InvariantCulture, out ids[i])) return null;
        return ids;
    }

    private static void WriteIds(string key, IEnumerable<long>? ids)
    {
        if (ids == null) DeletePrefsKey(key);
        else SetPrefsString(key, string.Join(',', ids));
    }

    private static DateTime ReadDate(string key, DateTime otherwise) =>
        DateTime.TryParse(GetPrefsString(key, ""), CultureInfo.InvariantCulture, out var date) ? date : otherwise;
    private static void WriteDate(string key, DateTime value) => SetPrefsString(key, value.ToString(Json.DateForm, CultureInfo.InvariantCulture));

    private static JsonMap? ReadObject(string key, JsonMap? otherwise) => GetPrefsString(key, "") is { Length: > 0 } text ? Json.ReadMap(text) : otherwise;

    private static void WriteObject(string key, JsonMap? value)
    {
        if (value == null) DeletePrefsKey(key);
        else SetPrefsString(key, Json.Write(value));
    }
}
