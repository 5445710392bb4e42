using Plinth.AssetBundles;

namespace Client.Scenes.DebugMenu;

/// <summary>The game's own scripted fights, placed among the saved ones, where they can be played at any time.</summary>
public static class ScriptedFights
{
    private static readonly (string Bundle, string Name)[] All =
        [("fightdata/tutorial", "tutorial1"), ("fightdata/tutorial", "tutorial2"), ("fightdata/tutorial", "tutorial3")];

    public static IEnumerator CoLayOut()
    {
        foreach (var (bundle, name) in All)
        {
            yield return AssetBundleManager.CoTake<TextAsset>(bundle, name, fight =>
            {
                if (fight != null)
                    FileHelper.WriteText($"{GameData.FightDebugSaveDataRoot}/{name}{GameData.FightSaveDataExt}{GameData.FightJsonDataExt}", fight.Text);
            });
        }
    }
}
