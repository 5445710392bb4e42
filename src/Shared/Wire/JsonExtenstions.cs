namespace Nexa;

/// <summary>Reads an answer's text.</summary>
public static class JsonExtention
{
    /// <summary>The object with its keys converted, null for a text without JSON. Anything but an object fails.</summary>
    public static JsonMap? ToJson(string text) => JsonExtenstions.SnakeToPascal(Json.To<JsonMap?>(Json.Read(text), "answer"));
}

/// <summary>Lookups that fail for a missing key and for another kind of value.</summary>
public static class JsonExtenstions
{
    public static List<object?>? ToList(JsonMap map, string key) => map.Get<List<object?>?>(key);
    public static JsonMap? ToJson(JsonMap map, string key) => map.Get<JsonMap?>(key);
    public static string? ToString(JsonMap map, string key) => map.Get<string?>(key);
    public static int ToInt(JsonMap map, string key) => map.Get<int>(key);

    /// <summary>The same tree with keys like <c>FriendList</c>. Lists inside lists stay as they are; of two keys that become one the later counts.</summary>
    public static JsonMap? SnakeToPascal(JsonMap? map)
    {
        if (map == null) return null;
        var result = new JsonMap();
        foreach (var (key, value) in map)
        {
            result[StringExtensions.SnakeToPascal(key)] = value switch
            {
                JsonMap inner => SnakeToPascal(inner),
                List<object?> list => list.Select(item => item is JsonMap inner ? SnakeToPascal(inner) : item).ToList(),
                _ => value,
            };
        }
        return result;
    }
}
