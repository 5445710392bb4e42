using Client.DataModel.Tables;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>What both fighters say. Some pairs have lines of their own.</summary>
public sealed partial class LayerStart
{
    private const string Usual = "FightStart", None = "none";
    private const float BeforeEach = 0.5f;

    [Scene] public Transform? P1Bubble, P2Bubble;
    [Scene] public Label? P1Greeting, P2Greeting;

    /// <summary>One after another: none begins before the previous one has ended.</summary>
    private static IEnumerator CoSpeak((string Sheet, string Cue, string Words)[] voices)
    {
        foreach (var (sheet, cue, _) in voices)
        {
            for (var left = BeforeEach; left > 0; left -= Clock.Delta) yield return null;
            if (sheet == "" || cue == "") continue;
            VoiceManager.Play(sheet, cue);
            while (VoiceManager.IsPlayingLatestPlayback) yield return null;
        }

        MusicManager.Volume = 1;
    }

    /// <summary>P1's, then P2's: a sheet and a cue, empty without a voice, and the words, if the pair has lines of its own.</summary>
    private (string Sheet, string Cue, string Words)[] ChooseVoices()
    {
        var settings = ModelFight.GetSettingData() ?? Context!.Settings!;
        var skins = settings.Players.Select(player => player.SkinId).ToArray();
        var records = skins.Select(GameData.FightSkinIdToVoiceRecord).ToArray();
        var sets = FightUtil.FightStartVoiceRecord(skins[0], skins[1]);
        var set = sets is { Count: > 0 } ? sets[Chance.Show.Int(0, sets.Count)] : null;
        return [.. records.Select((voice, i) =>
        {
            if (voice == null) return ("", "", "");
            var begins = set?.CharacterSkinId == skins[0] == (i == 0);
            var speaks = set == null ? None : begins ? set.CueName : set.CueNameOppo;
            // A lesson's title would cover what they say to each other.
            var words = set == null || Context!.IsTutorialFight ? "" : WordsOf(set, begins ? 1 : 2);
            return (voice.CueSheetFight, speaks == None ? FightUtil.VoiceBaseName(voice.Id, Usual) ?? "" : speaks, words);
        })];
    }

    private static string WordsOf(FightStartSetRecord set, int number) =>
        GameData.GetLocalizedText($"GREET_{GameData.FightSkinIdToVoiceId(set.CharacterSkinId)}_{GameData.FightSkinIdToVoiceId(set.OpponentSkinId)}_{number}".ToUpperInvariant());

    private static void Greet(Transform? bubble, Label? label, string words)
    {
        GameHelper.SetActive(bubble, words != "");
        Tell(label, words);
    }
}
