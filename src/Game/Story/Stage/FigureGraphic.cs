using Client.Scripts;
using Plinth.Media.Middleware;

namespace Scenario;

/// <summary>A fighter's living figure in a story. It looks at the speaker, and its lips follow its own voice.</summary>
public sealed class FigureGraphic : GraphicBase, IMoves
{
    private const float Loud = 0.16f;
    /// <summary>The lit edge of figures in the shadow.</summary>
    private static readonly Color Rim = new(1, 0.73f, 0.54f);

    private Puppet2DController? _figure;
    /// <summary>0 for a figure that comes with the program: it isn't a fighter, and can do whatever any fighter can.</summary>
    private long _skin;
    private float _time;

    /// <summary>The last motion that was asked for.</summary>
    public string Motion { get; private set; } = "";

    public override void ChangeResourceOnDraw(GraphicSetting graphic, float fadeTime)
    {
        if (Owner.Engine.Files.Get<Puppet2dForScenario>(graphic) is not { Loaded: SceneObject template } file) return;
        (_figure, _skin) = (World.Copy(template, Transform).Get<Puppet2DController>(), Puppet2dForScenario.SkinOf(file.FileInfo));
        if (_figure == null) return;
        (_figure.StaysInMood, _figure.Object.Active) = (true, true);
        _figure.Mouth?.HomeMode = false;
    }

    /// <summary>Repeating the same motion changes nothing.</summary>
    public void Move(string motion)
    {
        if (motion == Motion) return;
        Motion = motion;
        if (_figure == null) return;
        var known = GameData.Puppet2DMotionTable?.Records.Find(row => row.ScriptName == motion && (_skin == 0 || row.CharacterSkinId == _skin));
        if (known != null) _figure.Animator?.Set("MotionId", known.MotionId);
        else Log.Warn($"{Owner.Name} can't do '{motion}'");
    }

    /// <summary>Things that give off light don't darken.</summary>
    public override void OnEffectColorsChange(EffectColor color)
    {
        foreach (var sheet in Object.All<PuppetGraphic>(Reach.Below, hidden: true))
            sheet.Tint = sheet is PuppetPaper { Part: PuppetPart.Thing or PuppetPart.ThingBehind } ? Color.White
                : sheet.Name.EndsWith("_edge", StringComparison.Ordinal) ? Color.Mix(Color.White, Rim, 1 - color.MulColor.G) : color.MulColor;
    }

    protected override void OnFrame()
    {
        if (_figure == null) return;
        var (page, graphics) = (Owner.Engine.Page, Owner.Engine.Graphics);
        var speaks = page.Speakers.Contains(Owner.Name);
        _figure.Mouth?.Input = speaks && Owner.Engine.Sound.IsSpeaking ? Voice() : 0;
        var other = speaks
            ? graphics.CharacterLayers.FirstOrDefault(c => c.Name != Owner.Name)
            : graphics.CharacterLayers.FirstOrDefault(c => page.Speakers.Contains(c.Name));
        // The speaker looks at the others, unless the player is being spoken to.
        var look = other == null || (speaks && page.Data?.Text?.Row[Cell.Text].Contains("{name}") == true)
            ? null
            : (other.DefaultObject?.Target as FigureGraphic)?._figure;
        _figure.Model?.LookAt = look == null ? null : _figure.Model.PlaceOf(look.Transform.ToWorld(new(0, 106, 0))) * (speaks ? 0.7f : 1);
    }

    /// <summary>How far the speaker's mouth opens. With the sound low or off, it still moves.</summary>
    private float Voice()
    {
        _time += Clock.Delta;
        var volume = SoundSource.Amplitude(VoiceManager.AdjustedMasterVolume);
        return volume > 0
            ? MathF.Min(1, VoiceManager.Analyzer.Level / (Loud * volume))
            : MathF.Max(0, MathF.Sin(_time * 24)) * (0.6f + 0.3f * MathF.Sin(_time * 7.3f));
    }
}
