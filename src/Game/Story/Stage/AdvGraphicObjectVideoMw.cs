using Plinth.Media.Middleware;

namespace Scenario;

/// <summary>A short film on the stage. It is always 720 × 405, whatever its own size; its layer is scaled to the screen.</summary>
public sealed class AdvGraphicObjectVideoMw : GraphicBase
{
    private const float Width = 720, Height = 405;

    public RawImage RawImage { get; private set; }
    public Film MovieMaterial { get; private set; }
    /// <summary>The film can play. Also true if it can't be read: otherwise the story would wait for ever.</summary>
    public bool Ready { get; private set; }

    public override Material? Material { get => RawImage.Material; set => RawImage.Material = value; }

    public override void ChangeResourceOnDraw(GraphicSetting graphic, float fadeTime)
    {
        if (Owner.Engine.Files.Get<FilmData>(graphic)?.Loaded is TextAsset file) MovieMaterial.Open(file.Bytes, file.Bytes.Length);
        MovieMaterial.Prepare();
        RawImage.Transform.Resize(Width, Height);
        Tween.Run(this, 0, 1, fadeTime, Ease.Linear, alpha => RawImage.Color = Color.White.WithAlpha(alpha));
    }

    public override void SetCommandArg(ScenarioCommand command) => (Ready, Enabled) = (false, true);

    /// <summary>As loud as the music.</summary>
    public void Play()
    {
        MovieMaterial.Volume = MusicManager.AdjustedMasterVolume;
        MovieMaterial.Play();
    }

    protected override void AddGraphicComponentOnInit()
    {
        RawImage = Object.GetOrAdd<RawImage>();
        MovieMaterial = Object.Add<Film>();
    }

    protected override void OnFrame() => Ready |= MovieMaterial.Status is FilmStatus.Ready or FilmStatus.Error;
}
