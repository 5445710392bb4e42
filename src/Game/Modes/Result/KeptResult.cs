using Client.Scenes.Fight;
using Nexa;

namespace Client.Scenes.FightResult;

/// <summary>A result that its player hasn't seen to the end. It outlives the program: the next start shows it, and books nothing again.</summary>
internal static class KeptResult
{
    public static void Keep(SettingData settings, CollectedData? collected, ResultFightResponse answer)
    {
        try
        {
            FightUtil.WriteTextWithEncrypt(GameData.KeptResultPath, new ResultReplay(settings, collected, answer).ToString());
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The result can't be kept: {e.Message}");
        }
    }

    /// <summary>Null when there is none. One that can't be read is gone for good.</summary>
    public static ResultReplay? Load()
    {
        if (!FileHelper.ExistsFileAt(GameData.KeptResultPath)) return null;
        try
        {
            if (FightUtil.ReadTextWithDecrypt(GameData.KeptResultPath) is { } text) return new(text);
        }
        catch (Exception e)
        {
            Log.Warn($"The kept result can't be read: {e.Message}");
        }

        Forget();
        return null;
    }

    public static void Forget() => FileHelper.SafeDeleteFile(GameData.KeptResultPath);
}
