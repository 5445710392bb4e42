namespace Client.Scenes.Fight;

/// <summary>Voices, cut-ins, power panels and names of zones. Nothing here changes the fight.</summary>
public static partial class FightUtil
{
    public static string? VoiceBaseName(string voiceId, string label) => NotBuilt.Answer<string>();
    public static Playback FightVoicePlay(PlayerContext player, string label) => NotBuilt.Answer<Playback>();
    public static string SkinIdToVoiceCueSheet(long skinId) => NotBuilt.Answer("");

    public static IEnumerator SingleCutin(int mode, ModelFight model, UnitContext? unit, PlayerContext player) => NotBuilt.Answer(CommandBase.End());
    public static IEnumerator AnimePlayShuffleLibrary(ModelFight model, PlayerContext player) => NotBuilt.Answer(CommandBase.End());

    public static void ShowBattlePower(UnitContext offence, UnitContext defence, UnitContext? booster) => NotBuilt.Answer();
    public static void HideBattlePower(FightContext context) => NotBuilt.Answer();

    /// <summary>Empty for the field and all zones without a name.</summary>
    public static string ZoneIdToText(ZoneId zone, bool from) => NotBuilt.Answer("");
}
