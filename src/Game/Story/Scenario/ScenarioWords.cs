using Client.DataModel.Tables;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Scenario;

/// <summary>What stories can refer to in the running game, so that one can be played from its text without a build.</summary>
public static class ScenarioWords
{
    private const string Places = "place/", Things = "thing/", Films = "mana/";

    public static StoryWords Read()
    {
        var motions = GameData.Puppet2DMotionTable?.Records ?? [];
        string[] faces = [.. motions.Where(row => row.CharacterName == "FacialSkin").Select(row => row.ScriptName)];
        return new()
        {
            Speakers = (GameData.CharacterTable?.Records ?? []).DistinctBy(NameOf).ToDictionary(NameOf, who => who.SkinId),
            Faces = faces,
            Gestures = [.. motions.Select(row => row.ScriptName).Where(word => !word.Contains(' ')).Distinct().Except(faces)],
            Places = Below(Places, AssetBundleManager.GetAllAssetBundleNames()),
            Things = Below(Things, AssetBundleManager.GetAllAssetBundleNames()),
            Films = Below(Films, AssetBundleManager.Catalog.Keys),
            Music = Cues("bgm"),
            Sounds = Cues("story"),
        };
    }

    private static string[] Below(string folder, IEnumerable<string> names) =>
        [.. names.Where(name => name.StartsWith(folder, StringComparison.Ordinal)).Select(name => name[folder.Length..])];

    private static string NameOf(CharacterRecord who) => GameData.CharacterIdToCharacterName(who.Id);

    private static Dictionary<string, string> Cues(string sheet)
    {
        CueManager.AddCueSheetWithCueSheetName(sheet);
        return CueManager.GetCueSheet(sheet)?.Cues.ToDictionary(cue => cue, _ => sheet) ?? [];
    }
}
