using Sixfold.ContentBuild.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild;

/// <summary>The stories of content/story, bound into the sets that the story player opens. The tables' compiler reports their mistakes.</summary>
public sealed class StorySets : Kind
{
    public override string[] Code => [$"Kinds/{nameof(StorySets)}.cs", "Tables/StoryFolder.cs", "../Shared/Stories"];

    public override IEnumerable<Unit> Units(string content) =>
        Find(content, "story", "*.story").ToArray() is { Length: > 0 } files
            ? [new("stories", [.. files, "art/fighters.art", .. Find(content, "sound", "*.sheet")])]
            : [];

    public override void Build(string content, Unit unit, Pack pack)
    {
        var (words, faults) = (StoryFolder.Words(content), new List<Mistake>());
        var stories = unit.Files.Where(f => f.EndsWith(".story", StringComparison.Ordinal))
            .Select(f => StoryReader.Read(f, File.ReadAllText(Path.Combine(content, f)), words, faults.Add)).OfType<StoryText>().ToArray();
        foreach (var (bundle, name, set) in StoryBinder.Bind(stories, words, faults.Add)) pack.Put(bundle, name, "stories", set.Write());
        if (faults.Count > 0) throw new InvalidDataException(string.Join('\n', faults.Select(f => $"{f.File}:{f.Line}: {f.Fault.Message}")));
    }
}
