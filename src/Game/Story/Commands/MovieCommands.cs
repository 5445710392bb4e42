namespace Scenario;

/// <summary>Shows a film. The story continues as soon as the film is running.</summary>
public sealed class AdvCustomCommandMwMoviePlay : ScenarioCommand
{
    private readonly string _videoName;
    private readonly GraphicSetting? _graphic;
    private readonly LayerSetting? _layer;
    private readonly float _fadeTime;
    private AdvGraphicObjectVideoMw? _mwVideo;

    public AdvCustomCommandMwMoviePlay(ScenarioRow row, ScenarioSettings settings) : base("MwMoviePlay", row)
    {
        _videoName = row[Cell.Arg1];
        _fadeTime = row.Number(Cell.Arg6, 0.2f);
        var label = row[Cell.Arg2] is { Length: > 0 } named ? named : _videoName;
        if (!settings.Textures.TryGetValue(label, out _graphic) && label != "") Log.Error(row.ToErrorString(label + " is not contained in file setting"));
        AddLoadGraphic(_graphic);
        var layer = row[Cell.Arg3];
        _layer = settings.Layers.GetValueOrDefault(layer) ?? settings.Layers.Values.FirstOrDefault(usual => usual.Type == "Sprite");
        if (layer != "" && _layer?.Label != layer) Log.Error(row.ToErrorString(layer + " is not contained in layer setting"));
    }

    public override void DoCommand(ScenarioEngine engine)
    {
        if (_videoName != "" && _graphic != null) engine.Graphics.DrawSprite(_videoName, _layer, _graphic, _fadeTime)?.Target?.SetCommandArg(this);
    }

    public override bool Wait(ScenarioEngine engine)
    {
        if (_mwVideo == null) _mwVideo = engine.Graphics.Find(_videoName)?.Target as AdvGraphicObjectVideoMw;
        if (_mwVideo == null) return false;
        if (!_mwVideo.Ready) return true;
        _mwVideo.Play();
        _mwVideo = null;
        return false;
    }
}

/// <summary>Removes one film, or all of them.</summary>
public sealed class AdvCustomCommandMwMovieEnd(ScenarioRow row) : ScenarioCommand("MwMovieEnd", row)
{
    public override void DoCommand(ScenarioEngine engine) =>
        engine.Graphics.SpriteOff(Row[Cell.Arg1], engine.Page.ToSkippedTime(Row.Number(Cell.Arg6, 0.2f)));
}
