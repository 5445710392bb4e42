using System.Collections;
using Sixfold.Engine;
using Sixfold.LocalServer;
using Sixfold.Shared;

namespace Sixfold.Desktop;

/// <summary>What is on sale may end while a player looks at it.</summary>
public static class OfferWords
{
    private const string LongAgo = "2020/01/02 00:00:00";

    [ScriptWord("ended", "TABLE ID: ends that row's time on the server, as in \"ended Gacha 111\"; the game doesn't know it yet")]
    public static IEnumerator End(ScriptPlayer p, ScriptLine line)
    {
        if (Loop.Host is not HeadlessHost host || !host.Services.TryGetValue(typeof(MasterData), out var server))
            throw new ScriptFailure("there is no server here");
        var table = ((Lazy<GameServer>)server).Value.Settings.Master.Tables.FirstOrDefault(table => table.GetType().Name == line.Arg(0) + "Table")
            ?? throw new ScriptFailure($"there is no table {line.Arg(0)}");
        var row = table.Rows.Cast<object>().FirstOrDefault(row => $"{row.GetType().GetField("Id")!.GetValue(row)}" == line.Arg(1))
            ?? throw new ScriptFailure($"{line.Arg(0)} has no row {line.Arg(1)}");
        (row.GetType().GetField("EndDate") ?? throw new ScriptFailure($"{line.Arg(0)} knows no end")).SetValue(row, LongAgo);
        yield break;
    }
}
