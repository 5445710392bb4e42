using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>What both fighters say. Some pairs have lines of their own.</summary>
public sealed partial class LayerStart
{
    private const string Usual = "FightStart", None = "none";
    private const float BeforeEach = 0.5f;

    /// <summary>One after the other: none begins before the other has ended.</summary>
    private static IEnumerator CoSpeak((string Sheet, string Cue)[] voices)
    {
        foreach (var (sheet, cue) in voices)
        {
            for (var left = BeforeEach; left > 0; left -= Clock.Delta) yield return null;
            if (sheet == "" || cue == "") continue;
            VoiceManager.Play(sheet, cue);
            while (VoiceManager.IsPlayingLatestPlayback) yield return null;
        }

        MusicManager.Volume = 1;
    }

    /// <summary>Of P1, then of P2: a sheet and a cue, empty without a voice.</summary>
    private (string Sheet, string Cue)[] ChooseVoices()
    {
        var settings = ModelFight.GetSettingData() ?? Context!.Settings!;
        var skins = settings.Players.Select(player => player.SkinId).ToArray();
        var records = skins.Select(GameData.FightSkinIdToVoiceRecord).ToArray();
        var sets = FightUtil.FightStartVoiceRecord(skins[0], skins[1]);
        var set = sets is { Count: > 0 } ? sets[Chance.Show.Int(0, sets.Count)] : null;
        return [.. records.Select((voice, i) =>
        {
            if (voice == null) return ("", "");
            var speaks = set == null ? None : set.CharacterSkinId == skins[0] == (i == 0) ? set.CueName : set.CueNameOppo;
            return (voice.CueSheetFight, speaks == None ? FightUtil.VoiceBaseName(voice.Id, Usual) ?? "" : speaks);
        })];
    }
}
