using System.Text;

namespace Client.Scenes.Fight;

/// <summary>A fight that begins in the middle: the game finds it as one that was interrupted.</summary>
public static class PreparedFight
{
    /// <summary>The word that stands in the text where the player's name belongs.</summary>
    public const string Player = "{player}";

    /// <param name="fight">The whole fight as a text.</param>
    /// <param name="name">The player's name.</param>
    public static SettingData Take(string fight, string name = "")
    {
        var path = Path.Combine(GameData.FightSaveDataRoot, GameData.FightDataFileName + GameData.FightSaveDataExt + GameData.FightJsonDataExt);
        // The name's quotes stand in the text already; those inside it stay.
        var written = Sixfold.Shared.Json.Write(name)[1..^1];
        var text = fight.Replace(Player, written, StringComparison.Ordinal);
        return new(path) { Unsaved = FightUtil.Try(() => Sixfold.Engine.Files.Write(path, Encoding.UTF8.GetBytes(text))) ? null : text };
    }
}
