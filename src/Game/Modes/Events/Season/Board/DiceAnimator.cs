using Plinth.Media.Middleware;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>
/// A heavy die of folded card. One throw serves all numbers: the cube is turned in its holder before it falls, so that the right face ends on top.
/// </summary>
public sealed class DiceAnimator : Component
{
    private const int Strips = 6;
    private const float Half = 1.05f, Round = 0.22f, Turns = 2.5f, Rests = 0.3f;
    /// <summary>When the die hits the sheet, and how high it bounces from there.</summary>
    private static readonly (float Time, float High)[] Falls = [(0, 11), (0.38f, 2.4f), (0.68f, 0.6f), (0.86f, 0)];
    private static readonly Vector3 Hand = new(3, 0, -13), Sheet = new(0, 0, -3.4f), Axis = Vector3.Normalize(new(1, 0.25f, 0.5f));

    /// <summary>The die's sides in the order of the numbers; opposite sides add up to seven.</summary>
    private static readonly Vector3[] Sides = [Vector3.UnitY, Vector3.UnitZ, Vector3.UnitX, -Vector3.UnitX, -Vector3.UnitZ, -Vector3.UnitY];
    private static readonly (int X, int Y)[][] Pips =
    [
        [(0, 0)], [(-1, -1), (1, 1)], [(-1, -1), (0, 0), (1, 1)], [(-1, -1), (-1, 1), (1, -1), (1, 1)],
        [(-1, -1), (-1, 1), (0, 0), (1, -1), (1, 1)], [(-1, -1), (-1, 0), (-1, 1), (1, -1), (1, 0), (1, 1)],
    ];

    [Scene] private Solid? _cube;
    [Scene] private BoardShadow? _shadow;
    [Scene] private Color _paper, _chosenPaper, _pip, _chosenPip;

    private Faces? _diceMat, _specialDiceMat;
    private Action<float>? _onFall;
    private Tween? _fold;
    private float _time;
    private int _fallen;

    /// <summary>The player has chosen the number.</summary>
    public bool IsSpecialDice { get; private set; }
    /// <summary>The die is falling, or lies there long enough to be read.</summary>
    public bool IsPlayingMoveAnimation { get; private set; }
    public bool IsPlayingStopAnimation => _fold is { Finished: false };

    public void SetSpecialDice(bool isSpecial) => IsSpecialDice = isSpecial;

    /// <param name="resultDice">What it shows at the end.</param>
    /// <param name="onFall">Called each time the die hits the sheet, with the force from 0 to 1.</param>
    public void Play(int resultDice, Action<float> onFall)
    {
        _fold?.Stop();
        if (_diceMat == null) _diceMat = Cut(_paper, _pip);
        if (_specialDiceMat == null) _specialDiceMat = Cut(_chosenPaper, _chosenPip);
        _cube!.Faces = IsSpecialDice ? _specialDiceMat : _diceMat;
        _cube.Transform.LocalRotation = Upwards(Sides[Math.Clamp(resultDice, 1, 6) - 1]);
        (_time, _fallen, _onFall, IsPlayingMoveAnimation) = (0, 0, onFall, true);
        Transform.LocalScale = Vector3.One;
        Move(0, 0, Falls[^1].Time);
        GameHelper.SetActive(this, true);
        GameHelper.SetActive(_shadow, true);
    }

    /// <summary>The number has been read, and the die folds itself away.</summary>
    public void PlayStopPlaying()
    {
        GameHelper.SetActive(_shadow, false);
        _fold = Tween.Run(this, 1, 0, 0.2f, Ease.InQuad, size =>
        {
            Transform.LocalScale = new(MathF.Max(size, 0.01f));
            if (size <= 0) GameHelper.SetActive(this, false);
        });
    }

    protected override void OnFrame()
    {
        if (!IsPlayingMoveAnimation) return;
        var (end, before) = (Falls[^1].Time, _time);
        _time += Clock.Delta;
        while (_fallen + 1 < Falls.Length && _time >= Falls[_fallen + 1].Time) _onFall?.Invoke(Falls[++_fallen].High / Falls[1].High);
        Move(MathF.Min(_time, end), _fallen, end);
        if (before < end && _time >= end) OnPlaySeWhenShowDiceNumber();
        if (_time >= end + Rests) IsPlayingMoveAnimation = false;
    }

    private static void OnPlaySeWhenShowDiceNumber() => SoundManager.Play(SeasonEventDefines.CueSheetName, SeasonEventDefines.CueShowDiceNumber);

    private void Move(float time, int fallen, float end)
    {
        var high = 0f;
        if (fallen == 0) high = Falls[0].High * (1 - Square(time / Falls[1].Time));
        else if (fallen + 1 < Falls.Length)
            high = Falls[fallen].High * (1 - Square(2 * (time - Falls[fallen].Time) / (Falls[fallen + 1].Time - Falls[fallen].Time) - 1));
        var left = 1 - time / end;
        // While it turns, a cube stands on its edges.
        var lift = Half * (1 + 0.5f * MathF.Min(1, left * 3));
        Transform.LocalPosition = Vector3.Lerp(Sheet, Hand, left * left) + new Vector3(0, high + lift, 0);
        _shadow?.Fall(Transform.LocalPosition with { Y = high }, Half * 1.7f);
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Axis, left * left * Turns * MathF.Tau) * Quaternion.CreateFromAxisAngle(Vector3.UnitY, -0.35f);
    }

    private static float Square(float x) => x * x;

    private static Quaternion Upwards(Vector3 side)
    {
        if (side == Vector3.UnitY) return Quaternion.Identity;
        if (side == -Vector3.UnitY) return Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI);
        return Quaternion.CreateFromAxisAngle(Vector3.Normalize(Vector3.Cross(side, Vector3.UnitY)), MathF.PI / 2);
    }

    private static Faces Cut(Color paper, Color pip)
    {
        var (corners, sides) = (new List<Vertex>(), new List<FaceSide>());
        for (var i = 0; i < Sides.Length; i++)
        {
            var front = Sides[i];
            var across = MathF.Abs(front.Y) > 0.5f ? Vector3.UnitX : Vector3.UnitY;
            var along = Vector3.Cross(front, across);
            var (middleOfSide, right, up) = (front * Half, across * Half, along * Half);
            Put(middleOfSide - right + up, middleOfSide + right + up, middleOfSide + right - up, middleOfSide - right - up, paper, isWhole: true);
            foreach (var (x, y) in Pips[i])
            {
                var middle = front * (Half + 0.012f) + (across * x + along * y) * Half * 0.52f;
                // A pip is a circle cut into strips.
                for (var strip = 0; strip < Strips; strip++)
                {
                    var (low, high) = (strip * MathF.PI / Strips, (strip + 1) * MathF.PI / Strips);
                    Vector3 At(float angle, int side) => middle + (across * (MathF.Sin(angle) * side) - along * MathF.Cos(angle)) * Round;
                    Put(At(high, -1), At(high, 1), At(low, 1), At(low, -1), pip, isWhole: false);
                }
            }

            void Put(Vector3 upperLeft, Vector3 upperRight, Vector3 lowerRight, Vector3 lowerLeft, Color colour, bool isWhole)
            {
                var packed = colour.Packed;
                (float Low, float High) uv = isWhole ? (0, 1) : (0.5f, 0.5f);
                corners.AddRange(
                [
                    new(upperLeft, new(uv.Low, uv.Low), packed),
                    new(upperRight, new(uv.High, uv.Low), packed),
                    new(lowerRight, new(uv.High, uv.High), packed),
                    new(lowerLeft, new(uv.Low, uv.High), packed),
                ]);
                sides.Add(new(front, Sheen.Front));
            }
        }

        return new([.. corners], [.. sides]);
    }
}
