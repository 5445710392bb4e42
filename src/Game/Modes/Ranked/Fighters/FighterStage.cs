using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>
/// A fighter, alive, at home. When another one is chosen, the place and the figure change like the scenery of a stage: the old ones leave to the left.
/// The figure has to be in the pool first: <see cref="MenuStateDelegates.PushStateFigureLoader"/>.
/// </summary>
public sealed class FighterStage : Component
{
    private const float Seconds = 0.3f;

    /// <summary>Has a place for each clan, named after its number, and a node "Figure" for the fighter.</summary>
    [Scene] private SceneObject? _sheet;

    private SceneObject? _shown;
    private long _skin;

    public Puppet2DController? Figure { get; private set; }

    /// <param name="pool">Contains the fighter's figure.</param>
    /// <param name="skin">The fighter, in the outfit for fights.</param>
    /// <param name="motion">The first motion: a word of the motion table, such as "wave".</param>
    public void Show(ObjectPool? pool, long skin, string motion = "")
    {
        if (_skin == skin && Figure != null) return;
        var (before, sheet) = (_shown, _sheet == null ? null : World.Copy(_sheet, Transform));
        (_skin, _shown, Figure) = (skin, sheet, null);
        if (sheet == null) return;
        GameHelper.SetActive(sheet, true);
        // Fighters without their own place appear in the first one.
        Transform[] places = [.. sheet.Transform.Where(place => int.TryParse(place.Name, out _))];
        var own = Math.Max(0, Array.FindIndex(places, place => place.Name == $"{GameData.SkinIdToClanId(skin)}"));
        for (var i = 0; i < places.Length; i++) GameHelper.SetActive(places[i], i == own);
        Figure = LivingFigure.Stand(pool, skin, sheet.Transform.Find("Figure"), motion);
        if (before != null) Change(before, sheet);
    }

    public void Move(string word) => LivingFigure.Move(Figure, _skin, word);

    public void Clear()
    {
        World.Destroy(_shown);
        (_shown, Figure, _skin) = (null, null, 0);
    }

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
