namespace Client.Scenes.Fight;

/// <summary>Marks the unit that is being pulled, and shows where the finger's movement points.</summary>
public sealed class FightTargetSelector : Component
{
    private static readonly Color Free = new(1, 1, 1, 0.55f), Aimed = new(1, 0.8f, 0.36f, 0.9f);
    private static readonly Vector3 Short = Vector3.One, Long = new(1.2f, 1.7f, 1);

    [Scene] public Image? Base;
    [Scene] public SceneObject? BaseLongRange;
    [Scene] public Transform? Point;

    public void ActiveLongRangeFrame(bool value) => GameHelper.SetActive(BaseLongRange, value);

    public void SetAimed(bool value)
    {
        if (Base != null) Base.Color = value ? Aimed : Free;
    }

    /// <param name="place">From the middle of the screen.</param>
    /// <param name="turned">Degrees by which the frame leans towards the middle column.</param>
    /// <param name="angle">The direction of the finger's movement; 90 is straight ahead.</param>
    /// <param name="reachesBack">The back row can be chosen, too.</param>
    /// <param name="choosesBack">The back row is chosen.</param>
    public void Show(Vector3 place, float turned, float angle, bool reachesBack, bool choosesBack)
    {
        GameHelper.SetActive(this, true);
        ActiveLongRangeFrame(reachesBack);
        Transform.AnchoredPosition = place;
        if (Base != null) Base.Transform.LocalAngles = new(0, 0, turned);
        if (Point == null) return;
        (Point.LocalAngles, Point.LocalScale) = (new(0, 0, angle - 90), choosesBack ? Long : Short);
    }
}
