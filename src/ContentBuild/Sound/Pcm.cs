namespace Sixfold.ContentBuild;

/// <summary>A sound as it is drawn: one or two channels of equal length, -1 to 1.</summary>
public sealed record Pcm(int Rate, params float[][] Channels)
{
    public int Frames => Channels[0].Length;
}
