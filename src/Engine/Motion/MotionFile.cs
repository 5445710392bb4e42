namespace Sixfold.Engine;

/// <summary>The clips and animators of one text, and what is wrong with it.</summary>
public sealed class MotionFile
{
    public List<Clip> Clips { get; } = [];
    public List<AnimatorFile> Animators { get; } = [];
    public List<Mistake> Mistakes { get; } = [];

    public static MotionFile Read(string text)
    {
        var file = new MotionFile();
        foreach (var block in TextBlock.Read(text))
        {
            if (block.Name == "") file.Mistakes.Add(new(block.Line, $"'{block.Kind}' has no name"));
            else if (block.Kind == "clip") file.Clips.Add(ClipReader.Read(block, file.Mistakes));
            else if (block.Kind == "animator") file.Animators.Add(AnimatorReader.Read(block, file.Mistakes));
            else file.Mistakes.Add(new(block.Line, $"'{block.Kind}' is neither clip nor animator"));
        }

        foreach (var animator in file.Animators) animator.Take(file.Clips);
        return file;
    }
}
