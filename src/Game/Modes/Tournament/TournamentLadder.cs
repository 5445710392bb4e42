using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>One rung, with all that may hang there.</summary>
public sealed class TournamentRung : Component
{
    [Scene] public SceneObject? Lit;
    /// <summary>The torn lanterns; each hangs further in.</summary>
    [Scene] public SceneObject[] Torn = [];
    [Scene] public SceneObject? Prize;
    [Scene] public UIItemThumbnail? Thing;

    public void Show(bool isLit, int torn, bool hasPrize)
    {
        GameHelper.SetActive(Lit, isLit);
        for (var i = 0; i < Torn.Length; i++) GameHelper.SetActive(Torn[i], i < torn);
        GameHelper.SetActive(Prize, hasPrize);
    }
}

/// <summary>
/// The ladder sinks as the climber rises, so that the next rung stays in view.
/// A lit lantern is a win, a torn one a loss.
/// </summary>
public sealed class TournamentLadder : Component
{
    public const float ClimbSeconds = 1.1f;
    /// <summary>How many rungs the cards of the pack hide from a player who isn't on the ladder.</summary>
    private const int HiddenFromBelow = 3;

    /// <summary>Everything that sinks, and the background, which sinks a little.</summary>
    [Scene] private Transform? _group, _place;
    [Scene] private TournamentRung[] _rungs = [];
    [Scene] private Transform? _climber, _next;
    /// <summary>How far below the top the next rung is shown, by the number of wins.</summary>
    [Scene] private float[] _focus = [];

    private Vector3 _groupHome, _placeHome, _climberHome, _nextHome;
    private bool _isKnown;
    private int _wins;

    /// <param name="kit">For the pictures of prizes.</param>
    /// <param name="steps">What the wins bring.</param>
    /// <param name="fights">True for a win; null: the player isn't on the ladder.</param>
    public void Show(ItemKit kit, List<ShopTournamentRewardGroupRecord> steps, bool[]? fights)
    {
        if (!_isKnown && _group != null && _place != null && _climber != null && _next != null)
            (_groupHome, _placeHome, _climberHome, _nextHome, _isKnown) =
                (_group.LocalPosition, _place.LocalPosition, _climber.LocalPosition, _next.LocalPosition, true);
        _wins = fights?.Count(isWin => isWin) ?? -1;
        for (var (i, at) = (0, 0); i < _rungs.Length; i++)
        {
            var lost = 0;
            for (; fights != null && at < fights.Length && !fights[at]; at++) lost++;
            var isLit = fights != null && at++ < fights.Length;
            _rungs[i].Show(isLit, lost, i > (fights == null ? HiddenFromBelow - 1 : _wins));
            if (steps.Find(step => step.WinCount == i + 1) is { } step) _rungs[i].Thing?.Setup(step.ItemType, step.ItemId, kit);
        }

        GameHelper.SetActive(_climber, fights != null);
        Place(_wins);
    }

    /// <summary>The climber goes up the last rung.</summary>
    public void Climb() => Tween.Run(this, _wins - 1, _wins, ClimbSeconds, Ease.InOutCubic, Place);

    /// <summary>The climber goes from the street onto the ladder.</summary>
    public void Begin() => Tween.Run(this, -1, 0, ClimbSeconds, Ease.InOutCubic, Place);

    /// <param name="wins">Fractions are between two rungs; -1: the whole ladder, seen from below.</param>
    private void Place(float wins)
    {
        if (!_isKnown || _rungs.Length == 0) return;
        var sink = Between(wins, i => i < 0 ? 0 : _focus[Math.Min(i, _focus.Length - 1)] - DepthOf(i));
        _group!.LocalPosition = _groupHome - new Vector3(0, sink, 0);
        _place!.LocalPosition = _placeHome - new Vector3(0, sink * 0.3f, 0);
        _climber!.LocalPosition = _climberHome - new Vector3(0, Between(wins, i => DepthOf(i - 1)), 0);
        _next!.LocalPosition = _nextHome - new Vector3(0, Between(wins, i => _focus[Math.Clamp(i, 0, _focus.Length - 1)]), 0);
    }

    /// <summary>How far a rung is below the ladder's upper edge. A negative one is the street.</summary>
    private float DepthOf(int rung)
    {
        float Depth(int i) => _rungs[0].Transform.Parent!.Box.Top - _rungs[i].Transform.LocalPosition.Y;
        return rung < 0 ? Depth(0) * 2 - Depth(1) : rung < _rungs.Length ? Depth(rung) : Depth(_rungs.Length - 1) * 2 - Depth(_rungs.Length - 2);
    }

    private static float Between(float at, Func<int, float> value) =>
        (int)MathF.Floor(at) is var low && low == at ? value(low) : float.Lerp(value(low), value(low + 1), at - low);
}
