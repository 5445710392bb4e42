using Client.DataModel.Settings;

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
    public static ClientSettingsTable? SettingsTable => NotBuilt.Answer<ClientSettingsTable>();
    public static int EnvironmentIndex { get => NotBuilt.Answer(0); set => NotBuilt.Answer(); }
    public static bool IsProductionEnvironment => EnvironmentIndex == (int)EnvironmentId.Production;
    public static bool IsExaminationEnvironment => EnvironmentIndex == (int)EnvironmentId.Examination;
    public static bool ExaminationEnvironment { set => NotBuilt.Answer(value); }
    public static string? EnvironmentName => GetEnvironmentName(-1);
    public static string? EnvironmentDriveLetter => GetEnvironmentDriveLetter(-1);
    public static string AssetBundleServerRoot => NotBuilt.Answer("");
    public static string HtmlServerRoot => NotBuilt.Answer("");

    public static ClientSettingsRecord? GetEnvironmentRecord(int index) => NotBuilt.Answer<ClientSettingsRecord>();
    public static string? GetEnvironmentName(int index) => GetEnvironmentRecord(index)?.DisplayName;
    public static string? GetEnvironmentDriveLetter(int index) => GetEnvironmentRecord(index)?.DriveLetter;
    public static string? GetEnvironmentAssetBundleServerRoot(int index) => GetEnvironmentRecord(index)?.AssetBundleServerRoot;
    public static string? GetEnvironmentHtmlServerRoot(int index) => GetEnvironmentRecord(index)?.HtmlServerRoot;
}
