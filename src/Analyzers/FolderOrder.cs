using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Sixfold.Analyzers;

/// <summary>Keeps the folders of src/Game in layers: the lower ones don't know those above them.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class FolderOrder : DiagnosticAnalyzer
{
    private const string Tools = "Debug Demo", Screens = "CardMenu Home Menus Modes MyRoom Profile Story";

    /// <summary>Folders, and those that they may not use.</summary>
    private static readonly (string Folders, string Forbidden)[] Table =
    [
        ("Assets Data Framework", $"{Tools} {Screens} Fight"),
        // The server's requests take what screens hold.
        ("Server", $"{Tools} Fight"),
        ("Fight", $"{Tools} CardMenu Home MyRoom Profile"),
        ($"Boot {Screens}", Tools),
    ];

    private static readonly Dictionary<string, HashSet<string>> Forbidden =
        Table.SelectMany(row => row.Folders.Split(' ').Select(folder => (folder, row.Forbidden)))
            .ToDictionary(pair => pair.folder, pair => new HashSet<string>(pair.Forbidden.Split(' ')));

    private static readonly DiagnosticDescriptor Rule =
        new("SIX002", "Against the order of folders", "{0} is from {1}, which {2} may not use: move what needs it", "Sixfold", DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            if (start.Compilation.AssemblyName?.EndsWith("Game", StringComparison.Ordinal) != true) return;
            // Semantic look-ups are expensive: only names that are declared in a folder forbidden to the file get one.
            var declared = new Dictionary<string, HashSet<string>>();
            foreach (var tree in start.Compilation.SyntaxTrees)
            {
                var folder = FolderOf(tree);
                if (!Forbidden.Values.Any(folders => folders.Contains(folder))) continue;
                if (!declared.TryGetValue(folder, out var names)) declared[folder] = names = [];
                var nodes = tree.GetRoot().DescendantNodes(
                    static node => node is not MemberDeclarationSyntax or BaseNamespaceDeclarationSyntax or TypeDeclarationSyntax);
                names.UnionWith(nodes.OfType<BaseTypeDeclarationSyntax>().Select(type => type.Identifier.ValueText));
            }

            var suspects = Forbidden.ToDictionary(
                pair => pair.Key, pair => new HashSet<string>(declared.Where(names => pair.Value.Contains(names.Key)).SelectMany(names => names.Value)));
            start.RegisterSemanticModelAction(c => Check(c, suspects));
        });
    }

    private static void Check(SemanticModelAnalysisContext c, Dictionary<string, HashSet<string>> suspects)
    {
        var folder = FolderOf(c.SemanticModel.SyntaxTree);
        if (!suspects.TryGetValue(folder, out var names) || names.Count == 0) return;
        foreach (var name in c.SemanticModel.SyntaxTree.GetRoot(c.CancellationToken).DescendantNodes().OfType<SimpleNameSyntax>())
        {
            if (!names.Contains(name.Identifier.ValueText) || c.SemanticModel.GetSymbolInfo(name).Symbol is not INamedTypeSymbol type) continue;
            var homes = type.DeclaringSyntaxReferences.Select(place => FolderOf(place.SyntaxTree)).ToArray();
            if (homes.Length > 0 && homes.All(Forbidden[folder].Contains))
                c.ReportDiagnostic(Diagnostic.Create(Rule, name.GetLocation(), type.Name, homes[0], folder));
        }
    }

    /// <summary>The folder below Game, "" for files outside it.</summary>
    private static string FolderOf(SyntaxTree tree)
    {
        var path = tree.FilePath.Replace('\\', '/');
        var at = path.LastIndexOf("/Game/", StringComparison.Ordinal) + "/Game/".Length;
        var end = at < "/Game/".Length ? -1 : path.IndexOf('/', at);
        return end < 0 ? "" : path.Substring(at, end - at);
    }
}
