namespace Client.Scenes.Fight;

/// <summary>Shreds of paper that blows leave behind. They lie on the board, below the cards, until the turn ends; then they are swept off.</summary>
public sealed class Litter : Graphic
{
    private const int Most = 120;
    private const float FlySeconds = 0.8f, SweepSeconds = 0.5f, Spread = 2.4f;
    private static readonly Color Shade = new(0.1f, 0.03f, 0.17f, 0.45f);

    private readonly record struct Scrap(Vector2 From, Vector2 To, float Turn, float Spin, float Size, Color Color, double Born);

    /// <summary>The colour of the attacker's paper, by clan.</summary>
    [Scene] public byte[] Clans = [];
    [Scene] public Color[] Colors = [];
    [Scene] public Sprite? Sprite;
    private readonly List<Scrap> _scraps = [];
    private FightContext? _context;
    private PlayerContext? _turn;
    private float _swept;

    /// <param name="context">The fight; the shreds stay until its turn ends.</param>
    /// <param name="at">Where the blow landed.</param>
    /// <param name="from">Where it came from: most fly on in its direction.</param>
    /// <param name="clan">The attacker's.</param>
    /// <param name="count">How many.</param>
    public void Scatter(FightContext context, Vector3 at, Vector3 from, byte clan, int count)
    {
        if (_swept > 0) _scraps.Clear();
        (_context, _turn, _swept) = (context, context.TurnPlayer, 0);
        var color = Colors.SafeGetElementAt(Array.IndexOf(Clans, clan)) is { A: > 0 } own ? own : Color.White;
        var (place, behind) = (Flat(at), Flat(from));
        var ahead = MathF.Atan2(place.Y - behind.Y, place.X - behind.X);
        var chance = Chance.Show;
        _scraps.RemoveRange(0, Math.Clamp(_scraps.Count + count - Most, 0, _scraps.Count));
        for (; count > 0; count--)
        {
            var (sin, cos) = MathF.SinCos(ahead + chance.Float(-Spread, Spread));
            var way = new Vector2(cos, sin) * chance.Float(130, 360);
            _scraps.Add(new(place + way * 0.2f, place + way, chance.Float(0, 360), chance.Float(-700, 700), chance.Float(24, 46), Color.Mix(color, Color.White, chance.Float(0, 0.45f)), Director.PastTime));
        }
    }

    public override void Build(Mesh mesh)
    {
        if (Sprite == null) return;
        foreach (var scrap in _scraps)
        {
            var t = Math.Clamp((float)(Director.PastTime - scrap.Born) / FlySeconds, 0, 1);
            var far = Tween.At(Ease.OutCubic, t);
            var place = Vector2.Lerp(scrap.From, scrap.To, far + _swept * 0.5f);
            var (sin, cos) = MathF.SinCos((scrap.Turn + scrap.Spin * far) * MathF.PI / 180);
            var half = scrap.Size / 2 * (1 - _swept) * (1 + (1 - t) * 0.8f);
            // It tumbles while it flies, and casts its shadow further the higher it is.
            var right = new Vector2(cos, sin) * half * MathF.Cos((1 - t) * (1 - t) * scrap.Spin / 40);
            var up = new Vector2(-sin, cos) * half;
            Put(mesh, place + new Vector2(2, -4) * (1 + (1 - t) * 6), right, up, Shade);
            Put(mesh, place, right, up, scrap.Color);
        }
    }

    protected override void OnFrame()
    {
        if (_scraps.Count == 0) return;
        if (_context!.TurnPlayer != _turn) _swept += Director.DeltaTime / SweepSeconds;
        else if (Director.PastTime - _scraps[^1].Born > FlySeconds + 0.1f) return;
        if (_swept >= 1) _scraps.Clear();
        Changed();
    }

    private Vector2 Flat(Vector3 place) => Transform.FromWorld(place) is var own ? new(own.X, own.Y) : default;

    private void Put(Mesh mesh, Vector2 place, Vector2 right, Vector2 up, Color color)
    {
        var (uv, packed) = (Sprite!.Uv, color.Packed);
        mesh.Quad(Sprite.Texture, Corner(up - right, uv.X, uv.Y), Corner(up + right, uv.Right, uv.Y), Corner(right - up, uv.Right, uv.Top), Corner(-right - up, uv.X, uv.Top));
        Vertex Corner(Vector2 by, float u, float v) => new(new(place + by, 0), new(u, v), packed);
    }
}
