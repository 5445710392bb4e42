using Client.Scenes.Fight;
using Nexa;

namespace Client.Scenes.FightResult;

/// <summary>The result of the last fight, kept until the player has seen all of it.</summary>
internal static class KeptResult
{
    public static void Keep(SettingData settings, CollectedData? collected, ResultFightResponse answer) =>
        KeptMoment.Keep(GameData.KeptResultPath, new ResultReplay(settings, collected, answer).ToString());
    public static ResultReplay? Load() => KeptMoment.Load(GameData.KeptResultPath, static text => new ResultReplay(text));
    public static void Forget() => FileHelper.SafeDeleteFile(GameData.KeptResultPath);
}
