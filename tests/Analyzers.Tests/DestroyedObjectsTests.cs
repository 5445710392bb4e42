using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Sixfold.Analyzers.Tests;

public class DestroyedObjectsTests
{
    private const string World = """
        interface IThing { } interface IOther { }
        class EngineObject { } class Card : EngineObject, IThing { public Card Next; } class Plain : IOther { }
        class Test { object Run<T>(Card card, IThing thing, Plain plain, IOther other, T any) where T : Card => EXPRESSION; }
        """;

    [Theory]
    [InlineData("card ?? card.Next", true)]
    [InlineData("card.Next ??= card", true)]
    [InlineData("card is null", true)]
    [InlineData("card is not null", true)]
    [InlineData("card is { }", true)]
    [InlineData("any ?? card", true)]
    [InlineData("thing == null", true)]
    [InlineData("card == null", false)]
    [InlineData("plain ?? plain", false)]
    [InlineData("plain is null", false)]
    [InlineData("other == null", false)]
    public async Task Comparing_the_bare_reference_is_refused(string expression, bool refused)
    {
        var code = CSharpSyntaxTree.ParseText(World.Replace("EXPRESSION", expression));
        var compilation = CSharpCompilation.Create("test", [code], [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)]);
        var found = await compilation.WithAnalyzers([new DestroyedObjects()]).GetAnalyzerDiagnosticsAsync();
        Assert.Equal(refused ? ["SIX001"] : [], found.Select(d => d.Id));
    }
}
