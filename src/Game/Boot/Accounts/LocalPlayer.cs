using System.Globalization;
using Client.Scenes.Adventure;
using Client.Scenes.Fight;
using Client.Scenes.FightResult;
using Client.Scenes.Menus;
using Plinth.Media.Middleware;
using Server.Common;

namespace Sixfold.Game.Boot;

/// <summary>The player on this machine. Several can take turns: on each server they are another one.</summary>
public static class LocalPlayer
{
    private const string KeyOfOthers = "OtherPlayers";

    /// <summary>Whom the last login has replaced with a new player, until the title has said so.</summary>
    public static string Missing { get; set; } = "";

    private static string Name => GameData.LocalFriendId != 0 ? $"{GameData.LocalFriendId}" : $"{GameData.LocalUserId} {GameData.LocalUserName}";

    /// <summary>Whether others have played here before: perhaps on other servers.</summary>
    public static bool HasOthers => Json.ReadMap(Prefs.GetText(KeyOfOthers)) is { Count: > 0 };

    /// <summary>
    /// Forgets everything that belonged to this player, and the machine's id. That id opens the other players' accounts, too: without a link they are lost.
    /// Those who are linked can be fetched, and begin here with new preferences.
    /// </summary>
    public static void Forget()
    {
        var folder = GameData.LocalFolder;
        Exchange(null);
        GameData.LocalFolder = folder;
        ModelAdventure.ResetInterruptedData();
        FightUtil.DeleteFightDataFiles();
        KeptResult.Forget();
        KeptClimb.Forget();
        KeptPacks.Forget();
        Missing = "";
        FileHelper.SafeDeleteDirectory(GameData.ToMyRoomThumbnailPath(null), true);
    }

    /// <summary>Another player plays here from now on, and nothing of the former one is kept.</summary>
    public static void Replace(long id, string name)
    {
        KeepId(Forget);
        (GameData.LocalUserId, GameData.LocalUserName) = (id.ToString(CultureInfo.InvariantCulture), name);
    }

    /// <summary>Whether this player was the last one here.</summary>
    public static bool IsLast(gv.UserData my) => NamesOf(my).Contains(Name);

    /// <summary>
    /// Another player plays here for a while. The former one's preferences wait among the others, and their files in a folder that only they use.
    /// </summary>
    /// <returns>Whether the new one has never played here.</returns>
    public static bool Change(gv.UserData my)
    {
        var others = Json.ReadMap(Prefs.GetText(KeyOfOthers)) ?? [];
        Prefs.Delete(KeyOfOthers);
        others[Name] = Prefs.All;
        object? own = null;
        var isBack = NamesOf(my).Any(name => others.Remove(name, out own));
        KeepId(() => Exchange(own as string));
        if (!isBack) GameData.LocalFolder = $"others/{my.FriendId}/";
        Prefs.Set(KeyOfOthers, Json.Write(others));
        return !isBack;
    }

    /// <summary>Earlier versions didn't keep the friend id, and a player who has just been moved here logs in for the first time.</summary>
    private static string[] NamesOf(gv.UserData my) => [$"{my.FriendId}", $"{my.Id} {my.Name}"];

    /// <summary>Continues with saved preferences, or with none. The downloaded files stay, and so do the choice of server and the other players.</summary>
    private static void Exchange(string? saved)
    {
        var (version, environment, others) = (GameData.GetAssetVersion(), Director.EnvironmentIndex, Prefs.GetText(KeyOfOthers));
        if (saved != null) Prefs.All = saved;
        else Prefs.DeleteAll();
        Director.EnvironmentIndex = environment;
        GameData.SetAssetVersion(version);
        Prefs.Set(KeyOfOthers, others);
        ModelLoginBonus.UserLoginBonusList = [];
        // The mute settings have changed, too: this applies them to the sounds that are playing now.
        (MusicManager.Mute, SoundManager.Mute, VoiceManager.Mute) = (MusicManager.IsMute, SoundManager.IsMute, VoiceManager.IsMute);
    }

    /// <summary>The machine's id stays, and so do the terms accepted on it, and the volume: the room is as quiet as before.</summary>
    private static void KeepId(Action change)
    {
        var (uuid, terms, privacy) = (GameData.Uuid, GameData.AgreedTermsOfServiceVersion, GameData.AgreedPrivacyPolicyVersion);
        var (music, sound, voice) = (MusicManager.Loudness, SoundManager.Loudness, VoiceManager.Loudness);
        change();
        (MusicManager.Loudness, SoundManager.Loudness, VoiceManager.Loudness) = (music, sound, voice);
        (GameData.Uuid, GameData.AgreedTermsOfServiceVersion, GameData.AgreedPrivacyPolicyVersion) = (uuid, terms, privacy);
    }
}
