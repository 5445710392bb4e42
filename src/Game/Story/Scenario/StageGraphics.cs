namespace Scenario;

/// <summary>Everything that is visible on the stage: the place, up to three figures from left to right, and whatever covers them.</summary>
public sealed class StageGraphics : Component
{
    private const float LeaveSeconds = 0.3f;

    /// <summary>The class that draws each type of file.</summary>
    public static readonly Dictionary<string, Type> Types = new()
    {
        ["Custom"] = typeof(FigureGraphic),
        ["Facial"] = typeof(AdvGraphicObjectFacial),
        ["Video"] = typeof(AdvGraphicObjectVideoMw),
    };

    private readonly List<GraphicLayer> _characters = [];
    private readonly Dictionary<string, StageThing> _things = [];

    [Scene] public FoldingPlace Place { get; set; }
    [Scene] public Transform CharacterRoot { get; set; }
    [Scene] public Transform SpriteRoot { get; set; }
    [Scene] public Camera Camera { get; set; }
    /// <summary>A film appears in this frame, and the stage behind it is dark.</summary>
    [Scene] public Group FilmFrame { get; set; }

    public ScenarioEngine Engine { get; private set; }
    /// <summary>The figures, from left to right.</summary>
    public IReadOnlyList<GraphicLayer> CharacterLayers => _characters;
    /// <summary>The things on the stage, by their place.</summary>
    public IReadOnlyDictionary<string, StageThing> Things => _things;
    public bool IsFolding => Place.IsFolding;

    protected override void OnCreate() => Engine = Object.All<ScenarioEngine>(Reach.Above, true)[0];

    public void ShowPlace(GraphicSetting? place)
    {
        if (place == null || Place.Shown == place.Label) return;
        Place.Show(place.Label, Engine.Files.Get<PlaceFile>(place)?.Sheets ?? []);
    }

    public void EndFolding() => Place.Finish();

    /// <param name="label">The figure's name; a name without a figure is ignored.</param>
    /// <param name="motion">A face, a gesture or both.</param>
    /// <param name="index">The place from the left; -1: where the figure already is, otherwise on the right.</param>
    public void CharacterOn(string label, string motion, int index)
    {
        if (Engine.Settings.Characters.GetValueOrDefault(label) is not { } setting) return;
        var layer = LayerOf(label);
        if (layer == null)
        {
            layer = NewLayer(label, CharacterRoot);
            _characters.Insert(index < 0 ? _characters.Count : Math.Min(index, _characters.Count), layer);
            layer.DefaultObject!.Draw(setting, Engine, 0);
            layer.Stand.Enter();
        }
        else if (index >= 0 && _characters.IndexOf(layer) != index)
        {
            _characters.Remove(layer);
            _characters.Insert(Math.Min(index, _characters.Count), layer);
        }

        if (layer.DefaultObject?.Target is IMoves figure) figure.Move(motion);
        Arrange();
    }

    public void CharacterOff(string label)
    {
        var layer = LayerOf(label);
        if (layer == null) return;
        _characters.Remove(layer);
        layer.Stand.Leave(LeaveSeconds, () => World.Destroy(layer.Object));
        Arrange();
    }

    /// <summary>A thing that is already in that place leaves.</summary>
    public void ThingOn(GraphicSetting? setting, string at)
    {
        if (setting == null || (_things.TryGetValue(at, out var old) && old.Name == setting.Label)) return;
        old?.Leave(LeaveSeconds);
        var thing = _things[at] = new SceneObject(setting.Label, CharacterRoot).Add<StageThing>();
        thing.Enter(Engine.Files.Get<PlaceFile>(setting)?.Sheets.FirstOrDefault(), at, Camera);
    }

    public void ThingsOff()
    {
        foreach (var thing in _things.Values) thing.Leave(LeaveSeconds);
        _things.Clear();
    }

    public GraphicObject? DrawSprite(string name, LayerSetting? on, GraphicSetting graphic, float fadeTime)
    {
        SpriteOff(name, 0);
        FrameFilm(1, fadeTime);
        var layer = NewLayer(name, SpriteRoot);
        layer.Canvas.SortingLayer = on?.SortingLayer ?? "";
        layer.DefaultObject!.Draw(graphic, Engine, fadeTime);
        return layer.DefaultObject;
    }

    public GraphicObject? Find(string name) =>
        _characters.Select(c => c.DefaultObject).Concat(SpriteRoot.Select(t => t.Object.Get<GraphicLayer>()?.DefaultObject))
            .FirstOrDefault(o => o?.Name == name);

    /// <summary>Removes a film; without a name all of them.</summary>
    public void SpriteOff(string name, float seconds)
    {
        FrameFilm(0, seconds);
        foreach (var layer in SpriteRoot.Where(t => name == "" || t.Name == name).ToArray())
            Tween.Run(layer, 1, 0, seconds, Ease.Linear, alpha => layer.Object.GetOrAdd<Group>().Alpha = alpha, () => World.Destroy(layer.Object));
    }

    /// <summary>Empties the stage at once, for a jump.</summary>
    public void Clear()
    {
        foreach (var layer in _characters) World.Destroy(layer.Object);
        _characters.Clear();
        foreach (var thing in _things.Values) World.Destroy(thing.Object);
        _things.Clear();
        SpriteOff("", 0);
        Place.Clear();
    }

    /// <summary>The speaker steps forward, and the others look at them. If nobody speaks, all look at the reader.</summary>
    public void Listen(string[] speakers)
    {
        foreach (var layer in _characters) layer.Stand.Speaks = speakers.Contains(layer.Name);
        Arrange();
        var speaker = _characters.Count > 1 ? _characters.Find(c => c.Stand.Speaks) : null;
        Engine.Windows.PutName(speaker == null ? 0 : MathF.Sign(MathF.Round(speaker.Stand.Place.X / 50)));
    }

    private void FrameFilm(float to, float seconds) => Tween.Run(FilmFrame, FilmFrame.Alpha, to, seconds, Ease.Linear, alpha => FilmFrame.Alpha = alpha);

    private GraphicLayer? LayerOf(string label) => _characters.Find(c => c.Name == label);

    private GraphicLayer NewLayer(string name, Transform root)
    {
        var layer = new SceneObject(name, root).Add<GraphicLayer>();
        (layer.Canvas.Camera, layer.Canvas.Order) = (Camera, 1);
        layer.Add(name);
        return layer;
    }

    private void Arrange()
    {
        var speaker = _characters.Find(c => c.Stand.Speaks);
        for (var i = 0; i < _characters.Count; i++) _characters[i].Stand.TakePlace(i, _characters.Count, speaker == null ? null : _characters.IndexOf(speaker));
        Place.Lean = speaker == null ? 0 : MathF.Sign(speaker.Stand.Place.X);
    }
}

/// <summary>A graphic that can show a mood.</summary>
public interface IMoves
{
    void Move(string motion);
}
