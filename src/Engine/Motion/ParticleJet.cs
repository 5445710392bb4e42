using System.Runtime.InteropServices;

namespace Sixfold.Engine;

/// <summary>The living particles of one line. They move in the emitter's own pixels.</summary>
internal sealed class ParticleJet(ParticleLine line, float seconds)
{
    /// <summary>The most particles, whatever a file asks for: more can't be told apart on one screen.</summary>
    private const int Most = 2000;

    private struct Particle
    {
        public Vector2 Place, Way;
        public float Age, Life, Size, Turn, Spin, Flutter;
    }

    private readonly List<Particle> _all = [];
    private readonly Sprite? _sprite = line.Sprite == "" ? null : LayoutAssets.Find(typeof(Sprite), line.Sprite) as Sprite;
    private Vector2 _behind;
    private float _owed;

    public int Count => _all.Count;
    public void Clear() => _all.Clear();

    /// <summary>Makes the particles due between two moments of the emitter's time; a loop begins again after each length.</summary>
    public void Make(double from, double to, bool begins, bool loop)
    {
        if (line.Burst > 0)
        {
            double due = line.Delay;
            if (loop && seconds > 0 && due < from) due += seconds * Math.Ceiling((from - due) / seconds);
            if (due <= to && (due > from || begins)) Make((int)line.Burst, 0);
            return;
        }

        var time = (float)Math.Max(0, (loop ? to : Math.Min(to, seconds)) - Math.Max(from, line.Delay));
        _owed += line.Rate * time;
        var count = (int)_owed;
        _owed -= count;
        Make(count, (float)(to - from));
    }

    public void Move(float time)
    {
        var kept = MathF.Exp(-line.Drag * time);
        foreach (ref var p in CollectionsMarshal.AsSpan(_all))
        {
            p.Age += time;
            p.Way.Y -= line.Gravity * time;
            p.Way *= kept;
            p.Place += p.Way * time;
            p.Turn += p.Spin * time;
        }

        _all.RemoveAll(static p => p.Age >= p.Life);
    }

    /// <summary>The emitter has moved: its old corner and axes, seen from the new place.</summary>
    public void Carry(Vector2 corner, Vector2 right, Vector2 up)
    {
        if (!line.Trail) return;
        _behind = corner;
        foreach (ref var p in CollectionsMarshal.AsSpan(_all))
        {
            p.Place = corner + right * p.Place.X + up * p.Place.Y;
            p.Way = right * p.Way.X + up * p.Way.Y;
        }
    }

    /// <param name="color">For all but the plain ones, which only fade with <paramref name="alpha"/>.</param>
    public void Draw(Mesh mesh, Color color, float alpha, Color[]? overLife)
    {
        if (line.Plain) (color, overLife) = (new(1, 1, 1, alpha), null);
        var texture = _sprite == null ? Texture.White : _sprite.Texture;
        var uv = _sprite == null ? new Rect(0, 0, 1, 1) : _sprite.Uv;
        var aspect = _sprite == null ? 1 : _sprite.Area.Width / _sprite.Area.Height;
        foreach (ref var p in CollectionsMarshal.AsSpan(_all))
        {
            var part = p.Age / p.Life;
            var half = SizeAt(part, p.Size) / 2;
            var packed = (color * Color.Along(overLife ?? line.Colors, part)).Packed;
            if (line.Additive) packed &= 0xffffff;
            var (sin, cos) = MathF.SinCos(p.Turn * MathF.PI / 180);
            var right = new Vector2(cos, sin) * half * aspect;
            if (p.Flutter != 0) right *= MathF.Cos(p.Flutter * p.Age * MathF.Tau);
            var up = new Vector2(-sin, cos) * half;
            mesh.Quad(texture,
                Corner(p.Place - right + up, uv.X, uv.Y), Corner(p.Place + right + up, uv.Right, uv.Y),
                Corner(p.Place + right - up, uv.Right, uv.Top), Corner(p.Place - right - up, uv.X, uv.Top));
            Vertex Corner(Vector2 place, float u, float v) => new(new(place, 0), new(u, v), packed);
        }
    }

    private void Make(int count, float time)
    {
        var chance = Chance.Show;
        for (count = Math.Min(count, Most - _all.Count); count > 0; count--)
        {
            var begin = line.Area * new Vector2(chance.Float(-0.5f, 0.5f), chance.Float(-0.5f, 0.5f));
            var angle = (line.Outward ? MathF.Atan2(begin.Y, begin.X) : line.Angle * MathF.PI / 180) + line.Spread * chance.Float(-0.5f, 0.5f) * MathF.PI / 180;
            var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * line.Speed.At(chance.Float());
            // Each particle is made somewhere between two frames, so that a stream doesn't come in clumps.
            var part = chance.Float();
            var age = time * part;
            _all.Add(new()
            {
                Place = begin + _behind * part + way * age,
                Way = way,
                Age = age,
                Life = MathF.Max(0.01f, line.Life.At(chance.Float())),
                Size = chance.Float(),
                Turn = line.Turn.At(chance.Float()) + (line.Along ? angle * 180 / MathF.PI : 0),
                Spin = line.Spin.At(chance.Float()),
                Flutter = line.Flutter.At(chance.Float()),
            });
        }
    }

    private float SizeAt(float part, float own)
    {
        var (from, to, way) = Step(line.Size.Length, part);
        return line.Size[from].At(own) * (1 - way) + line.Size[to].At(own) * way;
    }

    /// <summary>The two evenly spaced stops around a fraction of the life, and how far it is between them.</summary>
    private static (int From, int To, float Way) Step(int stops, float part)
    {
        var place = Math.Clamp(part, 0, 1) * (stops - 1);
        var from = (int)place;
        return (from, Math.Min(from + 1, stops - 1), place - from);
    }
}
