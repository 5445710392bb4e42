namespace Client.Scenes.Fight;

/// <summary>The files from which an interrupted fight goes on.</summary>
public static partial class FightUtil
{
    public static void SaveSettings(SettingData settings, SaveDataFormat format) => NotBuilt.Answer();
    public static bool LoadSettings(SettingData settings, SaveDataFormat format) => NotBuilt.Answer(false);
    public static void SaveContext(FightContext context, SaveDataFormat format) => NotBuilt.Answer();
    /// <summary>A write that fails is logged, and the fight goes on.</summary>
    public static bool TrySaveContext(FightContext context, SaveDataFormat format) => NotBuilt.Answer(false);
    public static bool LoadContext(FightContext context, SaveDataFormat format) => NotBuilt.Answer(false);
    public static void DeleteFightDataFiles() => NotBuilt.Answer();
}
