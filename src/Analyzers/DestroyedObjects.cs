using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Sixfold.Analyzers;

/// <summary>
/// A destroyed engine object equals null, but only for <c>==</c> on its own class.
/// Refuses code that compares the bare reference instead: ??, ??=, is null, is { } on engine objects, and == null on interfaces that they implement.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DestroyedObjects : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule =
        new("SIX001", "Misses destroyed objects", "{0} may have been destroyed, which this doesn't notice: use {1}", "Sixfold", DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxNodeAction(c => CheckObject(c, ((BinaryExpressionSyntax)c.Node).Left), SyntaxKind.CoalesceExpression);
        context.RegisterSyntaxNodeAction(c => CheckObject(c, ((AssignmentExpressionSyntax)c.Node).Left), SyntaxKind.CoalesceAssignmentExpression);
        context.RegisterSyntaxNodeAction(c => CheckPattern(c, (IsPatternExpressionSyntax)c.Node), SyntaxKind.IsPatternExpression);
        context.RegisterCompilationStartAction(start =>
        {
            var interfaces = InterfacesOfObjects(start.Compilation);
            start.RegisterSyntaxNodeAction(
                c => CheckInterface(c, (BinaryExpressionSyntax)c.Node, interfaces), SyntaxKind.EqualsExpression, SyntaxKind.NotEqualsExpression);
        });
    }

    private static void CheckPattern(SyntaxNodeAnalysisContext c, IsPatternExpressionSyntax p)
    {
        var inner = p.Pattern is UnaryPatternSyntax u ? u.Pattern : p.Pattern;
        if (inner is ConstantPatternSyntax { Expression: LiteralExpressionSyntax { RawKind: (int)SyntaxKind.NullLiteralExpression } }
            or RecursivePatternSyntax { Type: null })
            CheckObject(c, p.Expression);
    }

    private static void CheckObject(SyntaxNodeAnalysisContext c, ExpressionSyntax e)
    {
        if (IsEngineObject(c.SemanticModel.GetTypeInfo(e).Type)) c.ReportDiagnostic(Diagnostic.Create(Rule, c.Node.GetLocation(), e, "== null"));
    }

    private static void CheckInterface(SyntaxNodeAnalysisContext c, BinaryExpressionSyntax b, HashSet<ISymbol> interfaces)
    {
        var tested = b.Right.IsKind(SyntaxKind.NullLiteralExpression) ? b.Left : b.Left.IsKind(SyntaxKind.NullLiteralExpression) ? b.Right : null;
        if (tested == null || c.SemanticModel.GetTypeInfo(tested).Type is not { TypeKind: TypeKind.Interface } type) return;
        if (interfaces.Contains(type.OriginalDefinition)) c.ReportDiagnostic(Diagnostic.Create(Rule, b.GetLocation(), tested, "EngineObject.Alive"));
    }

    private static bool IsEngineObject(ITypeSymbol? type)
    {
        if (type is ITypeParameterSymbol any) return any.ConstraintTypes.Any(IsEngineObject);
        for (; type != null; type = type.BaseType)
            if (type.Name == "EngineObject") return true;
        return false;
    }

    /// <summary>Our own interfaces that some engine object of this project implements: with the platform's, no list or disposable would pass.</summary>
    private static HashSet<ISymbol> InterfacesOfObjects(Compilation compilation)
    {
        var found = new HashSet<ISymbol>(SymbolEqualityComparer.Default);
        var open = new Stack<INamespaceOrTypeSymbol>();
        open.Push(compilation.Assembly.GlobalNamespace);
        while (open.Count > 0)
            foreach (var member in open.Pop().GetMembers())
            {
                if (member is not INamespaceOrTypeSymbol inner) continue;
                open.Push(inner);
                if (inner is not INamedTypeSymbol { TypeKind: TypeKind.Class } type || !IsEngineObject(type)) continue;
                foreach (var i in type.AllInterfaces)
                    if (!i.ContainingNamespace.ToDisplayString().StartsWith("System")) found.Add(i.OriginalDefinition);
            }

        return found;
    }
}
