namespace Client.Scenes.Fight;

/// <summary>Two players with the same fighter: the enemy's wears his other clothes, else nobody could tell who is who.</summary>
public static class Doubles
{
    public static long SkinOf(PlayerContext player) =>
        player.Settings is not { } settings ? 0
            : player.IsOwner || player.Oppo?.Settings is not { } other ? settings.SkinId
            : SkinBeside(settings.SkinId, other.SkinId);

    /// <param name="skin">The guest's.</param>
    /// <param name="own">Who stands beside him.</param>
    public static long SkinBeside(long skin, long own)
    {
        if (skin != own || GameData.CharacterSkinTable is not { } skins || skins[skin] is not { } worn) return skin;
        return skins.Records.Find(other => other.Id != skin && other.CharacterVoiceId == worn.CharacterVoiceId)?.Id ?? skin;
    }
}
