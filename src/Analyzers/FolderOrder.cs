using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Sixfold.Analyzers;

/// <summary>Keeps the folders of src/Game in order: what everybody stands on knows nobody above it.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class FolderOrder : DiagnosticAnalyzer
{
    private const string Tools = "Debug Demo", Screens = "CardMenu Home Menus Modes MyRoom Profile Story";

    /// <summary>Folders, and those that they may not use.</summary>
    private static readonly (string Folders, string Forbidden)[] Table =
    [
        ("Assets Data Framework", $"{Tools} {Screens} Fight"),
        // Its requests take what screens hold.
        ("Server", $"{Tools} Fight"),
        ("Fight", $"{Tools} CardMenu Home MyRoom Profile"),
        ($"Boot {Screens}", Tools),
    ];

    private static readonly Dictionary<string, HashSet<string>> Forbidden =
        Table.SelectMany(row => row.Folders.Split(' ').Select(folder => (folder, row.Forbidden))).ToDictionary(pair => pair.folder, pair => new HashSet<string>(pair.Forbidden.Split(' ')));

    private static readonly DiagnosticDescriptor Rule = new("SIX002", "Against the order of folders", "{0} is from {1}, which {2} may not use: move what needs it", "Sixfold", DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            if (start.Compilation.AssemblyName?.EndsWith("Game", StringComparison.Ordinal) != true) return;
            // Names are looked up only where some forbidden folder declares them: meaning is dear.
            var declared = new ConcurrentDictionary<string, bool>();
            foreach (var tree in start.Compilation.SyntaxTrees)
            {
                if (!Forbidden.Values.Any(folders => folders.Contains(FolderOf(tree)))) continue;
                foreach (var type in tree.GetRoot().DescendantNodes(static node => node is not MemberDeclarationSyntax or BaseNamespaceDeclarationSyntax or TypeDeclarationSyntax).OfType<BaseTypeDeclarationSyntax>()) declared[type.Identifier.ValueText] = true;
            }

            start.RegisterSyntaxNodeAction(c => Check(c, (SimpleNameSyntax)c.Node, declared), SyntaxKind.IdentifierName, SyntaxKind.GenericName);
        });
    }

    private static void Check(SyntaxNodeAnalysisContext c, SimpleNameSyntax name, ConcurrentDictionary<string, bool> declared)
    {
        if (!declared.ContainsKey(name.Identifier.ValueText) || !Forbidden.TryGetValue(FolderOf(name.SyntaxTree), out var forbidden)) return;
        if (c.SemanticModel.GetSymbolInfo(name).Symbol is not INamedTypeSymbol type) return;
        var homes = type.DeclaringSyntaxReferences.Select(place => FolderOf(place.SyntaxTree)).ToArray();
        if (homes.Length > 0 && homes.All(forbidden.Contains)) c.ReportDiagnostic(Diagnostic.Create(Rule, name.GetLocation(), type.Name, homes[0], FolderOf(name.SyntaxTree)));
    }

    /// <summary>The folder below Game, "" for what lies outside.</summary>
    private static string FolderOf(SyntaxTree tree)
    {
        var path = tree.FilePath.Replace('\\', '/');
        var at = path.LastIndexOf("/Game/", StringComparison.Ordinal) + "/Game/".Length;
        var end = at < "/Game/".Length ? -1 : path.IndexOf('/', at);
        return end < 0 ? "" : path.Substring(at, end - at);
    }
}
