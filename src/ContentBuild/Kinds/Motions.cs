using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>Clips and animators.</summary>
public sealed class Motions() : BlockKind("motion", "*.clip")
{
    protected override IEnumerable<Problem> Check(string path, string text) => MotionFile.Read(text, path).Problems;
}
