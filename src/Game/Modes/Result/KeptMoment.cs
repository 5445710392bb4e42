using Client.Scenes.Fight;

namespace Client.Scenes.FightResult;

/// <summary>
/// A moment that its player hasn't seen to the end, as a text beside the fights. It outlives the program: the next start shows it, and books nothing again.
/// </summary>
internal static class KeptMoment
{
    public static void Keep(string path, string text) =>
        FileHelper.TryWrite("What was won can't be kept to be shown again", () => FightUtil.WriteTextWithEncrypt(path, text));

    /// <summary>Null when there is none. A text that can't be read is gone for good.</summary>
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
