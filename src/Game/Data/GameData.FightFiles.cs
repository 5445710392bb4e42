namespace Client.DataModel;

/// <summary>Where interrupted fights are kept. The path alone determines the format: no extension is encrypted, .json is text, all others are binary.</summary>
public sealed partial class GameData
{
    public const string FightSaveFileName = "eCVw#D3kGmGt6s4WL5hpzo";
    public const string FightSettingFileName = "cLEX#enhUbOWPH85ezipL8";
    public const string FightContextFileName = "sg7Y#av9aD90u6rWBhWeIK";
    public const string KeptResultFileName = "rM2q#Tz8uKfWc5nXh1Jd7B";
    public const string KeptClimbFileName = "wJ4e#Lb7sRgXy2mVt9Qk3C";
    public const string KeptPacksFileName = "hN6p#Zc3vDqMw8rSj1Tf5G";
    /// <summary>The name of every file that isn't encrypted.</summary>
    public const string FightDataFileName = "snapshot";

    public const string FightSaveDataExt = ".sav";
    public const string FightJsonDataExt = ".json";
    public const string FightSettingDataExt = ".stg";
    public const string FightContextDataExt = ".ctx";

    public static string FightSaveDataRoot => ToLocalPlayerPath("data0");
    /// <summary>Fights that developers saved by hand.</summary>
    public static string FightDebugSaveDataRoot => Director.RelativeToDocumentPath("fight/save");

    public static SaveDataFormat ToSaveDataFormat(string path) => Path.GetExtension(path).ToLowerInvariant() switch
    {
        "" => SaveDataFormat.Encrypted,
        FightJsonDataExt => SaveDataFormat.Json,
        _ => SaveDataFormat.Binary,
    };

    /// <summary>A result that the player hasn't seen yet, stored beside the fights.</summary>
    public static string KeptResultPath => $"{FightSaveDataRoot}/{KeptResultFileName}";
    /// <summary>A tournament's prizes that the player hasn't seen yet, stored beside the fights.</summary>
    public static string KeptClimbPath => $"{FightSaveDataRoot}/{KeptClimbFileName}";
    /// <summary>Cards from opened packs that the player hasn't seen yet, stored beside the fights.</summary>
    public static string KeptPacksPath => $"{FightSaveDataRoot}/{KeptPacksFileName}";

    public static string GetFightSaveDataPath(SaveDataFormat format) => FightFile(FightSaveFileName, FightSaveDataExt, format);
    public static string GetFightSaveDataPath(string fileName, SaveDataFormat format) => FightPath(fileName, FightSaveDataExt, format);
    public static string GetFightJsonDataPath() => GetFightSaveDataPath(SaveDataFormat.Json);
    public static string GetFightJsonDataPath(string fileName) => GetFightSaveDataPath(fileName, SaveDataFormat.Json);
    public static string GetFightSettingDataPath(SaveDataFormat format) => FightFile(FightSettingFileName, FightSettingDataExt, format);
    public static string GetFightSettingDataPath(string fileName, SaveDataFormat format) => FightPath(fileName, FightSettingDataExt, format);
    public static string GetFightContextDataPath(SaveDataFormat format) => FightFile(FightContextFileName, FightContextDataExt, format);
    public static string GetFightContextDataPath(string fileName, SaveDataFormat format) => FightPath(fileName, FightContextDataExt, format);

    public static bool IsSaveDataPath(string path) => IsFightFile(path, FightSaveFileName, FightSaveDataExt);
    public static bool IsSettingDataPath(string path) => IsFightFile(path, FightSettingFileName, FightSettingDataExt);
    public static bool IsContextDataPath(string path) => IsFightFile(path, FightContextFileName, FightContextDataExt);

    private static string FightFile(string secretName, string extension, SaveDataFormat format) =>
        FightPath(format == SaveDataFormat.Encrypted ? secretName : FightDataFileName, extension, format);

    private static string FightPath(string fileName, string extension, SaveDataFormat format) => $"{FightSaveDataRoot}/{fileName}" + format switch
    {
        SaveDataFormat.Encrypted => "",
        SaveDataFormat.Json => extension + FightJsonDataExt,
        _ => extension,
    };

    private static bool IsFightFile(string path, string secretName, string extension) => ToSaveDataFormat(path) switch
    {
        SaveDataFormat.Encrypted => Path.GetFileName(path) == secretName,
        SaveDataFormat.Json => HasExtension(Path.GetFileNameWithoutExtension(path), extension),
        _ => HasExtension(path, extension),
    };

    private static bool HasExtension(string path, string extension) => Path.GetExtension(path).Equals(extension, StringComparison.OrdinalIgnoreCase);
}
