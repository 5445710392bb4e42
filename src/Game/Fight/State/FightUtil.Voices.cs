using Client.DataModel.Tables;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>What fighters say. A situation has several lines; which one is chosen must never affect the fight.</summary>
public static partial class FightUtil
{
    /// <summary>The cue of one line, null when the voice has none for the situation.</summary>
    public static string? VoiceBaseName(string voiceId, string label)
    {
        if (GameData.FightVoiceBaseNamesTable?[label] is not { } lines || GameData.FightVoiceVariationsTable?[voiceId] is not { } variations) return null;
        int count = variations.Counts.SafeGetElementAt(lines.Index);
        return count == 0 ? null : $"{lines.Prefix}{lines.Start + Chance.Show.Int(0, count):D5}";
    }

    public static Playback FightVoicePlay(PlayerContext player, string label)
    {
        var voice = GameData.FightSkinIdToVoiceRecord(player.Settings?.SkinId ?? 0);
        return voice == null ? VoiceManager.Play("", "") : VoiceManager.Play(voice.CueSheetFight, VoiceBaseName(voice.Id, label));
    }

    public static string SkinIdToVoiceCueSheet(long skinId) => GameData.FightSkinIdToVoiceRecord(skinId)?.CueSheetFight ?? "";

    /// <summary>What a fighter says when riding one card; with an animation, the ride has a film.</summary>
    public static RideVoiceRecord? ToRideVoiceRecord(long skinId, long unitId)
    {
        var (voiceId, groupId) = (GameData.FightSkinIdToVoiceId(skinId), GameData.UnitIdToAbilityGroupId(unitId));
        return GameData.RideVoiceTable?.Records.Find(ride => ride.CharacterVoiceId == voiceId && ride.AbilityGroupId == groupId);
    }

    public static RideVoiceRecord? ToRideAnimationRecord(long skinId, long unitId) => ToRideVoiceRecord(skinId, unitId);

    /// <summary>What two fighters say to each other: first the pair as given, then reversed. Null without a table.</summary>
    public static List<FightStartSetRecord>? FightStartVoiceRecord(long skinId, long opponentSkinId)
    {
        if (GameData.FightStartSetTable is not { } table) return null;
        // Ids count from 0; others aren't considered.
        var sets = Enumerable.Range(0, table.Count).Select(id => table[id]).OfType<FightStartSetRecord>().ToArray();
        return [.. Of(skinId, opponentSkinId), .. Of(opponentSkinId, skinId)];

        IEnumerable<FightStartSetRecord> Of(long first, long second) => sets.Where(set => set.CharacterSkinId == first && set.OpponentSkinId == second);
    }
}
