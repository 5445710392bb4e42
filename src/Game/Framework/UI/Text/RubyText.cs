using System.Text;

/// <summary>A text with small readings above its kanji: <c>&lt;ruby=reading&gt;base&lt;/ruby&gt;</c>. Belongs beside the label that shows the base.</summary>
public sealed class RubyText : Component, IMeshModifier
{
    private const string Opening = "<ruby=", Closing = "</ruby>";

    /// <summary>A reading and its first and last letter, spaces and line feeds not counted.</summary>
    private readonly record struct RubyTag(int First, int Last, string Text);

    [Scene] public Label? Label;
    /// <summary>The pattern of a reading; without one it looks like the base at half its size.</summary>
    [Scene] public SceneObject? Prefab;
    /// <summary>How far a reading is above the middle of its base, in font sizes.</summary>
    [Scene] public float LineOffset = 0.75f;
    [Scene] public string Text { get; set; } = "";
    private readonly List<RubyTag> _tags = [];
    private readonly List<Label> _readings = [];

    protected override void OnCreate()
    {
        if (Label == null) Label = Object.Get<Label>();
        if (Text != "" || Label == null) return;
        (Text, Label.Text) = (Label.Text, "");
    }

    protected override void OnStart() => SetText(Text);

    protected override void OnDestroyed()
    {
        foreach (var reading in _readings) World.Destroy(reading.Object);
        _readings.Clear();
    }

    public void SetText(string text)
    {
        Text = text;
        var shown = ParseRuby(text);
        if (Label == null) return;
        Label.Text = shown;
        while (_readings.Count < _tags.Count) _readings.Add(NewReading(Label));
        for (var i = 0; i < _readings.Count; i++)
        {
            if (i < _tags.Count)
            {
                _readings[i].Text = _tags[i].Text;
                _readings[i].Transform.Resize(_readings[i].PreferredSize.X, _readings[i].PreferredSize.Y);
            }

            GameHelper.SetActive(_readings[i], i < _tags.Count);
        }

        // The base may be the same with other readings above it.
        Label.Changed();
    }

    /// <summary>Returns the base alone. A reading that isn't closed leaves the rest as it is written.</summary>
    public string ParseRuby(string source)
    {
        _tags.Clear();
        var shown = new StringBuilder();
        var at = 0;
        while (at < source.Length)
        {
            var open = source.IndexOf(Opening, at, StringComparison.Ordinal);
            var end = open < 0 ? -1 : source.IndexOf('>', open);
            var close = source.IndexOf(Closing, at, StringComparison.Ordinal);
            if (end < 0 || close < end) break;
            shown.Append(source, at, open - at);
            var first = GetValidCount(shown);
            shown.Append(source, end + 1, close - end - 1);
            _tags.Add(new(first, GetValidCount(shown) - 1, source[(open + Opening.Length)..end]));
            at = close + Closing.Length;
        }

        return shown.Append(source, at, source.Length - at).ToString();
    }

    /// <summary>How many letters have a quad in the label's mesh.</summary>
    public static int GetValidCount(StringBuilder text)
    {
        var count = 0;
        foreach (var chunk in text.GetChunks())
            foreach (var c in chunk.Span)
                if (c is not (' ' or '\n')) count++;
        return count;
    }

    void IMeshModifier.Modify(List<Vertex> triangles)
    {
        for (var i = 0; i < _tags.Count; i++)
        {
            var (first, last) = (_tags[i].First, _tags[i].Last);
            // A reading is hidden if there is no letter below it, or if the label has cut its letters off.
            var seen = first <= last && last * 6 + 2 < triangles.Count;
            _readings[i].Enabled = seen;
            if (!seen) continue;
            var middle = (Middle(triangles, first) + Middle(triangles, last)) / 2;
            _readings[i].Transform.LocalPosition = middle + new Vector3(0, LineOffset * Label!.Size, 0);
        }
    }

    private static Vector3 Middle(List<Vertex> triangles, int letter) => (triangles[letter * 6].Place + triangles[letter * 6 + 2].Place) / 2;

    private Label NewReading(Label basis)
    {
        var o = Prefab != null ? World.Copy(Prefab, Transform) : new SceneObject("Reading");
        o.Transform.SetParent(Transform, false);
        var reading = o.Get<Label>();
        if (reading != null) return reading;
        reading = o.Add<Label>();
        (reading.Style, reading.Size, reading.Wrap) = (basis.Style, basis.Size / 2, false);
        return reading;
    }
}
