namespace Client.Scenes.Fight;

/// <summary>Two players with the same fighter: the enemy's stands in moonlight, else nobody could tell who is who.</summary>
public static class Doubles
{
    private static readonly Color Moonlight = new(0.5f, 0.62f, 1);

    public static void StandInMoonlight(SceneObject figure)
    {
        foreach (var picture in figure.All<Graphic>(Reach.Below, hidden: true)) picture.Tint = Moonlight;
    }

    /// <param name="figure">A whole fighter or a face, newly made.</param>
    /// <param name="player">Whose it is.</param>
    public static void Tell(SceneObject? figure, PlayerContext? player)
    {
        if (figure == null || player is not { IsOwner: false, Settings: { } own, Oppo.Settings: { } other } || own.SkinId != other.SkinId) return;
        StandInMoonlight(figure);
    }
}
