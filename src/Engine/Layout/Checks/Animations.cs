namespace Sixfold.Engine;

/// <summary>A missing animator, clip or state counts as finished, so it is noticed nowhere but here.</summary>
internal sealed class Animations : IUiCheck
{
    public IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts)
    {
        foreach (var layout in layouts)
            foreach (var line in layout.All.Where(l => l.Value("anim") != null))
            {
                var file = Assets.Find<AnimatorFile>(line.Value("anim")!);
                if (file == null)
                {
                    yield return layout.Wrong(line, $"there is no animator '{line.Value("anim")}'");
                    continue;
                }

                foreach (var state in file.States.Where(s => s.Clip != "" && file.ClipOf(s) == null))
                    yield return layout.Wrong(line, $"animator '{file.Name}': state '{state.Name}' has no clip '{state.Clip}'");
            }
    }
}
