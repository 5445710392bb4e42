using System.Text.RegularExpressions;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

[Command("fight try", "FIXTURE [COMMAND …] [check|attack ID BOOSTER-ID TARGET-ID]: runs commands on a position and prints what changed, events and log; a check timing or an attack prints its commands instead")]
public static partial class FightTry
{
    public static int Run(Options o)
    {
        try
        {
            var lab = Fixture.Read(LabFight.Begin((uint)o.Int("seed", 1)), o.Word(0));
            o.Out.WriteLine(o.Words.Count == 1 ? Fingerprint.Text(lab.Fight) : string.Join('\n', Play(lab, [.. o.Words.Skip(1)])));
            return 0;
        }
        catch (FormatException e)
        {
            o.Out.WriteLine(e.Message);
            return 2;
        }
    }

    /// <summary>Runs commands, optionally followed by what the scene does by itself.</summary>
    public static List<string> Play(LabFight lab, params string[] words)
    {
        var attack = words[^1].Split(' ');
        if (attack[0] is not ("check" or "attack")) return Play(lab, [.. words.Select(CommandText.Read)]);
        foreach (var word in words[..^1]) lab.Run(CommandText.Read(word));

        var scene = new LabScene(lab);
        var before = Fingerprint.Of(lab.Fight);
        if (attack is ["attack", var offence, var booster, var defence]) scene.Attack(int.Parse(offence), int.Parse(booster), int.Parse(defence));
        else scene.Check();
        var commands = scene.Executed.Where(command => command is not (CommandTurnProgress or CommandCheckProgress)).Select(command => command.Id);
        return [EmptyCheck().Replace(string.Join(' ', commands), "check"), .. Fingerprint.Changes(before, Fingerprint.Of(lab.Fight))];
    }

    /// <summary>What the commands changed, then the events and log rows in order.</summary>
    public static List<string> Play(LabFight lab, params ICommand[] commands)
    {
        var told = new List<string>();
        lab.Fight.AbilityManager!.Reported += induction => told.Add("event " + Describe(induction));
        lab.Model.LogManager.Added += row => told.Add($"log {row.Text} {string.Join(' ', row.Units.Select(FightUtil.ToUniqueId))}".TrimEnd());
        var before = Fingerprint.Of(lab.Fight);
        foreach (var command in commands) lab.Run(command);
        return [.. Fingerprint.Changes(before, Fingerprint.Of(lab.Fight)), .. told];
    }

    /// <summary>What a check timing issues when there is nothing to do.</summary>
    [GeneratedRegex("ResetUnitDamage ResetUnitDamage ResetContinuous (InductionCheck )?RegistActives EndOfAutoAbilities ResetContinuous")]
    private static partial Regex EmptyCheck();

    /// <summary>The id's name, then the fields in wire order.</summary>
    internal static string Describe(IInduction induction)
    {
        var fields = new JsonMap();
        induction.Fields(new MapWriter(fields));
        fields.Remove(nameof(induction.IsUsed));
        return string.Join(' ', fields.Values.Select(value => value is IList list ? string.Join(',', list.Cast<object>()) : value).Prepend(induction.Id));
    }
}
