using Client.DataModel.Tables;

namespace Sixfold.Game.FightLab;

/// <summary>Log texts that contain numbers, as their id and the numbers. All other texts show their id anyway.</summary>
public static class LabTexts
{
    private static readonly string[] Ids =
    [
        "FIGHT-LOG-ADD_POWER", "FIGHT-LOG-ADD_SHIELD_POWER", "FIGHT-LOG-BOOST", "FIGHT-LOG-COUNTER_BLAST", "FIGHT-LOG-COUNTER_CHARGE",
        "FIGHT-LOG-DECREASE_DRIVE", "FIGHT-LOG-FACE_UP_DAMAGE", "FIGHT-LOG-GIVE_DAMAGE_TO_UNIT", "FIGHT-LOG-SOUL_BLAST", "FIGHT-LOG-SOUL_CHARGE",
    ];

    public static void Load()
    {
        var texts = new TextTable();
        var banner = new TextRecord { Id = "FIGHT-LOG-DAMAGE_BANNER", ja = "FIGHT-LOG-DAMAGE_BANNER {0} {1}" };
        texts.Append([.. Ids.Select(id => new TextRecord { Id = id, ja = id + " {0}" }), banner]);
        GameData.AddLocalDatabase(new DataAsset(texts) { Name = texts.PackedName });
    }
}
