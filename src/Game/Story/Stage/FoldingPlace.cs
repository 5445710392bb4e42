using Plinth.Media.Middleware;

namespace Scenario;

/// <summary>
/// A place made of sheets that stand one behind the other. For a new place the old sheets lie down, front to back, and the new ones stand up.
/// The sheets lean towards the speaker, near ones more than others.
/// </summary>
public sealed class FoldingPlace : Component
{
    private const float Seconds = 0.7f, Down = 0.26f, Up = 0.34f, Flat = 89, Side = 6, Jolt = 22, ShakeSeconds = 0.8f;

    private sealed record Sheet(Transform Hinge, RawImage Picture, float Near, float Begins, bool Rises, bool IsSky);

    private readonly List<Sheet> _sheets = [];
    private float _time = Seconds, _lean, _jolt;

    /// <summary>How tall the sheets are, and where they stand, relative to the centre of the screen.</summary>
    [Scene] public float Top = 568, Height = 880;

    /// <summary>The name of the current place.</summary>
    public string Shown { get; private set; } = "";
    public bool IsFolding => _time < Seconds;
    /// <summary>-1 to the left, 1 to the right.</summary>
    public float Lean { get; set; }

    public void Show(string name, Texture[] sheets)
    {
        Finish();
        Shown = name;
        var old = _sheets.ToArray();
        _sheets.Clear();
        for (var i = 0; i < old.Length; i++) _sheets.Add(old[i] with { Rises = false, Begins = 0.05f * (old.Length - 1 - i) });
        for (var i = 0; i < sheets.Length; i++) _sheets.Add(Stand(sheets[i], i, sheets.Length, old.Length > 0 ? 0.2f : 0));
        _time = 0;
        if (old.Length > 0) SoundManager.Play("story", "fold");
        Move();
    }

    /// <summary>Something has bumped into the place. Near sheets tremble more.</summary>
    public void Shake() => Tween.Run(this, 1, 0, ShakeSeconds, Ease.Linear, left =>
    {
        _jolt = Jolt * left * MathF.Sin(left * 40);
        Move();
    });

    /// <summary>Ends all motion at once.</summary>
    public void Finish()
    {
        if (!IsFolding) return;
        _time = Seconds;
        Move();
        foreach (var gone in _sheets.Where(s => !s.Rises)) World.Destroy(gone.Hinge.Object);
        _sheets.RemoveAll(s => !s.Rises);
    }

    public void Clear()
    {
        foreach (var sheet in _sheets) World.Destroy(sheet.Hinge.Object);
        _sheets.Clear();
        (Shown, _time, _lean, Lean) = ("", Seconds, 0, 0);
    }

    protected override void OnFrame()
    {
        _lean += (Lean - _lean) * (1 - MathF.Exp(-Clock.Delta / 0.12f));
        if (IsFolding && (_time += Clock.Delta) >= Seconds)
        {
            _time -= Clock.Delta;
            Finish();
        }
        else if (IsFolding || MathF.Abs(Lean - _lean) > 0.002f) Move();
    }

    private Sheet Stand(Texture texture, int index, int count, float after)
    {
        var hinge = new SceneObject($"Sheet{index}", Transform).Transform;
        var picture = new SceneObject("Paper", hinge).Add<RawImage>();
        picture.Texture = texture;
        picture.Transform.Pivot = new(0.5f, 0);
        picture.Transform.Resize(texture.Width * Height / texture.Height, Height);
        return new(hinge, picture, count < 2 ? 0 : index / (count - 1f), after + 0.05f * index, true, index == 0);
    }

    private void Move()
    {
        foreach (var sheet in _sheets)
        {
            var way = Math.Clamp((_time - sheet.Begins) / (sheet.Rises ? Up : Down), 0, 1);
            sheet.Hinge.LocalPosition = new((_lean * Side + _jolt) * sheet.Near, Top - Height, 0);
            // The sky doesn't fold: it is the book's last page.
            if (sheet.IsSky) sheet.Picture.Color = Color.White.WithAlpha(sheet.Rises ? way : 1);
            else sheet.Hinge.LocalAngles = new(sheet.Rises ? Flat * (1 - Tween.At(Ease.OutBack, way)) : Flat * Tween.At(Ease.InQuad, way), 0, 0);
            sheet.Picture.Enabled = sheet.IsSky || MathF.Abs(sheet.Hinge.LocalAngles.X) < Flat - 0.5f;
        }
    }
}
