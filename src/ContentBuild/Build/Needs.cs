using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>Which bundles must be open before another: those that hold what its layouts show.</summary>
public static class Needs
{
    public static Dictionary<string, string[]> Of(IReadOnlyList<Part> parts)
    {
        var homes = parts.Where(p => p.Kind is not ("uses" or "file" or Bundle.Scene)).ToLookup(p => p.Name, p => p.Bundle, StringComparer.OrdinalIgnoreCase);
        var used = parts.Where(p => p.Kind == "uses" && !homes[p.Name].Any(b => b == p.Bundle || b == Pack.Boot))
            .ToLookup(p => p.Bundle, p => homes[p.Name].Order(StringComparer.Ordinal).FirstOrDefault());
        var direct = parts.Select(p => p.Bundle).Distinct()
            .ToDictionary(b => b, b => used[b].OfType<string>().Distinct().Order(StringComparer.Ordinal).ToArray());
        return Manifest.CircleIn(direct.Keys, b => direct[b]) is { } circle ? throw new InvalidDataException($"bundles need each other: {circle}") : direct;
    }
}
