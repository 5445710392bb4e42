using System.Text;

namespace Client.Scenes.Fight;

/// <summary>A fight that begins in the middle: the game picks it up like one that was interrupted.</summary>
public static class PreparedFight
{
    /// <summary>The placeholder for the player's name in the text.</summary>
    public const string Player = "{player}";

    /// <param name="fight">The whole fight as text.</param>
    /// <param name="name">The player's name.</param>
    public static SettingData Take(string fight, string name = "")
    {
        var path = Path.Combine(GameData.FightSaveDataRoot, GameData.FightDataFileName + GameData.FightSaveDataExt + GameData.FightJsonDataExt);
        // The text already has the quotes round the name; those inside it stay escaped.
        var written = Sixfold.Shared.Json.Write(name)[1..^1];
        var text = fight.Replace(Player, written, StringComparison.Ordinal);
        return new(path) { Unsaved = FightUtil.Try(() => Sixfold.Engine.Files.Write(path, Encoding.UTF8.GetBytes(text))) ? null : text };
    }
}
