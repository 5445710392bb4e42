namespace Sixfold.Game.FightLab;

[Command("fight mind", "FIXTURE GRAPH [--ai NAME] [--side 2] [--debug]: what the computer decides in a position; GRAPH is Mulligan, Ride, Main, Battle or Trigger")]
public static class FightMind
{
    public static int Run(Options o)
    {
        try
        {
            var stage = LabFight.Begin((uint)o.Int("seed", 1));
            DebugOptions.GetFightAILog = o.Has("debug");
            var lab = Fixture.Read(stage, o.Word(0));
            var mind = new MindLab(lab, LabMinds.Text(o["ai"] ?? "phaseai0000"));
            var side = o.Int("side", 1) - 1;
            var answer = mind.Describe(o.Word(1), mind.Ask(o.Word(1), side));
            o.Out.WriteLine(lab.Fight.Players[side].AIController!.Log + answer);
            return 0;
        }
        catch (FormatException e)
        {
            o.Out.WriteLine(e.Message);
            return 2;
        }
    }
}
