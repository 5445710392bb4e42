using Client.DataModel.Settings;
using Plinth.AssetBundles;

namespace Plinth.Foundation;

public enum EnvironmentId
{
    Production = 0,
    Examination = 1,
    Development = 11,
    Test = 12,
    Plinth = 13,
    Staging1 = 21,
    Staging2 = 22,
    Future1 = 31,
    Trial = 91,
}

/// <summary>Which servers this program talks to.</summary>
public sealed partial class Director
{
    private const string KeyOfEnvironment = "Director.EnvironmentIndex";

    private static ClientSettingsTable? _settingsTable;
    private static int _environmentIndex;
    private static string _assetBundleServerRoot = "", _htmlServerRoot = "";

    /// <summary>The known environments. When they can't be loaded, the next use tries again.</summary>
    public static ClientSettingsTable? SettingsTable => _settingsTable ??= ClientSettingsTable.Read(Assets.Shipped<TextAsset>("clientsettingstable"));

    /// <summary>Developers choose any, and the choice is kept. Players have only the first two.</summary>
    public static int EnvironmentIndex
    {
        get => DebugHelper.IsDebugBuild ? Prefs.GetInt(KeyOfEnvironment, (int)EnvironmentId.Development) : _environmentIndex;
        set
        {
            if (DebugHelper.IsDebugBuild) Prefs.Set(KeyOfEnvironment, value);
            else if (value is (int)EnvironmentId.Production or (int)EnvironmentId.Examination) _environmentIndex = value;
        }
    }

    public static bool IsProductionEnvironment => EnvironmentIndex == (int)EnvironmentId.Production;
    public static bool IsExaminationEnvironment => EnvironmentIndex == (int)EnvironmentId.Examination;

    public static bool ExaminationEnvironment
    {
        set
        {
            EnvironmentIndex = (int)(value ? EnvironmentId.Examination : EnvironmentId.Production);
            if (!value) return;
            _assetBundleServerRoot = _htmlServerRoot = "";
            AssetBundleManager.SetSourceAssetBundleUri(AssetBundleServerRoot);
        }
    }

    public static string? EnvironmentName => GetEnvironmentName(-1);
    public static string? EnvironmentDriveLetter => GetEnvironmentDriveLetter(-1);
    public static string AssetBundleServerRoot =>
        _assetBundleServerRoot != "" ? _assetBundleServerRoot : _assetBundleServerRoot = GetEnvironmentAssetBundleServerRoot(-1) ?? "";
    public static string HtmlServerRoot => _htmlServerRoot != "" ? _htmlServerRoot : _htmlServerRoot = GetEnvironmentHtmlServerRoot(-1) ?? "";
    public static string[] CompetitionHosts => GetEnvironmentRecord(-1)?.CompetitionHosts ?? [];

    /// <summary>A negative index stands for the current environment.</summary>
    public static ClientSettingsRecord? GetEnvironmentRecord(int index) => SettingsTable?[index < 0 ? EnvironmentIndex : index];
    public static string? GetEnvironmentName(int index) => GetEnvironmentRecord(index)?.DisplayName;
    public static string? GetEnvironmentDriveLetter(int index) => GetEnvironmentRecord(index)?.DriveLetter;
    public static string? GetEnvironmentAssetBundleServerRoot(int index) => GetEnvironmentRecord(index)?.AssetBundleServerRoot;
    public static string? GetEnvironmentHtmlServerRoot(int index) => GetEnvironmentRecord(index)?.HtmlServerRoot;
}
