namespace Plinth.Media.Middleware;

/// <summary>The cue sheets in use, counted. A scene takes a snapshot when it starts and restores it when it leaves.</summary>
public sealed class CueManager : Singleton<CueManager>
{
    public static bool IsLoading => NotBuilt.Answer(false);
    public static bool IsReady => !IsLoading;
    public static CueMap CueMap => NotBuilt.Answer(new CueMap());

    public static Sheet? GetCueSheet(string cueSheetName) => Sheets.Get(cueSheetName);
    public static bool ExistsCueSheet(string cueSheetName) => GetCueSheet(cueSheetName) != null;
    public static bool ExistsCue(string cueSheetName, string cueName) => GetCueSheet(cueSheetName)?.Has(cueName) == true;
    public static void RegisterAcfWithPath(string acfPath) => NotBuilt.Answer();
    public static void UnregisterAcf() => NotBuilt.Answer();

    /// <summary>File names of downloaded sheets.</summary>
    public static void Register(string name, string acbPath, string? awbPath = null) => NotBuilt.Answer();

    /// <summary>Whole paths, or relative ones in the shipped content.</summary>
    public static void RegisterWithFullPath(string name, string acbPath, string? awbPath = null) => NotBuilt.Answer();
    public static void Register(string name, byte[] acbData, string? awbName = null) => NotBuilt.Answer();

    /// <summary>Only makes sure that the sheet is there: it counts no reference.</summary>
    public static void AddCueSheetWithCueSheetName(string sheetName) => NotBuilt.Answer();
    public static void Unregister(string name) => NotBuilt.Answer();
    public static void ReleaseAll() => NotBuilt.Answer();
    public static CueMap TakeSnapshot() => NotBuilt.Answer(new CueMap());
    public static void RestoreSnapshot(CueMap? snapshot = null) => NotBuilt.Answer();
    public static bool ExistsFile(string filePath) => FileHelper.ExistsFileAt(filePath);
}
