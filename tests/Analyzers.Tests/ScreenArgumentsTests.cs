using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Sixfold.Analyzers.Tests;

public class ScreenArgumentsTests
{
    private const string Known = """
        class SceneLayerBase
        {
            public virtual void Initialize(object[] argv) { }
            public void Open<T>(string screen, object[] more = null) { }
        }
        static class WayIn { public static void Screen<T>(string screen, params object[] more) { } }
        class Shelf : SceneLayerBase
        {
            public override void Initialize(object[] argv) => base.Initialize([argv[0], argv[1]]);
            public static void Open(int books) => WayIn.Screen<Shelf>("Shelf", books);
            protected static void OpenAny<T>() where T : Shelf => WayIn.Screen<T>("Any", 1);
            void Again(object model) => Initialize([model, 2]);
        }
        """;

    [Theory]
    [InlineData("Shelf.Open(3)", false)]
    [InlineData("WayIn.Screen<Shelf>(\"Shelf\", 3)", true)]
    [InlineData("shelf.Initialize([this, 3])", true)]
    [InlineData("shelf?.Initialize(new object[] { this, 3 })", true)]
    [InlineData("shelf.Initialize([this])", false)]
    [InlineData("fight.Initialize([this, 3])", false)]
    [InlineData("Open<Shelf>(\"Shelf\", more: [3])", true)]
    [InlineData("Open<Shelf>(\"Shelf\")", false)]
    public async Task Only_a_screen_writes_its_own_list(string call, bool refused)
    {
        SyntaxTree[] code =
        [
            CSharpSyntaxTree.ParseText(Known, path: "/src/Game/Menus/Shelf.cs"),
            CSharpSyntaxTree.ParseText("class Hand : SceneLayerBase { }", path: "/src/Game/Fight/Layers/Hand.cs"),
            CSharpSyntaxTree.ParseText($"class Room : SceneLayerBase {{ void Go(Shelf shelf, Hand fight) => {call}; }}", path: "/src/Game/Menus/Room.cs"),
        ];
        var compilation = CSharpCompilation.Create("Sixfold.Game", code, [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)], new(OutputKind.DynamicallyLinkedLibrary));
        Assert.Empty(compilation.GetDiagnostics().Where(d => d.Severity == DiagnosticSeverity.Error));
        var found = await compilation.WithAnalyzers([new ScreenArguments()]).GetAnalyzerDiagnosticsAsync();
        Assert.Equal(refused ? ["SIX003"] : [], found.Select(d => d.Id));
    }
}
