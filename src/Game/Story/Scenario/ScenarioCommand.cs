namespace Scenario;

/// <summary>One instruction of a book. It is created when the book is read, and carried out when the page reaches it.</summary>
public abstract class ScenarioCommand(string id, ScenarioRow row)
{
    public string Id => id;
    public ScenarioRow Row => row;
    /// <summary>The files that have to be loaded before the command is carried out.</summary>
    public List<ScenarioSetting> Files { get; } = [];

    public virtual void DoCommand(ScenarioEngine engine) { }

    /// <summary>Checked in each frame after the command was carried out: true holds the story.</summary>
    public virtual bool Wait(ScenarioEngine engine) => false;

    /// <summary>The player taps while the command is holding the story.</summary>
    public virtual void Hurry(ScenarioEngine engine) { }

    /// <summary>Further commands that the reader creates from the same row, after this one.</summary>
    public virtual string[] GetExtraCommandIdArray(ScenarioCommand? next) => [];

    protected void AddLoadGraphic(ScenarioSetting? setting)
    {
        if (setting != null) Files.Add(setting);
    }
}

/// <summary>Supplies its own command for a keyword, or leaves it to others.</summary>
public delegate void CreateCommandHook(string id, ScenarioRow row, ScenarioSettings settings, ref ScenarioCommand? command);

/// <summary>A component beside the engine that adds its own commands.</summary>
public abstract class CustomCommandManager : Component
{
    public abstract void OnBootInit(CommandParser parser);
    public abstract void OnClear();
}

public sealed class CommandParser
{
    public CreateCommandHook? OnCreateCustomCommand { get; set; }

    public ScenarioCommand Create(string id, ScenarioRow row, ScenarioSettings settings)
    {
        ScenarioCommand? own = null;
        OnCreateCustomCommand?.Invoke(id, row, settings, ref own);
        return own ?? PlainCommand.Create(id, row, settings);
    }
}
