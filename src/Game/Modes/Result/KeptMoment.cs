using Client.Scenes.Fight;

namespace Client.Scenes.FightResult;

/// <summary>
/// A moment that the player hasn't seen to the end, kept as text beside the fights. It survives a crash: the next start shows it and books nothing twice.
/// </summary>
internal static class KeptMoment
{
    public static void Keep(string path, string text) =>
        FileHelper.TryWrite("What was won can't be kept to be shown again", () => FightUtil.WriteTextWithEncrypt(path, text));

    /// <summary>Null if there is none. A text that can't be read is deleted.</summary>
    public static T? Load<T>(string path, Func<string, T> read) where T : class
    {
        if (!FileHelper.ExistsFileAt(path)) return null;
        try
        {
            if (FightUtil.ReadTextWithDecrypt(path) is { } text) return read(text);
        }
        catch (Exception e)
        {
            Log.Warn($"What was kept to be shown again can't be read: {e.Message}");
        }

        FileHelper.SafeDeleteFile(path);
        return null;
    }
}
