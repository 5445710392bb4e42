namespace Sixfold.ContentBuild;

/// <summary>A small wooden room: echoes that answer each other and grow dull.</summary>
public static class Room
{
    private static readonly int[] Left = [1116, 1277, 1422, 1617], Right = [1139, 1300, 1445, 1640];
    private const float Again = 0.74f, Dull = 0.35f;

    public static void Fill(Tape tape, float wet)
    {
        Fill(tape.Left, Left, tape.Loop, wet);
        Fill(tape.Right, Right, tape.Loop, wet);
    }

    private static void Fill(float[] dry, int[] walls, bool loop, float wet)
    {
        var echo = new float[dry.Length];
        foreach (var wall in walls)
        {
            var line = new float[wall];
            var last = 0f;
            // A loop is played twice: the second time its own tail is in the room already.
            for (var pass = loop ? 0 : 1; pass < 2; pass++)
                for (int i = 0, at = 0; i < dry.Length; i++, at = (at + 1) % wall)
                {
                    var heard = line[at];
                    last = heard + (last - heard) * Dull;
                    line[at] = dry[i] + last * Again;
                    if (pass == 1) echo[i] += heard;
                }
        }

        for (var i = 0; i < dry.Length; i++) dry[i] += echo[i] * wet / walls.Length;
    }
}
