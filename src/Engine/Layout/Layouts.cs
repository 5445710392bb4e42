namespace Sixfold.Engine;

/// <summary>Layout files: one line per widget, indentation = children.</summary>
public static class Layouts
{
    private static readonly string[] WholePictures = ["texture", "textures", "atlas"];
    private static Func<string, string> _textOf = id => id;

    static Layouts() => World.Resetting += () => _textOf = id => id;

    /// <summary>Turns a text id after a hash sign into the text. The game sets it, and sets it again when its texts have changed.</summary>
    public static Func<string, string> TextOf
    {
        get => _textOf;
        set
        {
            _textOf = value;
            LayoutFile.Forget();
        }
    }

    /// <summary>On: scenes also come from content/ui itself, whatever bundles are open. For tools that show a screen alone.</summary>
    public static bool FromSources { get; set; }

    /// <summary>What is wrong with the file itself: words, kinds, styles and parts. <c>./dev ui check</c> does what needs the game's classes.</summary>
    public static List<Problem> Check(string file, string text)
    {
        var problems = new List<Problem>();
        if (Path.GetFileName(file) == "styles.ui") return problems;
        Parts.Open(file, Parts.Join(file, text), problems);
        return [.. problems.Distinct()];
    }

    /// <summary>The words written in the file itself, with their ids and lines.</summary>
    public static IEnumerable<(string Id, string Text, int Line)> Texts(string file, string text) =>
        Parts.Open(file, text, []).SelectMany(l => l.All()).Where(l => l.TextId != null && l.File == file)
            .Select(l => (Id: l.TextId!, l.Text!, l.Line)).DistinctBy(t => t.Id);

    /// <summary>The names of a widget's direct children.</summary>
    public static IEnumerable<string> Children(string file, string text, string name) =>
        Parts.Open(file, text, []).SelectMany(l => l.All()).Where(l => l.Name == name).SelectMany(l => l.Children).Select(l => l.Name);

    /// <summary>Atlases and textures that a layout names, itself or through the parts that it uses.</summary>
    public static IEnumerable<string> Pictures(string file, string text) =>
        from line in Parts.Open(file, text, []).SelectMany(l => l.All())
        from value in line.Values
        from name in value.Value.Split('|')
        let isWhole = Array.Exists(WholePictures, kind => value.Key.EndsWith(kind, StringComparison.OrdinalIgnoreCase))
        where isWhole || name.IndexOf('@') > 0
        select name.Split('@')[0].TrimStart(Settings.Maybe);

    /// <summary>This scene will soon be opened from a bundle that is open already: its pictures are unpacked meanwhile.</summary>
    public static void Expect(string scene)
    {
        if (Picture.LooksAhead && Assets.SceneText(scene) is { } text)
            Picture.Expect(Pictures(scene, text).Distinct().Select(Assets.Find<Texture>).OfType<Texture>());
    }

    /// <summary>The roots of a scene, from its file; null for an unknown name.</summary>
    internal static SceneObject[]? FromFile(string name) => LayoutFiles.Scene(name) is { } text ? LayoutFile.Of(name, text).Copy() : null;

    /// <summary>A file whose root is a row or template.</summary>
    internal static SceneObject Template(string name, string text) => LayoutFile.Of(name, text).Copy()[0];

    /// <summary>A template that comes with the program; from its source for tools and before the first content build. Null for an unknown name.</summary>
    public static SceneObject? Shipped(string name)
    {
        var built = FromSources ? null : Assets.Shipped<SceneObject>(name);
        return built != null ? built : LayoutFiles.Find(name) is { } path ? Template(name, LayoutFiles.Read(path)) : null;
    }

    /// <summary>A scene that has no layout yet, made from the class of its name.</summary>
    internal static SceneObject[]? FromClass(string name) => Classes.OfScene(name) is { } type ? LayoutFile.Of(name, TextFor(name, type)).Copy() : null;

    /// <summary>A plain screen for a class; its widgets follow from its fields. Names in brackets fill none of these.</summary>
    internal static string TextFor(string name, Type type) => $"""
        {name} layer:{Classes.NameOf(type)} solid
          (sky) raw full texture=background
          (frame) panel full 24 64 style=menuFrame
          (title) text t 0 92 540x56 style=title "{name}"
        """;
}

/// <summary>A map that a layout can fill by key: name -> field[key].</summary>
public interface IKeyed
{
    Type ValueType { get; }
    void Set(string key, object value);
}
