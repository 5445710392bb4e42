namespace Client.Scripts;

/// <summary>Eyes, brows, nose and mouth, redrawn for each pose, so that any mood can flow into any other.</summary>
public sealed class PuppetFace : PuppetGraphic
{
    private const float EyeX = 0.215f, MouthY = 0.265f;
    private static readonly Color Ink = new(0.23f, 0.09f, 0.19f), Lips = new(0.42f, 0.13f, 0.19f),
        Throat = new(0.44f, 0.10f, 0.17f), Tongue = new(0.98f, 0.45f, 0.42f), Teeth = new(1, 0.98f, 0.94f);

    private readonly PuppetPen _pen;
    private readonly Slit _slit = new();

    [Scene] public Sprite? Iris, Drop, Cheek, Soft, Line, Plain;
    [Scene] public Color Skin, Hair;

    public PuppetFace() => _pen = new(this);

    public override void Build(Mesh mesh)
    {
        if (Shape == null || Iris == null || Drop == null || Cheek == null || Soft == null || Line == null || Plain == null) return;
        _pen.Mesh = mesh;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            _pen.At = default;
            _pen.Whole(Cheek, new(0.295f * side, 0.15f), new(0.14f * side, 0.085f), new(0.94f, 0.35f, 0.31f, 0.2f + 0.45f * Shape.Pose.Blush));
            _pen.At = new(EyeX * side, 0);
            Eye(side, Shape.Pose);
            Brow(side, Shape.Pose);
        }

        (_pen.At, _pen.Outwards) = (default, 0.1f);
        var shade = Skin * new Color(0.82f, 0.68f, 0.66f);
        var bridge = new Vector2(0.004f, 0.07f);
        _pen.Piece(Plain!, (bridge, default), (bridge, default), (new(0.042f, 0.145f), default), (new(-0.016f, 0.15f), default), shade, shade);
        (_pen.At, _pen.Outwards) = (new(0, MouthY), 0.02f);
        Mouth(Shape.Pose);
        (_pen.At, _pen.Outwards) = (default, 0);
        if (Shape.Pose.Sweat > 0.02f)
            _pen.Whole(Drop, new(0.41f, -0.22f + 0.04f * Shape.Pose.Sweat), new(0.06f, 0.1f), Color.White.WithAlpha(Shape.Pose.Sweat));
    }

    private void Eye(int side, in PuppetPose pose)
    {
        // A laugh bends closed lids upwards, everything else downwards.
        var (open, bow) = (PuppetShape.Ramp(pose.Lids, 0, 0.6f), float.Lerp(0.045f, -0.09f, PuppetShape.Ramp(pose.Smile, 0.6f, 0.95f)));
        for (var i = 0; i <= Slit.Steps; i++)
        {
            var t = side > 0 ? (float)i / Slit.Steps : 1 - (float)i / Slit.Steps;
            var (arch, rest) = (4 * t * (1 - t), float.Lerp(0.035f, -0.012f, t));
            var shut = 0.035f + bow * arch;
            var top = float.Lerp(shut, rest - 0.115f * pose.Lids * arch * (0.88f + 0.24f * t), open);
            var bottom = float.Lerp(shut, rest + 0.07f * pose.Lids * arch, open);
            _slit[i] = (side * float.Lerp(-0.118f, 0.138f, t), top, bottom);
        }

        if (pose.Lids > 0.04f)
        {
            _slit.Show(_pen, Plain!, default, new(0.2f), new(0.84f, 0.77f, 0.86f), new(1, 0.99f, 0.97f));
            var iris = new Vector2(0.012f * side + 0.05f * pose.GazeX, -0.015f + 0.034f * pose.GazeY);
            _slit.Show(_pen, Iris!, iris, new Vector2(0.078f, 0.098f) * pose.Pupil, Color.White, Color.White);
        }

        Lashes(side, pose.Lids, open);
    }

    private void Lashes(int side, float lids, float open)
    {
        for (var i = 0; i <= Slit.Steps; i++)
        {
            var edge = _slit[side > 0 ? i : Slit.Steps - i];
            var height = float.Lerp(0.016f, 0.046f, PuppetShape.Ramp(i, 0, Slit.Steps * 0.7f)) * float.Lerp(0.75f, 1, open);
            _pen.Through(edge.X, edge.Top - height * 0.35f, height);
        }

        var corner = _slit[side > 0 ? Slit.Steps : 0];
        _pen.Through(corner.X + 0.022f * side, corner.Top - 0.03f * open - 0.006f, 0.034f);
        _pen.Through(corner.X + 0.05f * side, corner.Top - 0.055f * open, 0.004f);
        _pen.Stroke(Line!, Ink);
        if (lids < 0.3f) return;
        for (var i = 4; i <= Slit.Steps; i++)
        {
            var edge = _slit[side > 0 ? i : Slit.Steps - i];
            _pen.Through(edge.X, edge.Bottom, 0.016f);
        }

        _pen.Stroke(Line!, Ink.WithAlpha(0.6f * open));
    }

    private void Brow(int side, in PuppetPose pose)
    {
        var (inner, outer) = (-0.205f - pose.Brows + 0.055f * pose.Frown, -0.215f - pose.Brows - 0.03f * pose.Frown);
        _pen.Through(-0.11f * side, inner - 0.012f, 0.046f);
        _pen.Through(-0.04f * side, float.Lerp(inner, outer, 0.25f) - 0.028f, 0.048f);
        _pen.Through(0.03f * side, (inner + outer) / 2 - 0.032f, 0.044f);
        _pen.Through(0.1f * side, float.Lerp(inner, outer, 0.8f) - 0.014f, 0.028f);
        _pen.Through(0.155f * side, outer + 0.022f, 0.006f);
        _pen.Stroke(Line!, Color.Mix(Hair, Ink, 0.45f));
    }

    private void Mouth(in PuppetPose pose)
    {
        var (half, corner) = (0.088f + 0.03f * MathF.Max(pose.Smile, 0) - 0.012f * pose.Mouth, -0.03f * pose.Smile);
        for (var i = 0; i <= Slit.Steps; i++)
        {
            var x = 2f * i / Slit.Steps - 1;
            var top = corner + 0.042f * pose.Smile * (1 - x * x) - 0.012f * pose.Mouth * (1 - x * x);
            _slit[i] = (half * x, top, top + 0.135f * pose.Mouth * MathF.Sqrt(1 - x * x * x * x));
        }

        if (pose.Mouth > 0.03f)
        {
            _slit.Show(_pen, Plain!, default, new(0.3f), Throat, Throat);
            _slit.Show(_pen, Soft!, new(0, 0.15f * pose.Mouth), new(half * 0.85f, 0.085f * pose.Mouth + 0.01f), Tongue, Tongue);
            for (var i = 0; i <= Slit.Steps; i++) _pen.Through(_slit[i].X, _slit[i].Bottom, 0.018f * Taper(i));
            _pen.Stroke(Line!, Lips.WithAlpha(MathF.Min(1, pose.Mouth * 6)));
            // The teeth follow the upper lip.
            for (var i = 0; i <= Slit.Steps; i++) _slit[i] = _slit[i] with { Bottom = float.Lerp(_slit[i].Top, _slit[i].Bottom, 0.36f * Taper(i)) };
            _slit.Show(_pen, Plain!, default, new(half * 0.9f, 0.3f), Teeth, Teeth);
        }

        for (var i = 0; i <= Slit.Steps; i++) _pen.Through(_slit[i].X, _slit[i].Top, 0.024f * Taper(i));
        _pen.Stroke(Line!, Lips);
    }

    /// <summary>Lips taper towards the corners.</summary>
    private static float Taper(int step) => 0.3f + 0.7f * PuppetShape.Ramp(MathF.Min(step, Slit.Steps - step), 0, 3);
}
