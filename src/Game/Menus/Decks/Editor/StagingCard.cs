namespace Client.Scenes.Menus;

/// <summary>A card in the air: under a finger, on its way into the deck or out of it, or swinging back.</summary>
public sealed class StagingCard : Component
{
    private const float StagingDeckInTime = 0.3f, ReturnSeconds = 0.2f, SparkSeconds = 0.22f, LiftSeconds = 0.08f, StagingCardStartSize = 1.2f;
    /// <summary>How much of the finger's way the card follows, and how far it tilts against the pull.</summary>
    private const float Grip = 0.8f, DegreesAPixel = 0.12f, MostDegrees = 8, Haste = 50;

    [Scene] private MenuCard? _menuCard;
    /// <summary>Sparks that fly off when the card tears loose.</summary>
    [Scene] private Transform[] _sparks = [];
    private Vector3 _home, _taken;
    private Tween? _lift;

    /// <param name="template">An object with a card in it, which is copied.</param>
    /// <param name="air">The layer in which the card flies, above everything that it passes.</param>
    /// <param name="source">The card from which this one comes loose, and which it looks like.</param>
    public static StagingCard Lift(SceneObject template, Transform air, MenuCard source)
    {
        var o = World.Copy(template);
        o.Transform.SetParent(air, keep: false);
        o.Transform.Position = source.Transform.Position;
        var card = o.Get<StagingCard>()!;
        card._menuCard!.Setup(source);
        card._home = card._taken = o.Transform.LocalPosition;
        card._lift = Tween.Run(card, 1, StagingCardStartSize, LiftSeconds, Ease.OutQuad, card.Scale);
        return card;
    }

    /// <summary>Sets where the card was when the finger came down on it.</summary>
    public void Take(Vector3 place) => _taken = Transform.Parent!.FromWorld(place);

    /// <summary>The card follows the finger, a little reluctantly.</summary>
    /// <param name="way">The finger's way, in the design's pixels.</param>
    public void Follow(Vector2 way)
    {
        Transform.LocalPosition = Vector3.Lerp(_taken + new Vector3(way * Grip, 0), Transform.LocalPosition, MathF.Exp(-Director.DeltaTime * Haste));
        Transform.LocalAngles = new(0, 0, Math.Clamp(-way.X * DegreesAPixel, -MostDegrees, MostDegrees));
    }

    /// <param name="target">Where the card is to land; the place may move in the meantime.</param>
    /// <param name="landed">Called when it has landed.</param>
    public void Fly(Func<Vector3> target, Action? landed = null)
    {
        foreach (var spark in _sparks)
        {
            GameHelper.SetActive(spark, true);
            var from = spark.LocalPosition;
            Tween.Run(this, 1, 0, SparkSeconds, Ease.InQuad, left => (spark.LocalScale, spark.LocalPosition) = (new(left, left, 1), from * (1.5f - left / 2)));
        }

        Go(StagingDeckInTime, Ease.InOutQuad, target, landed);
    }

    public void Return() => Go(ReturnSeconds, Ease.OutBack, () => Transform.Parent!.ToWorld(_home), null);

    private void Go(float seconds, Ease ease, Func<Vector3> target, Action? landed)
    {
        _lift?.Stop();
        var (from, scale, tilt) =
            (Transform.Position, Transform.LocalScale.X, Transform.LocalAngles.Z > 180 ? Transform.LocalAngles.Z - 360 : Transform.LocalAngles.Z);
        Tween.Run(this, 0, 1, seconds, ease, way =>
        {
            Transform.Position = Vector3.Lerp(from, target(), way);
            Transform.LocalAngles = new(0, 0, tilt * (1 - way));
            Scale(float.Lerp(scale, 1, way));
        }, () =>
        {
            landed?.Invoke();
            World.Destroy(Object);
        });
    }

    private void Scale(float scale) => Transform.LocalScale = new(scale, scale, 1);
}
