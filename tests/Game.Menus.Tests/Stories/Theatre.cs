using System.Reflection;
using System.Text.RegularExpressions;
using Scenario;
using Sixfold.Game.Boot;
using Sixfold.Shared;

namespace Sixfold.Game.Menus.Tests;

/// <summary>An empty stage on which a story of content/story is read, without pictures and sounds.</summary>
internal sealed class Theatre
{
    private static readonly string[] Gestures = ["wave", "bow", "point", "shrug", "raise", "hold"];
    private static readonly string Folder = Path.Combine(Home.Root, "content/story");

    private readonly Stage _stage = new();
    private readonly Dictionary<string, string> _loops = [];

    public Theatre(ScenarioSet set)
    {
        Managers.Stand();
        var root = new SceneObject("Stage") { Active = false };
        root.Add<ScenarioStarter>().Scenarios = set;
        Engine = root.Add<ScenarioEngine>();
        root.Add<AddCustomCommand>();
        var graphics = Child<StageGraphics>(root);
        (graphics.Place, graphics.CharacterRoot, graphics.SpriteRoot) = (Child<FoldingPlace>(graphics.Object), new SceneObject("Characters", graphics.Transform).Transform, new SceneObject("Sprites", graphics.Transform).Transform);
        graphics.FilmFrame = Child<Sixfold.Engine.Group>(graphics.Object);
        var windows = Child<MessageWindows>(root);
        (windows.Window, windows.NamePlate, windows.Heading, windows.Turn) = (new("Window", root.Transform), new("Name", root.Transform), new("Heading", root.Transform), new("Turn", root.Transform));
        (windows.TextLabel, windows.NameLabel, windows.HeadingLabel, windows.Typed) = (Child<Label>(root), Child<Label>(root), Child<Label>(root), Child<TypedText>(root));
        (Engine.Graphics, Engine.Windows, Engine.Sound) = (graphics, windows, Child<ScenarioSoundManager>(root));
        Engine.Sound.System = DispatchProxy.Create<ISoundSystem, Ear>();
        ((Ear)Engine.Sound.System).Loops = _loops;
        root.Active = true;
        _stage.Frames(3);
    }

    public ScenarioEngine Engine { get; }

    public static IEnumerable<string> Stories => Directory.GetFiles(Folder, "*.story").Select(f => Path.GetFileName(f)).Order(StringComparer.Ordinal);

    /// <summary>Reads a story, accepting every command that any story uses.</summary>
    /// <param name="file">The file's name.</param>
    /// <param name="faults">Receives all mistakes.</param>
    /// <param name="sections">False: as if the story couldn't be skipped.</param>
    public static StoryText Read(string file, List<Mistake> faults, bool sections = true)
    {
        var all = string.Join('\n', Stories.Select(f => File.ReadAllText(Path.Combine(Folder, f))));
        string[] Words(string form) => [.. Regex.Matches(all, form, RegexOptions.Multiline).SelectMany(m => m.Groups.Values.Skip(1)).Select(g => g.Value).Where(w => w != "").Distinct()];
        var words = new StoryWords
        {
            Speakers = new[] { "Pell", "Ilo", "Wren", "Bram", "Sable" }.Select((name, i) => (name, i)).ToDictionary(s => s.name, s => 1L + s.i),
            Faces = [.. Words(@"\((\w+)(?:, (\w+))?\)").Except(Gestures), "normal"],
            Gestures = Gestures,
            Places = Words(@"^@place (\w+)"),
            Things = Words(@"^@thing (\w+)"),
            Films = Words(@"^@movie (\w+)"),
            Music = Words(@"^@music (\w+)").ToDictionary(cue => cue, _ => "bgm"),
            Sounds = Words(@"^@(?:sound|ambience) (\w+)").ToDictionary(cue => cue, _ => "story"),
        };
        var text = File.ReadAllText(Path.Combine(Folder, file));
        return StoryReader.Read(file, sections ? text : text.Replace("\n---\n", "\n"), words, faults.Add)!;
    }

    public static ScenarioSet Bind(StoryText story)
    {
        var everybody = new StoryWords { Speakers = new[] { "Pell", "Ilo", "Wren", "Bram", "Sable" }.ToDictionary(n => n, _ => 1L), Faces = [], Gestures = [], Places = [], Things = [], Films = [], Music = new AnyCue(), Sounds = new AnyCue() };
        return StoryBinder.Bind([story], everybody, m => throw m.Fault).Single().Set;
    }

    public void Begin(string label)
    {
        Engine.Page.End();
        Engine.Log.Clear();
        _loops.Clear();
        Engine.Jump(label);
        ToPage();
    }

    /// <summary>Waits until the open page is completely written.</summary>
    public void Wait()
    {
        while (Engine.Page.IsTyping) _stage.Frames();
    }

    /// <summary>The errors reported by the story's commands.</summary>
    public string TakeErrors() => _stage.TakeErrors();

    /// <summary>Reads the open page and turns it. False at the end.</summary>
    public bool Turn()
    {
        var page = (Engine.Page.Label, Engine.Page.Number);
        while (!Engine.Ended && Engine.Page.IsOpen && (Engine.Page.Label, Engine.Page.Number) == page) Tap();
        return ToPage();
    }

    public bool ToPage()
    {
        while (!Engine.Ended && !Engine.Page.IsOpen) Tap();
        return !Engine.Ended;
    }

    /// <summary>Everything that can be seen and heard, and the contents of the log.</summary>
    public string Look()
    {
        var figures = Engine.Graphics.CharacterLayers.Select(c => $"{c.Name} {(c.DefaultObject!.Target as FigureGraphic)?.Motion}");
        var things = Engine.Graphics.Things.OrderBy(t => t.Key, StringComparer.Ordinal).Select(t => $"{t.Value.Name} {t.Key}");
        var loops = _loops.OrderBy(l => l.Key).Select(l => $"{l.Key} {l.Value}");
        return string.Join('\n', [Engine.Graphics.Place.Shown, .. figures, .. things, .. loops, $"> {Engine.Page.CharacterLabel}: {Engine.Page.Text}", .. Engine.Log.Entries.Select(e => $"{e.Name}: {e.Text}")]);
    }

    private void Tap()
    {
        TutorialManager.ShowAdventureNameDialog = false;
        Engine.OnClickedPage();
        _stage.Frames();
    }

    private static T Child<T>(SceneObject parent) where T : Component, new() => new SceneObject(typeof(T).Name, parent.Transform).Add<T>();

    private sealed class AnyCue : Dictionary<string, string>, IReadOnlyDictionary<string, string>
    {
        string IReadOnlyDictionary<string, string>.this[string key] => "sheet";
    }

    /// <summary>Remembers which music and which ambience are playing.</summary>
    public class Ear : DispatchProxy
    {
        public Dictionary<string, string> Loops = [];

        protected override object? Invoke(MethodInfo? method, object?[]? args)
        {
            if (method!.Name == "Play" && args![2] is SoundData { IsLoop: true } data) Loops[(string)args[0]!] = data.Name;
            if (method.Name == "StopGroup") Loops.Remove((string)args![0]!);
            return method.ReturnType.IsValueType && method.ReturnType != typeof(void) ? Activator.CreateInstance(method.ReturnType) : null;
        }
    }
}
