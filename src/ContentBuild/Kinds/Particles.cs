using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>Particle effects.</summary>
public sealed class Particles() : BlockKind("fx", "*.fx")
{
    protected override IEnumerable<Problem> Check(string path, string text)
    {
        var problems = new List<Problem>();
        ParticleReader.Read(text, path, problems);
        return problems;
    }
}
