using System.Collections;

namespace Sixfold.Engine;

/// <summary>
/// An impatient player: double taps, drags that end anywhere, fingers that let go too early.
/// Any error that the game reports ends the script.
/// </summary>
public static class ScriptFumble
{
    private const float Beside = 60;

    [ScriptWord("fumble", "SECONDS [SEED]: touches what can be touched and what can't, as fast as fingers go")]
    public static IEnumerator Fumble(ScriptPlayer p, ScriptLine line)
    {
        var dice = new ChanceStream();
        dice.Reset(line.Args.Length > 1 ? (uint)line.Float(1) : 1);
        for (var left = (double)line.Float(0); left > 0; left -= Clock.RealDelta)
        {
            var (from, to) = (Place(dice), Place(dice));
            Input.Feed(new(0, TouchPhase.Began, from));
            var frames = dice.Int(0, 3) == 0 ? dice.Int(2, 30) : 0;
            for (var i = 1; i <= frames; i++, left -= Clock.RealDelta)
            {
                Input.Feed(new(0, TouchPhase.Moved, Vector2.Lerp(from, to, i / (float)frames)));
                yield return null;
            }

            Input.Feed(new(0, TouchPhase.Ended, frames > 0 ? to : from));
            for (var i = dice.Int(0, 12); i > 0; i--, left -= Clock.RealDelta) yield return null;
            yield return null;
        }
    }

    /// <summary>Mostly the middle of something that takes touches, otherwise anywhere, even off the screen.</summary>
    public static Vector2 Place(ChanceStream dice)
    {
        var all = DrawList.All();
        for (var tries = 0; tries < 20 && all.Length > 0 && dice.Int(0, 4) > 0; tries++)
        {
            var graphic = all[dice.Int(0, all.Length)].Graphic;
            if (graphic.Running && graphic.Touchable) return HitTest.Place(graphic.Object, new(0.5f));
        }

        return new(dice.Float(-Beside, Screen.Width + Beside), dice.Float(-Beside, Screen.Height + Beside));
    }
}
