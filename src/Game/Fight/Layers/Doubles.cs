namespace Client.Scenes.Fight;

/// <summary>Two players with the same fighter: the enemy's stands in moonlight, else nobody could tell who is who.</summary>
public static class Doubles
{
    private static readonly Color Moonlight = new(0.5f, 0.62f, 1);

    /// <param name="figure">A whole fighter or a face, newly made.</param>
    /// <param name="players">Of this fight, in their order.</param>
    /// <param name="index">Whose it is.</param>
    public static void Tell(SceneObject? figure, IReadOnlyList<SettingData.Player?>? players, int index)
    {
        if (figure == null || index == 0 || players is not [{ } first, { } second, ..] || first.SkinId != second.SkinId) return;
        foreach (var picture in figure.All<Graphic>(Reach.Below, hidden: true)) picture.Tint = Moonlight;
    }
}
