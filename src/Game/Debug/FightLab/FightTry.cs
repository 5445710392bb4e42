using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

[Command("fight try", "FIXTURE [COMMAND …]: runs commands on a position and prints what changed, events and log")]
public static class FightTry
{
    public static int Run(Options o)
    {
        try
        {
            var lab = Fixture.Read(LabFight.Begin((uint)o.Int("seed", 1)), o.Word(0));
            var commands = o.Words.Skip(1).Select(CommandText.Read).ToArray();
            o.Out.WriteLine(commands.Length == 0 ? Fingerprint.Text(lab.Fight) : string.Join('\n', Play(lab, commands)));
            return 0;
        }
        catch (FormatException e)
        {
            o.Out.WriteLine(e.Message);
            return 2;
        }
    }

    /// <summary>What the commands changed, then events and log rows as they came.</summary>
    public static List<string> Play(LabFight lab, params ICommand[] commands)
    {
        var told = new List<string>();
        lab.Fight.AbilityManager!.Reported += induction => told.Add("event " + Describe(induction));
        lab.Model.LogManager.Added += row => told.Add($"log {row.Text} {string.Join(' ', row.Units.Select(FightUtil.ToUniqueId))}".TrimEnd());
        var before = Fingerprint.Of(lab.Fight);
        foreach (var command in commands) lab.Run(command);
        return [.. Fingerprint.Changes(before, Fingerprint.Of(lab.Fight)), .. told];
    }

    /// <summary>The id's name, then the fields in wire order.</summary>
    private static string Describe(IInduction induction)
    {
        var fields = new JsonMap();
        induction.Fields(new MapWriter(fields));
        fields.Remove(nameof(induction.IsUsed));
        return string.Join(' ', fields.Values.Select(value => value is IList list ? string.Join(',', list.Cast<object>()) : value).Prepend(induction.Id));
    }
}
