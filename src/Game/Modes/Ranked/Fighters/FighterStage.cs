using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>
/// A fighter, alive, before his own place. When another one is chosen, place and figure change like the sheets of a stage: the old ones leave to the left.
/// The pool needs his figure first: <see cref="MenuStateDelegates.PushStateFigureLoader"/>.
/// </summary>
public sealed class FighterStage : Component
{
    private const float Seconds = 0.3f;
    /// <summary>From a figure's middle to its hem, and to the highest hair. Screens end a little above that.</summary>
    private const float Hem = 426, Crown = 366;

    /// <summary>For each clan a place that is named after its number, and a node "Figure" where somebody stands.</summary>
    [Scene] private SceneObject? _sheet;

    private SceneObject? _shown;
    private long _skin;

    public Puppet2DController? Figure { get; private set; }

    /// <param name="pool">With his figure.</param>
    /// <param name="skin">Who, in what he wears in fights.</param>
    /// <param name="motion">What he does first: a word of the motion table, such as "wave".</param>
    public void Show(ObjectPool? pool, long skin, string motion = "")
    {
        if (_skin == skin && Figure != null) return;
        var (before, sheet) = (_shown, _sheet == null ? null : World.Copy(_sheet, Transform));
        (_skin, _shown, Figure) = (skin, sheet, null);
        if (sheet == null) return;
        GameHelper.SetActive(sheet, true);
        // Somebody without a place of his own stands in the first one.
        Transform[] places = [.. sheet.Transform.Where(place => int.TryParse(place.Name, out _))];
        var own = Math.Max(0, Array.FindIndex(places, place => place.Name == $"{GameData.SkinIdToClanId(skin)}"));
        for (var i = 0; i < places.Length; i++) GameHelper.SetActive(places[i], i == own);
        Stand(pool, skin, sheet);
        Move(motion);
        if (before != null) Change(before, sheet);
    }

    /// <summary>A word that he doesn't know changes nothing.</summary>
    public void Move(string word)
    {
        var motion = word == "" ? null : GameData.Puppet2DMotionTable?.Records.Find(m => m.ScriptName == word && m.CharacterSkinId == _skin);
        if (motion != null) Figure?.Animator?.Set("MotionId", motion.MotionId);
    }

    public void Clear()
    {
        World.Destroy(_shown);
        (_shown, Figure, _skin) = (null, null, 0);
    }

    private void Stand(ObjectPool? pool, long skin, SceneObject sheet)
    {
        var template = pool?.GetPrefab(GameData.FightSkinIdToPuppet2DAssetBundleName(skin));
        var place = sheet.Transform.Find("Figure");
        if (template == null || place == null) return;
        var figure = World.Copy(template, place);
        // Whoever wears a tall hat is smaller, on the same hem.
        var scale = MathF.Min(1, (Hem + Crown) / (Hem + Height(figure)));
        figure.Transform.LocalScale = new(scale, scale, 1);
        figure.Transform.LocalPosition = new(0, -Hem * (1 - scale), 0);
        GameHelper.SetActive(figure, true);
        Figure = figure.Get<Puppet2DController>();
    }

    private static float Height(SceneObject figure) =>
        figure.All<PuppetPaper>(Reach.Below, true).Select(paper => paper.Transform.Parent!.LocalPosition.Y + paper.Transform.LocalPosition.Y + paper.Transform.Box.Top).DefaultIfEmpty().Max();

    private void Change(SceneObject before, SceneObject after)
    {
        var width = Transform.Size.X;
        Tween.Run(this, 0, 1, Seconds, Ease.InOutSine, t =>
        {
            if (before != null) before.Transform.LocalPosition = new(-width * t, 0, 0);
            if (after != null) after.Transform.LocalPosition = new(width * (1 - t), 0, 0);
        }, () => World.Destroy(before));
    }
}
