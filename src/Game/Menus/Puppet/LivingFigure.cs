namespace Client.Scripts;

/// <summary>Puts figures on screens. They have to be in the pool first: MenuStateDelegates.CoLoadFigures.</summary>
public static class LivingFigure
{
    /// <summary>From a figure's centre to its hem, and to the highest hair. Screens end a little above that.</summary>
    private const float Hem = 426, Crown = 366;

    /// <param name="pool">Contains the figure.</param>
    /// <param name="skin">The fighter's skin.</param>
    /// <param name="place">Where the figure's centre goes.</param>
    /// <param name="motion">A word for <see cref="Move"/>.</param>
    public static Puppet2DController? Stand(ObjectPool? pool, long skin, Transform? place, string motion = "")
    {
        var template = pool?.GetPrefab(GameData.FightSkinIdToPuppet2DAssetBundleName(skin));
        if (template == null || place == null) return null;
        var figure = World.Copy(template, place);
        // A figure with a tall hat is scaled down, with its hem in the same place.
        var scale = MathF.Min(1, (Hem + Crown) / (Hem + Height(figure)));
        figure.Transform.LocalScale = new(scale, scale, 1);
        figure.Transform.LocalPosition = new(0, -Hem * (1 - scale), 0);
        GameHelper.SetActive(figure, true);
        var controller = figure.Get<Puppet2DController>();
        Move(controller, skin, motion);
        return controller;
    }

    /// <param name="figure">The figure to move.</param>
    /// <param name="skin">Its skin.</param>
    /// <param name="word">A word of the motion table, such as "wave". One that this skin doesn't have changes nothing.</param>
    public static void Move(Puppet2DController? figure, long skin, string word)
    {
        var motion = word == "" ? null : GameData.Puppet2DMotionTable?.Records.Find(m => m.ScriptName == word && m.CharacterSkinId == skin);
        if (motion != null) figure?.Animator?.Set("MotionId", motion.MotionId);
    }

    private static float Height(SceneObject figure) =>
        figure.All<PuppetPaper>(Reach.Below, true)
            .Select(paper => paper.Transform.Parent!.LocalPosition.Y + paper.Transform.LocalPosition.Y + paper.Transform.Box.Top).DefaultIfEmpty().Max();
}
