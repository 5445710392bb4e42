namespace Sixfold.Engine;

/// <summary>The level of one source, for lip sync.</summary>
public sealed class Analyzer
{
    private SoundSource? _source;

    /// <summary>0 to 1, after volume.</summary>
    public float Level => _source?.Level ?? 0;

    public void Attach(SoundSource source) => _source = source;
    public void Detach() => _source = null;
}
