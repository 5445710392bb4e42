using System.Globalization;
using Client.DataModel;
using Client.Scenes.Adventure;
using Client.Scenes.Fight;
using Client.Scenes.FightResult;
using Client.Scenes.Menus;
using Plinth.Media.Middleware;

namespace Sixfold.Game.Boot;

/// <summary>The player on this machine.</summary>
public static class LocalPlayer
{
    /// <summary>Forgets all that was the player's alone. What was downloaded stays, and so does the place where we play.</summary>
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
        FileHelper.SafeDeleteDirectory(GameData.ToMyRoomThumbnailPath(null), true);
        Director.EnvironmentIndex = environment;
        GameData.SetAssetVersion(version);
        // The players that sound now hear of it, too.
        MusicManager.Mute = SoundManager.Mute = VoiceManager.Mute = false;
    }

    /// <summary>Somebody else plays here from now on: he keeps the machine, and what was agreed to on it.</summary>
    public static void Replace(long id, string name)
    {
        var (uuid, terms, privacy) = (GameData.Uuid, GameData.AgreedTermsOfServiceVersion, GameData.AgreedPrivacyPolicyVersion);
        Forget();
        (GameData.Uuid, GameData.AgreedTermsOfServiceVersion, GameData.AgreedPrivacyPolicyVersion) = (uuid, terms, privacy);
        (GameData.LocalUserId, GameData.LocalUserName) = (id.ToString(CultureInfo.InvariantCulture), name);
    }
}
