using System.Globalization;

namespace Client.Scenes.Menus;

/// <summary>A friends' room has a number that players pass on to each other. Its name also contains the environment and the version.</summary>
public static class RoomIdConverter
{
    public const string RoomIdConverterVersion = "1.0.0";
    private const int Rooms = 1_000_000_000;

    public static int Generate() => Chance.Decide.Int(0, Rooms);

    public static string EncodeChars(int roomId)
    {
        var text = new char[MenuDefines.RoomIdCount];
        for (var i = text.Length - 1; i >= 0; i--, roomId /= MenuDefines.RoomIdChars.Length)
            text[i] = MenuDefines.RoomIdChars[roomId % MenuDefines.RoomIdChars.Length];
        return new(text);
    }

    public static string AddEnvironmentRoomName(string roomId) => $"{roomId}:{Director.EnvironmentIndex}:{RoomIdConverterVersion}";
    public static string GetRoomIdToEnvironmentRoomName(string environmentRoomName) => environmentRoomName.Split(':')[0];

    /// <summary>Reads what the player typed, with or without commas. Null: it isn't the number of a room.</summary>
    public static int? Read(string text)
    {
        var digits = text.Trim().Replace(",", "", StringComparison.Ordinal);
        return digits.Length is > 0 and <= MenuDefines.RoomIdCount && digits.All(char.IsAsciiDigit) ? int.Parse(digits, CultureInfo.InvariantCulture) : null;
    }

    /// <summary>The number as screens show it: 048,219,305.</summary>
    public static string Show(string environmentRoomName) =>
        Read(GetRoomIdToEnvironmentRoomName(environmentRoomName)) is { } id ? id.ToString("000,000,000", CultureInfo.InvariantCulture) : "";
}
