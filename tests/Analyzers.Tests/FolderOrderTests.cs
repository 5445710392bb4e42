using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Sixfold.Analyzers.Tests;

public class FolderOrderTests
{
    [Theory]
    [InlineData("Framework", "Menus", true)]
    [InlineData("Fight", "Home", true)]
    [InlineData("Home", "Debug", true)]
    [InlineData("Home", "Framework", false)]
    [InlineData("Fight", "Menus", false)]
    [InlineData("Debug", "Home", false)]
    [InlineData("Home", "Home", false)]
    public async Task Lower_folders_never_use_higher_ones(string user, string used, bool refused)
    {
        SyntaxTree[] code =
        [
            CSharpSyntaxTree.ParseText("class User { Used<int> Known() => null; }", path: $"/src/Game/{user}/User.cs"),
            CSharpSyntaxTree.ParseText("class Used<T> { }", path: $"/src/Game/{used}/Inner/Used.cs"),
        ];
        var compilation = CSharpCompilation.Create("Sixfold.Game", code, [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)]);
        var found = await compilation.WithAnalyzers([new FolderOrder()]).GetAnalyzerDiagnosticsAsync();
        Assert.Equal(refused ? ["SIX002"] : [], found.Select(d => d.Id));
    }
}
