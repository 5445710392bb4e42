using System.Reflection;
using Server.Common;

namespace Sixfold.Game.Debug;

/// <summary>Marks a static method that makes a call as its screen would.</summary>
/// <param name="trades">Whether it leaves a trace when the call is repeated or lost.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class DeedAttribute(bool trades = false) : Attribute
{
    public bool Trades => trades;
}

/// <summary>What random players do: one deed for each call that the server really implements, one file per area in the folder <c>Deeds</c>.</summary>
public static class Deeds
{
    private static readonly (string Name, bool Trades, Action<StateStack> Push)[] Found =
    [
        .. from type in typeof(Deeds).Assembly.GetTypes()
           from method in type.GetMethods(BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly)
           let mark = method.GetCustomAttribute<DeedAttribute>()
           where mark != null
           orderby method.Name
           select (method.Name, mark.Trades, method.CreateDelegate<Action<StateStack>>()),
    ];

    public static (string Name, Action<StateStack> Push)[] All { get; } = [.. Found.Select(deed => (deed.Name, deed.Push))];
    public static (string Name, Action<StateStack> Push)[] Trades { get; } = [.. Found.Where(deed => deed.Trades).Select(deed => (deed.Name, deed.Push))];

    /// <summary>The player's state.</summary>
    internal static gv Me => gv.Instance!;
}
