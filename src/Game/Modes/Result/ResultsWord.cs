namespace Client.Scenes.FightResult;

/// <summary>
/// Plays all results twice: once for a player who watches, and once for one who taps all the time. Both must see the same and end in the same place.
/// </summary>
internal static class ResultsWord
{
    private const float EveryTap = 0.1f, Look = 0.4f, Patience = 40;
    private const string Screen = "FightResult_Top";

    [ScriptWord("results", "[NAME …]: plays these files of tests/results, or all of them, once at leisure and once with ten taps a second; fails if the two runs differ")]
    public static IEnumerator Run(ScriptPlayer p, ScriptLine line)
    {
        var problems = new List<string>();
        foreach (var name in Names(line))
        {
            var (calm, quick) = (new Viewing(false), new Viewing(true));
            yield return calm.Watch(p, name);
            yield return quick.Watch(p, name);
            p.Print(FormattableString.Invariant($"  {name,-16} {calm.Seconds,5:0.0} s, hurried {quick.Seconds,4:0.0} s, to {calm.Place}"));
            // An event's first visit begins with a story.
            if (calm.Place != quick.Place && !calm.Place.StartsWith("Adventure", StringComparison.Ordinal))
                problems.Add($"{name} leads to {calm.Place}, in a hurry to {quick.Place}");
            foreach (var (seen, hurried) in calm.Pictures.Zip(quick.Pictures))
                if (seen != hurried) problems.Add($"{name} shows\n    {seen}\n  and in a hurry\n    {hurried}");
            if (calm.Pictures.Count != quick.Pictures.Count) problems.Add($"{name} stops {calm.Pictures.Count} times, in a hurry {quick.Pictures.Count} times");
        }

        if (problems.Count > 0) throw new ScriptFailure(string.Join("\n  ", problems));
    }

    [ScriptWord("moments", "[NAME …|1/3]: takes pictures of these results, of a third of them, or of all: at the beginning, at each rise, and whenever they wait for the player")]
    public static IEnumerator Shoot(ScriptPlayer p, ScriptLine line)
    {
        // "2/3" is every third one, starting with the second: separate scripts can share the work.
        var share = line.Args is [[var part, '/', var parts]] ? (Part: part - '1', Parts: parts - '0') : (Part: 0, Parts: 1);
        var names = Names(share.Parts > 1 ? new(line.File, line.Number, line.Word) : line);
        for (var i = share.Part; i < names.Length; i += share.Parts) yield return new Viewing(false) { Shoots = true }.Watch(p, names[i]);
    }

    /// <summary>Results with a new fight on the server are left out by default, since they differ each time.</summary>
    private static string[] Names(ScriptLine line) => line.Args.Length > 0 ? line.Args
        : [.. Directory.GetFiles(Path.Combine(Home.Root, "tests", "results"), "*.json")
            .Where(file => !File.ReadAllText(file).Contains("\"Start\"", StringComparison.Ordinal))
            .Select(file => Path.GetFileNameWithoutExtension(file)!).Order()];

    private sealed class Viewing(bool isHurried)
    {
        private const float Begins = 0.9f, Risen = 2;

        private int _shots;

        public bool Shoots { get; init; }
        /// <summary>All texts on the screen, each time the player is asked to continue.</summary>
        public List<string> Pictures { get; } = [];
        /// <summary>The seconds that the result takes, without the time in which the player only looks.</summary>
        public float Seconds { get; private set; }
        public string Place { get; private set; } = "";

        public IEnumerator Watch(ScriptPlayer p, string name)
        {
            yield return p.Do("go Gallery_Menu");
            TransitionController.LoadScene(
                "FightResult", 0, null, new(new ResultReplay(File.ReadAllText(Path.Combine(Home.Root, "tests", "results", name + ".json")))));
            yield return Until(() => Top?.Name == Screen, name);
            var rise = 0f;
            for (float spent = 0, tapped = 0; World.Active.Name == "FightResult"; spent += Clock.RealDelta)
            {
                if (spent > Patience) throw new ScriptFailure($"{name} doesn't end");
                var before = (spent: spent - Clock.RealDelta, rise);
                rise = World.Find<ResultRise>() != null ? rise + Clock.RealDelta : 0;
                if ((before.spent < Begins && spent >= Begins) || (before.rise < Risen && rise >= Risen)) yield return Shot(p, name);
                var (dialog, way) = (Top?.Name != Screen ? Top : null, Way());
                if (dialog != null || way != null)
                {
                    // The player reads for a moment, and continues.
                    yield return p.Do($"wait {Look.ToString(System.Globalization.CultureInfo.InvariantCulture)}");
                    if (World.Active.Name != "FightResult") break;
                    yield return Shot(p, name);
                    if (dialog == null) Pictures.Add(Picture());
                    if (dialog == null) yield return p.Do($"tap {Screen}/{way}");
                    else if (Top == dialog && Button(dialog) is { } button) yield return p.Do($"tap {dialog.Name}/{button}");
                    yield return p.Do("wait 0.1");
                    continue;
                }

                Seconds += Clock.RealDelta;
                tapped += Clock.RealDelta;
                // A new rank waits for a tap, even from a player who only watches.
                if (tapped > (isHurried ? EveryTap : 3))
                {
                    tapped = 0;
                    Tap();
                }

                yield return null;
            }

            yield return Until(() => !TransitionController.IsBusy && !TransitionController.IsCovered, name);
            yield return p.Do("wait 1");
            var screen = Top;
            // A dialog may open there the first time.
            while (screen?.Name.Contains("Dialog") == true) screen = screen.PrevLayer;
            Place = screen?.Name ?? "";
            if (Director.AttachedLayer?.IsModal == true) yield return p.Do("tap dialog/0");
        }

        private IEnumerator Shot(ScriptPlayer p, string name)
        {
            if (Shoots) yield return p.Do($"shot result-{name}-{++_shots}.png");
        }

        private static IEnumerator Until(Func<bool> isSo, string name)
        {
            for (var left = Patience; !isSo(); left -= Clock.RealDelta)
                if (left > 0) yield return null;
                else throw new ScriptFailure($"{name} hangs");
        }

        private static SceneLayerBase? Top => Director.SceneFrames.LastOrDefault()?.TickLayer;

        /// <summary>The button in the middle.</summary>
        private static string? Way() => World.FindAll<Button>().FirstOrDefault(button => button.Name == "OkButton" && button.Usable)?.Name;

        private static string? Button(SceneLayerBase dialog) =>
            dialog.Object.All<Button>(Reach.Below).Find(button => button.Usable && button.Name.StartsWith("Button", StringComparison.Ordinal))?.Name;

        /// <summary>Taps on the figure, away from all buttons.</summary>
        private static void Tap()
        {
            var place = new Vector2(Sixfold.Engine.Screen.Width / 2f, Sixfold.Engine.Screen.Height * 0.85f);
            Input.Feed(new(0, TouchPhase.Began, place));
            Input.Feed(new(0, TouchPhase.Ended, place));
        }

        private static string Picture() =>
            string.Join(" | ", World.FindAll<SceneLayerBase>().First(layer => layer.Name == Screen).Object.All<Label>(Reach.Below)
                .Select(label => label.Text)
                .Where(text => text != ""));
    }
}
