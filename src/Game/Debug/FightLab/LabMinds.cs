using Client.Scenes.Fight;
using Client.Scenes.Fight.AI;
using Sixfold.Shared.Graphs;

namespace Sixfold.Game.FightLab;

/// <summary>Minds from their sources, for fights without a loaded bundle.</summary>
public static class LabMinds
{
    private const string Quick = "quick";

    private static readonly string Folder = Path.Combine(Home.Sources, "ai");
    private static (long AbilityId, string Text)[]? _ofCards;

    public static CardMinds OfAbilities { get; } = new(File.ReadAllText(Path.Combine(Home.Sources, "kinds.csv")), mistake => throw mistake.Fault);

    /// <summary>All of content/ai, and the choices that the game's cards prescribe.</summary>
    public static void Load()
    {
        foreach (var (id, text) in _ofCards ??= [.. Directory.EnumerateFiles(Path.Combine(Home.Sources, "cards"), "*.card")
            .SelectMany(file => CardBlock.Read(file, File.ReadAllText(file), _ => { }))
            .SelectMany(OfAbilities.Of)])
            AIManager.Texts[GameData.AbilityIdToAbilityAIAssetName(id)] = text;
        foreach (var name in Names) AIManager.Texts[name] = Text(name);
    }

    /// <summary>Throws if a mind has a mistake: better here than in eight worker processes.</summary>
    public static void Check(IEnumerable<string> minds)
    {
        foreach (var mind in minds.Where(mind => mind != Quick)) Text(mind);
    }

    /// <summary>Sets the minds of P1 and P2: names, paths, or "quick" for the quick rules; a single name is for both. Throws with the known names.</summary>
    public static void Choose(string minds)
    {
        var names = minds.Split(',');
        AIManager.Chosen = [.. names.Append(names[0]).Take(2).Select(name =>
        {
            if (name == Quick) return "";
            AIManager.Texts[name] = Text(name);
            return name;
        })];
    }

    /// <summary>Decks without a mind of their own get the default one under their own name, as in the built content.</summary>
    public static void Provide(SettingData.Player player)
    {
        var name = AIManager.PlayerToPhaseAIAssetName(player);
        if (!AIManager.Texts.ContainsKey(name)) AIManager.Texts[name] = Text(AIManager.DefaultPhaseAI);
    }

    public static string Text(string mind)
    {
        var near = File.Exists(mind) ? Path.GetDirectoryName(Path.GetFullPath(mind))! : Folder;
        if (!File.Exists(mind) && !Names.Contains(mind))
            throw new FormatException($"there is no mind '{mind}'; --ai takes a path, quick or one of "
                + string.Join(' ', Names.Where(name => name.StartsWith("phase", StringComparison.Ordinal))));
        var text = GraphFile.Whole(
            Path.GetFileNameWithoutExtension(mind),
            name => new[] { near, Folder }.Select(folder => Path.Combine(folder, name + ".ai")).Where(File.Exists).Select(File.ReadAllText).FirstOrDefault());
        GraphReader.Read(mind, text, mistake => throw new FormatException(
            $"{mistake.File}:{mistake.Line}: {mistake.Fault.Message}{Problem.Near(mistake.Fault.Word, mistake.Fault.Known)}"));
        return text;
    }

    private static IEnumerable<string> Names =>
        Directory.EnumerateFiles(Folder, "*.ai").Select(Path.GetFileNameWithoutExtension).Order(StringComparer.Ordinal)!;
}
