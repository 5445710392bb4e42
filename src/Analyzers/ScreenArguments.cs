using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Sixfold.Analyzers;

/// <summary>
/// A screen reads its arguments from a list, by their positions. Only the screen itself may write such a list, in the method that opens it: there the
/// compiler notices swapped arguments. A list with the model alone is allowed. The screens of fights are exempt: a fight's saves rely on their stacks.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class ScreenArguments : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule =
        new("SIX003", "Arguments of another screen",
            "{0} reads these arguments by their positions: give it an Open method with typed parameters next to its Initialize, and call that",
            "Sixfold", DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxNodeAction(Check, SyntaxKind.InvocationExpression);
    }

    private static void Check(SyntaxNodeAnalysisContext c)
    {
        var call = (InvocationExpressionSyntax)c.Node;
        var name = (call.Expression as MemberAccessExpressionSyntax)?.Name
            ?? (call.Expression as MemberBindingExpressionSyntax)?.Name ?? call.Expression as SimpleNameSyntax;
        // Semantic look-ups are expensive, and most calls have another name.
        if (name?.Identifier.ValueText is not ("Screen" or "Dialog" or "Open" or "Initialize")) return;
        if (c.SemanticModel.GetSymbolInfo(call, c.CancellationToken).Symbol is not IMethodSymbol method || c.ContainingSymbol?.ContainingType is not { } caller)
            return;
        var screen = method.Name switch
        {
            "Screen" or "Dialog" when method.ContainingType.Name == "WayIn" && caller.Name != "WayIn" => method.TypeArguments.FirstOrDefault(),
            "Open" when method.ContainingType.Name == "SceneLayerBase" && Names(call, "more") => method.TypeArguments.FirstOrDefault(),
            "Initialize" when IsScreen(method.ContainingType) && IsList(call.ArgumentList) => ReceiverOf(call, c.SemanticModel),
            _ => null,
        };
        if (screen == null || IsOwn(screen, caller) || IsOfFight(screen) || IsOfFight(caller)) return;
        c.ReportDiagnostic(Diagnostic.Create(Rule, call.GetLocation(), screen.Name));
    }

    private static bool Names(InvocationExpressionSyntax call, string parameter) =>
        call.ArgumentList.Arguments.Any(argument => argument.NameColon?.Name.Identifier.ValueText == parameter);

    /// <summary>The type whose method is called; null: the caller's own.</summary>
    private static ITypeSymbol? ReceiverOf(InvocationExpressionSyntax call, SemanticModel model) => call.Expression switch
    {
        MemberAccessExpressionSyntax { Expression: not (ThisExpressionSyntax or BaseExpressionSyntax) and var screen } => model.GetTypeInfo(screen).Type,
        MemberBindingExpressionSyntax when call.FirstAncestorOrSelf<ConditionalAccessExpressionSyntax>() is { } access =>
            model.GetTypeInfo(access.Expression).Type,
        _ => null,
    };

    /// <summary>Whether the list is written out here, with more than the model.</summary>
    private static bool IsList(ArgumentListSyntax arguments) => arguments.Arguments.FirstOrDefault()?.Expression switch
    {
        CollectionExpressionSyntax list => list.Elements.Count > 1,
        ArrayCreationExpressionSyntax list => list.Initializer?.Expressions.Count > 1,
        ImplicitArrayCreationExpressionSyntax list => list.Initializer.Expressions.Count > 1,
        _ => false,
    };

    /// <summary>A base class may open those that derive from it.</summary>
    private static bool IsOwn(ITypeSymbol screen, INamedTypeSymbol caller) =>
        screen is ITypeParameterSymbol any
            ? any.ConstraintTypes.Any(type => IsOwn(type, caller))
            : Line(screen).Any(type => SymbolEqualityComparer.Default.Equals(type.OriginalDefinition, caller.OriginalDefinition));

    private static bool IsScreen(INamedTypeSymbol type) => Line(type).Any(type => type.Name == "SceneLayerBase");

    private static bool IsOfFight(ITypeSymbol type) =>
        type.DeclaringSyntaxReferences.Any(place => place.SyntaxTree.FilePath.Replace('\\', '/').IndexOf("/Game/Fight/", StringComparison.Ordinal) >= 0);

    private static System.Collections.Generic.IEnumerable<ITypeSymbol> Line(ITypeSymbol type)
    {
        for (ITypeSymbol? at = type; at != null; at = at.BaseType) yield return at;
    }
}
