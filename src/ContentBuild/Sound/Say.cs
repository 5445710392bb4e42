namespace Sixfold.ContentBuild;

/// <summary>
/// Fighters speak in short phrases on their own instrument: <c>say lute D4 quick 0 2 4-</c>.
/// The numbers are steps of the one scale above the fighter's own note; a dash holds a note, a dot waits.
/// </summary>
public sealed class Say : Instrument
{
    private const float Wet = 0.3f, Ring = 0.5f;
    private static readonly int[] Scale = [0, 3, 5, 7, 10];
    private static readonly Dictionary<string, float> Paces = new() { ["quick"] = 0.1f, ["easy"] = 0.15f, ["slow"] = 0.24f };

    public override Pcm Play(string[] words, string folder)
    {
        if (words.Length < 4 || !Timbre.All.TryGetValue(words[0], out var timbre) || !Paces.TryGetValue(words[2], out var pace))
            throw new FormatException("a phrase is written: say INSTRUMENT NOTE quick|easy|slow STEP …");
        var own = Pitch.Note(words[1]);
        var tape = new Tape(words[3..].Sum(w => Beats(w) * pace) + Ring);
        var at = 0f;
        foreach (var word in words[3..])
        {
            var length = Beats(word) * pace;
            if (word != ".") timbre.Play(tape, at, length * 0.9f, Pitch.Hertz(own + Above((int)Number(word.TrimEnd('-')))), 1, 0);
            at += length;
        }

        Room.Fill(tape, Wet);
        return tape.Finish(stereo: false);
    }

    private static int Beats(string word) => 1 + word.Length - word.TrimEnd('-').Length;

    private static int Above(int step) => 12 * (int)MathF.Floor(step / 5f) + Scale[(step % 5 + 5) % 5];
}
