namespace Client.Scripts;

/// <summary>Puts figures on screens. The pool needs them first: MenuStateDelegates.CoLoadFigures.</summary>
public static class LivingFigure
{
    /// <summary>From a figure's middle to its hem, and to the highest hair. Screens end a little above that.</summary>
    private const float Hem = 426, Crown = 366;

    /// <param name="pool">With the figure.</param>
    /// <param name="skin">Who, in what he wears in fights.</param>
    /// <param name="place">Gets the figure's middle.</param>
    /// <param name="motion">As <see cref="Move"/> knows it.</param>
    public static Puppet2DController? Stand(ObjectPool? pool, long skin, Transform? place, string motion = "")
    {
        var template = pool?.GetPrefab(GameData.FightSkinIdToPuppet2DAssetBundleName(skin));
        if (template == null || place == null) return null;
        var figure = World.Copy(template, place);
        // A figure with a tall hat is smaller, on the same hem.
        var scale = MathF.Min(1, (Hem + Crown) / (Hem + Height(figure)));
        figure.Transform.LocalScale = new(scale, scale, 1);
        figure.Transform.LocalPosition = new(0, -Hem * (1 - scale), 0);
        GameHelper.SetActive(figure, true);
        var controller = figure.Get<Puppet2DController>();
        Move(controller, skin, motion);
        return controller;
    }

    /// <param name="figure">Who moves.</param>
    /// <param name="skin">What he wears.</param>
    /// <param name="word">Of the motion table, such as "wave". A word that he doesn't know changes nothing.</param>
    public static void Move(Puppet2DController? figure, long skin, string word)
    {
        var motion = word == "" ? null : GameData.Puppet2DMotionTable?.Records.Find(m => m.ScriptName == word && m.CharacterSkinId == skin);
        if (motion != null) figure?.Animator?.Set("MotionId", motion.MotionId);
    }

    private static float Height(SceneObject figure) =>
        figure.All<PuppetPaper>(Reach.Below, true)
            .Select(paper => paper.Transform.Parent!.LocalPosition.Y + paper.Transform.LocalPosition.Y + paper.Transform.Box.Top).DefaultIfEmpty().Max();
}
