using Client.DataModel.Tables;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>
/// The folded sheet on the table with its ring of squares and the town inside. The pictures are on a flat canvas, drawn for one camera;
/// the same camera shows the figure and the die above them as solid things.
/// </summary>
public sealed class BoardStage : Component
{
    private const float SquareHigh = 0.34f, Seconds = 1.9f, FallSeconds = 1.4f, BossSize = 0.43f;

    [Scene] private Camera? _view;
    [Scene] private SquareEntity? _square;
    [Scene] private Transform? _squares;
    /// <summary>The sheet's thirds, the middle one first.</summary>
    [Scene] private Transform[] _flaps = [];
    /// <summary>The town's houses, from the back to the front.</summary>
    [Scene] private Transform[] _town = [];
    [Scene] private Transform? _tremor, _moon, _boss, _bossPlace;
    [Scene] private Image? _night;

    /// <summary>Where the town stands.</summary>
    private Vector3[]? _places;
    private SceneObject? _someone;

    /// <summary>Draws the canvas.</summary>
    [Scene] public Camera? Sky { get; private set; }
    [Scene] public PlayerModel PlayerModel { get; private set; } = null!;
    [Scene] public DiceAnimator DiceAnimator { get; private set; } = null!;
    [Scene] public FeverEffect FeverEffect { get; private set; } = null!;

    /// <summary>The squares by their numbers, from 1.</summary>
    public Dictionary<int, SquareEntity> SquareEntityDic { get; } = [];
    /// <summary>The start square.</summary>
    public SquareEntity? CheckerSquareEntity => SquareEntityDic.Values.FirstOrDefault(square => square.DefaultSquareType == SquareType.Checker);

    /// <summary>Where a square's top is in the world.</summary>
    public static Vector3 Place(int id)
    {
        var (u, v) = BoardRing.Place(id);
        return new(u, SquareHigh, -v);
    }

    /// <summary>Where a place in the world appears on the screen, from its middle.</summary>
    public Vector2 At(Vector3 place)
    {
        var at = _view!.ToScreen(place);
        return new(at.X - Screen.Width / 2f, at.Y - Screen.Height / 2f);
    }

    /// <summary>Lays out the squares. Those of another event are removed first.</summary>
    public void CreateMap_(IEnumerable<SeasonEventMapGroupRecord> squares, Atlas? look)
    {
        foreach (var square in SquareEntityDic.Values) World.Destroy(square.Object);
        SquareEntityDic.Clear();
        foreach (var row in squares)
        {
            var square = World.Copy(_square!, _squares);
            GameHelper.SetActive(square, true);
            square.SquareSetUp(row, look, At(Place(row.SquareId)));
            SquareEntityDic[row.SquareId] = square;
        }

        // Nearer squares cover those behind them.
        foreach (var square in SquareEntityDic.Values.OrderBy(square => BoardRing.Place(square.SquareId).V)) square.Transform.Index = SquareEntityDic.Count - 1;
        FeverEffect.EndFever(isSeen: false);
        StandUp(0);
        Unfold(Seconds);
    }

    /// <summary>The sheet opens, the squares rise along the path, the town stands up, and the figure steps out.</summary>
    /// <param name="isHurried">Whether the player doesn't want to wait: then the board is open at once.</param>
    public IEnumerator CoUnfold(Func<bool> isHurried)
    {
        SoundManager.Play("seasonevent", "unfold");
        var opening = Tween.Run(this, 0, Seconds, Seconds, Ease.Linear, Unfold);
        while (!opening.Finished && !isHurried()) yield return null;
        opening.Stop();
        Unfold(Seconds);
    }

    public void Close() => Unfold(0);

    /// <summary>The table trembles: something heavy has fallen on it.</summary>
    /// <param name="force">From 0 to 1.</param>
    public void Tremble(float force)
    {
        Tween.Run(this, 0, 1, 0.3f, Ease.Linear, way =>
            _tremor?.AnchoredPosition = new(0, -5 * force * (1 - way) * MathF.Cos(way * 16) * (way < 1 ? 1 : 0), 0));
        // The boss may fall again while the houses are in the air.
        _places ??= [.. _town.Select(house => house.AnchoredPosition)];
        foreach (var (house, place) in _town.Zip(_places).TakeLast(9))
            Tween.Run(house, 0, 1, 0.22f, Ease.Linear, way =>
                house.AnchoredPosition = place + new Vector3(0, 12 * force * MathF.Sin(way * MathF.PI) * (way < 1 ? 1 : 0), 0));

        if (force > 0.2f) PlayerModel.Shake();
    }

    /// <summary>Puts the boss from behind the cards on the board. Null: nobody.</summary>
    public void PutBoss(SceneObject? template)
    {
        World.Destroy(_someone);
        _someone = template == null || _bossPlace == null ? null : World.Copy(template, _bossPlace);
        if (_someone == null) return;
        (_someone.Transform.LocalPosition, _someone.Transform.LocalScale) = (default, new(BossSize));
        GameHelper.SetActive(_someone, true);
    }

    /// <summary>The town lies down, and the boss stands in its place.</summary>
    public IEnumerator CoStandUp()
    {
        var rising = Tween.Run(this, 0, 1, FallSeconds, Ease.Linear, StandUp);
        while (!rising.Finished) yield return null;
    }

    public void StandUp(float way)
    {
        GameHelper.SetActive(_night, way > 0);
        GameHelper.SetActive(_moon, way > 0);
        GameHelper.SetActive(_boss, way > 0);
        _night?.Color = Color.White.WithAlpha(MathF.Min(1, way * 2));
        for (var i = 0; i < _town.Length; i++) _town[i].LocalScale = new(1, 1 - Part(way, 0.02f * (_town.Length - i) * 0.5f, 0.3f, Ease.InQuad), 1);
        _moon?.LocalScale = new(MathF.Max(0.01f, Part(way, 0.35f, 0.4f, Ease.OutCubic)));
        _boss?.LocalScale = new(1, MathF.Max(0.01f, Part(way, 0.5f, 0.5f, Ease.OutBack)), 1);
    }

    private void Unfold(float time)
    {
        for (var i = 0; i < _flaps.Length; i++)
        {
            var open = Part(time, i == 0 ? 0 : 0.22f + i * 0.08f, i == 0 ? 0.3f : 0.42f, Ease.OutBack);
            _flaps[i].LocalScale = i == 0 ? new(MathF.Max(open, 0.01f), 1, 1) : new(1, MathF.Max(open, 0.001f), 1);
        }

        foreach (var (id, square) in SquareEntityDic) square.Rise(Part(time, 0.55f + (id - 1) * 0.028f, 0.22f, Ease.OutBack));
        for (var i = 0; i < _town.Length; i++) _town[i].LocalScale = new(1, MathF.Max(Part(time, 0.75f + i * 0.022f, 0.3f, Ease.OutBack), 0.001f), 1);
        PlayerModel.Rise(Part(time, 1.5f, 0.35f, Ease.OutBack));
    }

    private static float Part(float time, float start, float length, Ease ease) => Tween.At(ease, Math.Clamp((time - start) / length, 0, 1));
}
