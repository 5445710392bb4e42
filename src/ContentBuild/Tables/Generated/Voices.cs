using Client.DataModel.Tables;

namespace Sixfold.ContentBuild.Tables;

/// <summary>What fighters say: how their cues are called, how many there are of each, and their emotes.</summary>
public static class Voices
{
    private static readonly string[] Situations =
    [
        "StandUp", "Spearhead", "StandDraw", "Ride", "SuperiorRide", "CrossRide", "Call", "SuperiorCall", "ActivateSkill", "MegaBlast", "PersonaBlast",
        "BattlePhase", "AttackSpearhead", "AttackRearguard", "AttackCount", "DriveCheck", "FirstCheck", "SecondCheck", "ThirdCheck", "DamageCheckFirst",
        "DamageCheckSecond", "DamageCheckThird", "GetCritical", "GetDraw", "GetStand", "GetHeal", "GetHealSix", "DamageSmall", "DamageBig", "PerfectGuard",
        "SoulCharge", "Bind", "Wait", "TimeOver", "LibraryOut", "HandAlmostOver", "HandOver", "FightStart", "FightWin", "FightEnd",
    ];

    /// <summary>Greeting, praise, surprise, thinking, last attack.</summary>
    private static readonly byte[] Expressions = [2, 8, 9, 6, 11];

    public static void Add(Rows rows, string content)
    {
        for (var i = 0; i < Situations.Length; i++)
            rows.Add(new FightVoiceBaseNamesRecord { Id = Situations[i], Index = i, Prefix = Prefix(i), Start = 1 }, Place.Program);
        var number = 0;
        foreach (var voice in rows.Of<CharacterVoiceRecord>().OrderBy(v => v.Id, StringComparer.Ordinal).ToArray())
        {
            var cues = Cues(content, voice.CueSheetFight);
            var counts = Situations.Select((_, i) => (byte)cues.Count(c => c.StartsWith(Prefix(i), StringComparison.Ordinal)));
            rows.Add(new FightVoiceVariationsRecord { Id = voice.Id, Counts = [.. counts] }, rows.PlaceOf(voice));
            for (var i = 1; i <= Expressions.Length; i++)
                rows.Add(new EmoteListRecord
                {
                    Id = ++number,
                    CharacterVoiceId = voice.Id,
                    EmoteNumber = i,
                    CueSheet = voice.CueSheetFight,
                    CueName = $"emote_{i}",
                    EmoteText = $"EMOTE_{voice.Id.ToUpperInvariant()}_{i}",
                    ExpressionId = Expressions[i - 1],
                }, rows.PlaceOf(voice));
        }
    }

    /// <summary>GetHeal_00001 is the first cue for that moment.</summary>
    private static string Prefix(int situation) => Situations[situation] + "_";

    internal static string[] Cues(string content, string sheet) =>
        Path.Combine(content, "sound", sheet + ".sheet") is var path && File.Exists(path) ? [.. SoundText.Read(path).Select(l => l.Words[0])] : [];
}
