using System.Globalization;

namespace Sixfold.Engine.Tests;

public sealed class AnimatorTests
{
    private const string Text = """
        clip In 0.2
          at 0 Hear "in begins"
          at 0.2 Hear "in ends"
        clip Run 0.1 loop
        clip Out 0.2
          at 0 Hear "out begins"
          at 0.1 Hear "out halfway"
        animator Rules
          Wait
          In   In -> Run
          Run  Run
          Out  Out
          Lost NoSuchClip
          on Start: Wait -> In
          on Count=3: any -> Out
          on Never: any -> Lost
        animator Plain
          Idle
          Out  Out
        """;

    private sealed class Ear : Component
    {
        public readonly List<string> Heard = [];

        [SceneCall] private void Hear(string what) => Heard.Add(what);
    }

    // Frames last 0.1 s. "?" records the state and its time.
    [Theory]
    [InlineData("parameters act when motion runs; the next tick sees the new state near 0", "Rules", "frame, trigger Start, ?, frame, ?, frame, ?", "Wait 2, in begins, In 0, In 0.5")]
    [InlineData("the state behind a clip follows at its end", "Rules", "trigger Start, frame, frame, frame, ?", "in begins, in ends, Run 0")]
    [InlineData("a trigger stays set until a transition uses it", "Rules", "play Out, trigger Start, frame, frame, play Wait, frame, ?", "out begins, out halfway, in begins, In 0")]
    [InlineData("a trigger is used once", "Rules", "trigger Start, frame, play Wait, frame, ?", "in begins, Wait 2")]
    [InlineData("a trigger can be taken back", "Rules", "trigger Start, untrigger Start, frame, ?", "Wait 2")]
    [InlineData("empty and unknown triggers are ignored", "Rules", "trigger , trigger Nothing, frame, ?", "Wait 2")]
    [InlineData("a value leads from any state, and holds", "Rules", "set Count 3, frame, frame, frame, frame, ?", "out begins, out halfway, Out 1.5")]
    [InlineData("without transitions a trigger names its state", "Plain", "trigger In, frame, ?, trigger Out, frame, ?", "Idle 2, out begins, Out 0")]
    [InlineData("time runs on above 1", "Rules", "play Run, frame, frame, frame, ?, play Out, frame, frame, frame, frame, ?", "Run 2, out begins, out halfway, Out 1.5")]
    [InlineData("a jump to the end raises nothing", "Rules", "jump Out, ?, frame, ?", "Out 1, Out 1.5")]
    [InlineData("showing begins anew", "Rules", "trigger Start, frame, hide, ?, show, ?, frame, ?", "in begins, In 0, Wait 2, Wait 2")]
    [InlineData("only what was set while hidden holds then", "Rules", "set Count 3, hide, show, frame, ?, hide, trigger Start, show, frame, ?", "Wait 2, in begins, In 0")]
    [InlineData("a missing clip or state reads as finished", "Rules", "play Lost, frame, ?, play NoSuchState, frame, ?", "Lost 2, NoSuchState 2")]
    [InlineData("without a file it is everywhere, and each parameter changes it", "", "?, #, set Count 3, #, trigger Out, #, ?", "Wait 2, new, new, new, Wait 2")]
    public void Rules(string rule, string file, string steps, string expected)
    {
        Loop.Start(new HeadlessHost { Step = 0.1 });
        var o = new SceneObject("o");
        var heard = o.Add<Ear>().Heard;
        var animator = o.Add<Animator>();
        animator.File = MotionFile.Read(Text).Animators.Find(a => a.Name == file);
        var seen = new HashSet<int>();
        foreach (var step in steps.Split(", "))
        {
            var words = step.Split(' ');
            switch (words[0])
            {
                case "frame": Loop.Frame(); break;
                case "trigger": animator.Trigger(words[1]); break;
                case "untrigger": animator.ResetTrigger(words[1]); break;
                case "set": animator.Set(words[1], int.Parse(words[2])); break;
                case "play": animator.Play(words[1]); break;
                case "jump": animator.Play(Animator.HashOf(words[1]), 0, 1); break;
                case "hide": o.Active = false; break;
                case "show": o.Active = true; break;
                case "#": heard.Add(seen.Add(animator.State.Hash) ? "new" : "old"); break;
                case "?": heard.Add($"{Named(animator.State)} {MathF.Round(animator.State.Time, 3).ToString(CultureInfo.InvariantCulture)}"); break;
            }
        }

        Assert.True(expected == string.Join(", ", heard), $"{rule}:\n  expected {expected}\n  found    {string.Join(", ", heard)}");
    }

    private static string Named(AnimatorState state) =>
        new[] { "Wait", "In", "Run", "Out", "Lost", "Idle", "NoSuchState" }.First(n => state.Is(n) && state.Is("Base Layer." + n));
}
