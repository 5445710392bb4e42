namespace Client.Scenes.Fight;

/// <summary>For developers who want to see each command on its way.</summary>
public sealed partial class CommandManager
{
    /// <summary>What happens to a command, and the colour of its line. Most commands only report progress, so their lines are dimmed.</summary>
    private static readonly Dictionary<string, string> LogItems = new()
    {
        ["decoded"] = "#40ffff",
        ["enqueued"] = "#40ffff",
        ["squashed"] = "#207f7f",
        ["progress"] = "#207f7f",
    };

    private static void CommandLog(ICommand command, string key)
    {
        if (!DebugOptions.GetFightCommandLog) return;
        if (command.Id is CommandId.TurnProgress or CommandId.CheckProgress) key = "progress";
        Log.Info($"<color={LogItems[key]}>[command] {key}\n{command}</color>");
    }
}
