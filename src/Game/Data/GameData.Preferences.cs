using System.Globalization;

namespace Client.DataModel;

/// <summary>Typed access to what is stored on this machine, and to the player who uses it.</summary>
public sealed partial class GameData
{
    public const string DefaultLocalUserId = "0";
    public const string DefaultLocalUserName = "";

    public static string PrefsKeyOfUuid => PrefsKeyWithEnvironment("UUID");
    public static string PrefsKeyOfLocalUserId => PrefsKeyWithEnvironment("LocalUserId");
    public static string PrefsKeyOfLocalUserName => PrefsKeyWithEnvironment("LocalUserName");
    public static string PrefsKeyOfLocalFriendId => PrefsKeyWithEnvironment("LocalFriendId");
    public static string PrefsKeyOfLocalFolder => "LocalFolder";

    /// <summary>The id that the server gave this machine. Without one, a stored player is a leftover from elsewhere and is forgotten.</summary>
    public static string Uuid
    {
        get
        {
            var uuid = GetPrefsString(PrefsKeyOfUuid, "");
            if (uuid == "" && !IsEmptyLocalUserId) (LocalUserId, LocalUserName) = (DefaultLocalUserId, DefaultLocalUserName);
            return uuid;
        }
        set => SetPrefsString(PrefsKeyOfUuid, value);
    }

    public static bool IsValidUuid => Uuid != "";

    public static string LocalUserId
    {
        get => GetPrefsString(PrefsKeyOfLocalUserId, DefaultLocalUserId);
        set => SetPrefsString(PrefsKeyOfLocalUserId, value);
    }

    public static bool IsEmptyLocalUserId => LocalUserId == DefaultLocalUserId;

    public static string LocalUserName
    {
        get => GetPrefsString(PrefsKeyOfLocalUserName, DefaultLocalUserName);
        set => SetPrefsString(PrefsKeyOfLocalUserName, value);
    }

    public static bool IsEmptyLocalUserName => LocalUserName == DefaultLocalUserName;

    /// <summary>The number by which friends find the player. It is random, while each server counts its user ids from 1. 0: not known yet.</summary>
    public static long LocalFriendId
    {
        get => GetPrefsLong(PrefsKeyOfLocalFriendId, 0);
        set => SetPrefsLong(PrefsKeyOfLocalFriendId, value);
    }

    /// <summary>The folder with the player's own files, such as "others/123456789/". Empty for the first player: theirs are beside the downloads.</summary>
    public static string LocalFolder
    {
        get => GetPrefsString(PrefsKeyOfLocalFolder, "");
        set => SetPrefsString(PrefsKeyOfLocalFolder, value);
    }

    /// <summary>Where a file is that belongs to the player, not to the machine.</summary>
    public static string ToLocalPlayerPath(string path) => Director.RelativeToDocumentPath(LocalFolder + path);

    /// <summary>What players store in one test environment isn't visible in another.</summary>
    public static string PrefsKeyWithEnvironment(string baseKey) =>
        Director.IsProductionEnvironment || Director.IsExaminationEnvironment ? baseKey : Director.EnvironmentDriveLetter + baseKey;

    /// <summary>An empty text counts as none.</summary>
    public static string GetPrefsString(string key, string otherwise) => Prefs.GetText(key) is { Length: > 0 } text ? text : otherwise;
    public static void SetPrefsString(string key, string value) => Prefs.Set(key, value);

    /// <summary>A negative number counts as none.</summary>
    public static int GetPrefsInt(string key, int otherwise) => Prefs.Has(key) && Prefs.GetInt(key) is >= 0 and var number ? number : otherwise;
    public static void SetPrefsInt(string key, int value) => Prefs.Set(key, value);

    public static bool GetPrefsBoolean(string key, bool otherwise) => Prefs.Has(key) ? Prefs.GetInt(key) != 0 : otherwise;
    public static void SetPrefsBoolean(string key, bool value) => Prefs.Set(key, value ? 1 : 0);

    /// <summary>A negative number counts as none.</summary>
    public static long GetPrefsLong(string key, long otherwise) =>
        long.TryParse(Prefs.GetText(key), CultureInfo.InvariantCulture, out var number) && number >= 0 ? number : otherwise;
    public static void SetPrefsLong(string key, long value) => Prefs.Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void DeletePrefsKey(string key) => Prefs.Delete(key);
}
