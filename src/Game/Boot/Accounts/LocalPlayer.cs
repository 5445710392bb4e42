using System.Globalization;
using Client.Scenes.Adventure;
using Client.Scenes.Fight;
using Client.Scenes.FightResult;
using Client.Scenes.Menus;
using Plinth.Media.Middleware;

namespace Sixfold.Game.Boot;

/// <summary>The player on this machine.</summary>
public static class LocalPlayer
{
    /// <summary>Whom the last login has replaced with a new player, until the title has said so.</summary>
    public static string Missing { get; set; } = "";

    /// <summary>Forgets everything that belonged to this player. The downloaded files stay, and so does the choice of server.</summary>
    public static void Forget()
    {
        var (version, environment) = (GameData.GetAssetVersion(), Director.EnvironmentIndex);
        Prefs.DeleteAll();
        ModelAdventure.ResetInterruptedData();
        FightUtil.DeleteFightDataFiles();
        KeptResult.Forget();
        KeptClimb.Forget();
        KeptPacks.Forget();
        ModelLoginBonus.UserLoginBonusList = [];
        Missing = "";
        FileHelper.SafeDeleteDirectory(GameData.ToMyRoomThumbnailPath(null), true);
        Director.EnvironmentIndex = environment;
        GameData.SetAssetVersion(version);
        // The mute setting was deleted, too: this applies it to the sounds that are playing now.
        MusicManager.Mute = SoundManager.Mute = VoiceManager.Mute = false;
    }

    /// <summary>Another player plays here from now on. The machine's id stays, and so do the terms accepted on it.</summary>
    public static void Replace(long id, string name)
    {
        var (uuid, terms, privacy) = (GameData.Uuid, GameData.AgreedTermsOfServiceVersion, GameData.AgreedPrivacyPolicyVersion);
        Forget();
        (GameData.Uuid, GameData.AgreedTermsOfServiceVersion, GameData.AgreedPrivacyPolicyVersion) = (uuid, terms, privacy);
        (GameData.LocalUserId, GameData.LocalUserName) = (id.ToString(CultureInfo.InvariantCulture), name);
    }
}
