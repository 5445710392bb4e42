namespace Scenario;

/// <summary>Teaches the engine the game's own commands.</summary>
public sealed class AddCustomCommand : CustomCommandManager
{
    private static readonly Dictionary<string, Func<ScenarioRow, ScenarioSettings, ScenarioCommand>> Commands = new()
    {
        ["MwMoviePlay"] = (row, settings) => new AdvCustomCommandMwMoviePlay(row, settings),
        ["MwMovieEnd"] = (row, _) => new AdvCustomCommandMwMovieEnd(row),
        ["SetSkip"] = (row, _) => new AdvCustomCommandSetSkip(row),
        ["ShowLogButton"] = (row, _) => new AdvCustomCommandShoLogButton(row),
        ["MultiCharacterText"] = (row, _) => new AdvCustomCommandMultiCharacterText(row),
        ["InputNameDialog"] = (row, _) => new AdvCustomCommandInputNameDialog(row),
    };

    public override void OnBootInit(CommandParser parser) => parser.OnCreateCustomCommand += CreateCustomCommand;
    public override void OnClear() { }

    public static void CreateCustomCommand(string id, ScenarioRow row, ScenarioSettings settings, ref ScenarioCommand? command)
    {
        if (Commands.TryGetValue(id, out var create)) command = create(row, settings);
    }
}
