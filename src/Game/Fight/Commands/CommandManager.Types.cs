using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>Commands from bytes: the id at the front names the class.</summary>
public sealed partial class CommandManager
{
    /// <summary>Every command class under its id. 26 has none, and 56 can't be received.</summary>
    public static readonly Dictionary<int, Type> Types = typeof(CommandBase).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(CommandBase)) && type != typeof(CommandCheckTiming))
        .ToDictionary(type => (int)((CommandBase)Activator.CreateInstance(type)!).Id);

    public static CommandBase? ToCommand(byte[] bytes, ref int offset) => ToCommand<CommandBase>(bytes, ref offset);

    /// <summary>Null for an unknown id: nobody knows where such a command ends.</summary>
    public static T? ToCommand<T>(byte[] bytes, ref int offset) where T : CommandBase
    {
        var peek = offset;
        if (!Types.TryGetValue(FightUtil.GetInt32(bytes, ref peek), out var type)) return null;
        var command = (T)Activator.CreateInstance(type)!;
        offset = command.Deserialize(bytes, offset);
        return command;
    }

    public static bool IsBreakCommand(CommandId id) => id is CommandId.EndOfCheck or CommandId.EndOfTurn;
    public static CommandCheckProgress CreateCheckTiming() => new(CheckProgressId.DefeatCheck_Start);
    public static CommandAbilityProgress CreateSetAbilityProgress() => new(AbilityProgressId.Invoke_Start);

    /// <summary>Replays commands on a thinking computer's copy. Their costs are counted first, while the cards are still where they are taken from.</summary>
    public static void RedoAndCostAllocationCommands(RecursionNode node, IReadOnlyList<ICommand>? commands)
    {
        foreach (var command in commands ?? [])
        {
            (command as ICostCommand)?.AllocationCost(node);
            command.Redo(node.FightContext, null);
        }
    }
}
