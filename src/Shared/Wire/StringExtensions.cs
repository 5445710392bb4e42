using System.Text;

namespace Nexa;

/// <summary>Texts of messages in their other forms.</summary>
public static class StringExtensions
{
    public static byte[] ToBytes(string text) => Encoding.UTF8.GetBytes(text);
    public static string FromBytes(byte[] bytes) => Encoding.UTF8.GetString(bytes);
    public static string ToBase64(byte[] bytes) => Convert.ToBase64String(bytes);
    public static string ToBase64(string text) => ToBase64(ToBytes(text));

    /// <summary>Two to four numbers with points between them.</summary>
    public static Version ToVersion(string text) => Version.Parse(text);
    public static DateTime ToDateTime(string text) => Json.To<DateTime>(text);

    /// <summary><c>friend_list</c> becomes <c>FriendList</c>. Only first letters change: <c>USER_ID</c> becomes <c>USERID</c>.</summary>
    public static string SnakeToPascal(string key) =>
        string.Concat(key.Split('_', StringSplitOptions.RemoveEmptyEntries).Select(piece => char.ToUpperInvariant(piece[0]) + piece[1..]));
}
