namespace Sixfold.Engine;

/// <summary>The clips and animators of one text, and what is wrong with it.</summary>
public sealed class MotionFile
{
    public List<Clip> Clips { get; } = [];
    public List<AnimatorFile> Animators { get; } = [];
    public List<Problem> Problems { get; } = [];

    public static MotionFile Read(string text, string file = "")
    {
        var made = new MotionFile();
        foreach (var block in TextBlock.Read(file, text))
        {
            if (block.Name == "") made.Problems.Add(new(file, block.Line, $"'{block.Kind}' has no name"));
            else if (block.Kind == "clip") made.Clips.Add(ClipReader.Read(block, made.Problems));
            else if (block.Kind == "animator") made.Animators.Add(AnimatorReader.Read(block, made.Problems));
            else made.Problems.Add(new(file, block.Line, $"'{block.Kind}' is neither clip nor animator"));
        }

        foreach (var animator in made.Animators) animator.Take(made.Clips);
        return made;
    }
}
