namespace Client.Scenes.Fight;

/// <summary>If both players have the same fighter, the enemy's wears other clothes: otherwise nobody could tell them apart.</summary>
public static class Doubles
{
    public static long SkinOf(PlayerContext player) =>
        player.Settings is not { } settings ? 0
            : player.IsOwner || player.Oppo?.Settings is not { } other ? settings.SkinId
            : SkinBeside(settings.SkinId, other.SkinId);

    /// <param name="skin">The one to be shown.</param>
    /// <param name="own">The one that is shown beside it.</param>
    public static long SkinBeside(long skin, long own)
    {
        if (skin != own || GameData.CharacterSkinTable is not { } skins || skins[skin] is not { } worn) return skin;
        return skins.Records.Find(other => other.Id != skin && other.CharacterVoiceId == worn.CharacterVoiceId)?.Id ?? skin;
    }
}
