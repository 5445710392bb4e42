namespace Scenario;

/// <summary>One deed of a book. It is made when the book is read, and done when the page comes to it.</summary>
public abstract class ScenarioCommand(string id, ScenarioRow row)
{
    public string Id => id;
    public ScenarioRow Row => row;
    /// <summary>The files that have to be there before the command is done.</summary>
    public List<ScenarioSetting> Files { get; } = [];

    public virtual void DoCommand(ScenarioEngine engine) { }

    /// <summary>Asked in each frame after the command was done: true holds the story.</summary>
    public virtual bool Wait(ScenarioEngine engine) => false;

    /// <summary>The player taps while the command holds the story.</summary>
    public virtual void Hurry(ScenarioEngine engine) { }

    /// <summary>Commands that the reader makes of the same row, after this one.</summary>
    public virtual string[] GetExtraCommandIdArray(ScenarioCommand? next) => [];

    protected void AddLoadGraphic(ScenarioSetting? setting)
    {
        if (setting != null) Files.Add(setting);
    }
}

/// <summary>Answers a command of its own for a keyword, or leaves it to others.</summary>
public delegate void CreateCommandHook(string id, ScenarioRow row, ScenarioSettings settings, ref ScenarioCommand? command);

/// <summary>A component beside the engine that brings commands of its own.</summary>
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
