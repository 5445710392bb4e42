namespace Scenario;

/// <summary>The engine's own commands, one per line.</summary>
public sealed class PlainCommand : ScenarioCommand
{
    private sealed record Deed(
        Action<ScenarioEngine, ScenarioRow> Do, Func<ScenarioEngine, bool>? Holds = null, Action<ScenarioEngine>? Hurry = null,
        Func<ScenarioSettings, ScenarioRow, ScenarioSetting?>? File = null);

    private static readonly Dictionary<string, Deed> All = new()
    {
        ["Character"] = new(Speak, File: Figure),
        ["CharacterOn"] = new((e, r) => Stand(e, r), File: Figure),
        ["CharacterOff"] = new((e, r) => e.Graphics.CharacterOff(r[Cell.Arg1])),
        ["Bg"] = new((e, r) => e.Graphics.ShowPlace(Picture(e.Settings, r)), e => e.Graphics.IsFolding, e => e.Graphics.EndFolding(), Picture),
        ["Thing"] = new((e, r) => e.Graphics.ThingOn(Picture(e.Settings, r), r[Cell.Arg2]), File: Picture),
        ["ThingsOff"] = new((e, _) => e.Graphics.ThingsOff()),
        ["Shake"] = new((e, _) => e.Graphics.Place.Shake()),
        ["Wait"] = new((e, r) => e.Player.Timer = r.Number(Cell.Wait, 0), e => e.Player.Timer > 0, e => e.Player.Timer = 0),
        ["Bgm"] = new((e, r) => e.Sound.PlayLoop("Bgm", r[Cell.Arg1]), File: Sound),
        ["Ambience"] = new((e, r) => e.Sound.PlayLoop("Ambience", r[Cell.Arg1]), File: Sound),
        ["Se"] = new((e, r) => e.Sound.PlaySe(r[Cell.Arg1]), File: Sound),
        ["StopBgm"] = new((e, _) => e.Sound.StopLoop("Bgm")),
        ["StopAmbience"] = new((e, _) => e.Sound.StopLoop("Ambience")),
        ["Text"] = new((e, r) => e.Page.ShowText(r), e => e.Page.IsOpen),
        [End] = new((e, _) => e.End()),
    };

    /// <summary>The end command.</summary>
    public const string End = "EndScenario";

    private readonly Deed? _deed;

    private PlainCommand(string id, ScenarioRow row, ScenarioSettings settings) : base(id, row)
    {
        if (!All.TryGetValue(id, out _deed)) Log.Warn(row.ToErrorString($"nobody knows the command '{id}'"));
        AddLoadGraphic(_deed?.File?.Invoke(settings, row));
    }

    /// <summary>A row without a command is text.</summary>
    public static ScenarioCommand Create(string id, ScenarioRow row, ScenarioSettings settings) => new PlainCommand(id == "" ? "Text" : id, row, settings);

    public override void DoCommand(ScenarioEngine engine) => _deed?.Do(engine, Row);
    public override bool Wait(ScenarioEngine engine) => _deed?.Holds?.Invoke(engine) == true;
    public override void Hurry(ScenarioEngine engine) => _deed?.Hurry?.Invoke(engine);
    public override string[] GetExtraCommandIdArray(ScenarioCommand? next) => Id != "Text" && Row[Cell.Text] != "" ? ["Text"] : [];

    private static void Speak(ScenarioEngine engine, ScenarioRow row)
    {
        engine.Page.CharacterInfo = new(row);
        // Some speakers are only heard, not seen.
        if (engine.Settings.Characters.ContainsKey(row[Cell.Arg1])) Stand(engine, row);
    }

    private static void Stand(ScenarioEngine engine, ScenarioRow row) =>
        engine.Graphics.CharacterOn(row[Cell.Arg1], row[Cell.Arg2], (int)row.Number(Cell.Arg3, -1));
    private static ScenarioSetting? Figure(ScenarioSettings settings, ScenarioRow row) => settings.Characters.GetValueOrDefault(row[Cell.Arg1]);
    private static GraphicSetting? Picture(ScenarioSettings settings, ScenarioRow row) => settings.Textures.GetValueOrDefault(row[Cell.Arg1]);
    private static ScenarioSetting? Sound(ScenarioSettings settings, ScenarioRow row) => settings.Sounds.GetValueOrDefault(row[Cell.Arg1]);
}
