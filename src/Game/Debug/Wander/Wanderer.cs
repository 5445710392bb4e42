using Client.Scenes.Fight;

namespace Sixfold.Game.Debug.Wander;

/// <summary>
/// Lives in the menus like a curious player without a plan: it taps what it has tapped least, goes back, types, gives up fights.
/// Every ten minutes it has to find its way home. An error reported by the game ends the script, and the last touches are printed as a new one.
/// </summary>
internal sealed class Wanderer
{
    private const float HomeEvery = 600, HomeWithin = 30, Patience = 60, FightSeconds = 90, LongestStory = 300;
    private const int Remembered = 90, Tries = 6;

    private static readonly string[] WaysBack =
        ["Home", "Back", "Close", "Cancel", "ButtonClose", "Exit", "Skip", "Next", "OK", "Ok", "OkButton", "Button1", "Button2"];
    private static readonly string[] WaysHome = ["TapSkip", "BackHome", "OkButton", "Anywhere", "Button3", "Home", "Back", "Close"];
    /// <summary>At the title, home lies ahead, not behind.</summary>
    private static readonly string[] WaysOn = ["Start", "Agreed", "Button1", "Button2", "Next", "Skip", "OK", "Close"];
    /// <summary>Buttons that would start another fight on the way home.</summary>
    private static readonly string[] WaysOut = ["Fight", "RankMatching", "RankResultRetry", "RankResultDeckSelect", "LoseRetry"];
    /// <summary>Buttons that would replace the player's account.</summary>
    private static readonly string[] Forbidden = ["Delete", "UserDelete", "Restart"];

    private readonly ScriptPlayer _player;
    private readonly ChanceStream _dice = new();
    private readonly Dictionary<string, int> _taps = [];
    private readonly Diary _diary;
    private readonly bool _storm;
    private double _now, _lastTap, _fightBegan;

    public Wanderer(ScriptPlayer player, uint seed, bool storm)
    {
        (_player, _storm, _diary) = (player, storm, new(player, Remembered));
        _dice.Reset(seed);
    }

    private static bool IsHome
    {
        get
        {
            var story = World.Active.Name == "Home" ? ScriptTarget.Find("Home_Top/Story") : null;
            return story != null && story.Get<Button>()?.Usable == true && ScriptTarget.FreeMiddle(story) != null;
        }
    }

    public IEnumerator Play(float seconds)
    {
        var nextHome = (double)HomeEvery;
        while (_now < seconds)
        {
            if (_now >= nextHome)
            {
                yield return FindHome();
                nextHome = _now + HomeEvery;
            }

            yield return Act();
            yield return Rest(_dice.Float(0.1f, 1.2f));
        }

        yield return FindHome();
        _diary.Close();
        _player.Print($"{_taps.Values.Sum()} taps on {_taps.Count} buttons");
    }

    /// <summary>Behaves like a player who knows the way: looks at results, declines questions, closes screens.</summary>
    public IEnumerator GoHome()
    {
        for (var step = 1; !IsHome; step++)
        {
            if (_now > Patience) throw _diary.Lost($"home can't be found within {Patience} s");
            GiveUp();
            if (World.Find<Scenario.ScenarioEngine>() is var story && story != null && !story.Ended) yield return _player.Do("read");
            var free = Buttons().ToArray();
            // What hasn't helped three times isn't the way.
            var back = (World.Active.Name == "Title" ? WaysOn : WaysHome)
                .Select(name => Array.Find(free, button => button.Name == name)).OfType<SceneObject>()
                .OrderBy(button => _taps.GetValueOrDefault(NameOf(button)) / 3).FirstOrDefault();
            if (free.Length == 0) yield return TapAt(Screen.Size / 2);
            // Where nothing leads back, something may lead on.
            else if (step % 4 == 0 && (back == null || _taps.GetValueOrDefault(NameOf(back)) > Tries)) yield return Tap(Pick(free));
            else yield return back != null ? Tap(back) : Escape();
            yield return Rest(0.4f);
            // A lesson begins a moment after the player arrives.
            if (IsHome) yield return Rest(0.7f);
        }

        _diary.Close();
    }

    private IEnumerator Act()
    {
        LeaveFight();
        if (_storm && _dice.Int(0, 60) == 0) yield return Storm.Strike(_player, _dice);
        if (TextField.Current != null) Input.FeedText("Pell");
        var free = Buttons().ToArray();
        if (free.Length > 0) _lastTap = _now;
        else if (_now - _lastTap > Patience) throw _diary.Lost($"nothing can be tapped for {Patience} s");
        if (free.Length == 0)
        {
            yield return TapAnywhere();
            yield break;
        }

        if (_dice.Int(0, 15) == 0) yield return Escape();
        else if (_dice.Int(0, 15) == 0) yield return Drag(free[_dice.Int(0, free.Length)]);
        else yield return Tap(Pick(free));
    }

    /// <summary>The button that was tapped least; among equals, any of them.</summary>
    private SceneObject Pick(SceneObject[] free)
    {
        var least = free.Min(button => _taps.GetValueOrDefault(NameOf(button)));
        var fresh = Array.FindAll(free, button => _taps.GetValueOrDefault(NameOf(button)) == least);
        return fresh[_dice.Int(0, fresh.Length)];
    }

    private IEnumerator FindHome()
    {
        for (double began = _now, since = _now; !IsHome;)
        {
            if (_now - since > HomeWithin)
            {
                yield return _player.Do("shot lost.png");
                throw _diary.Lost($"home can't be found within {HomeWithin} s");
            }

            GiveUp();
            // Some stories can't be skipped.
            var reads = World.Find<Scenario.ScenarioEngine>() is var story && story != null && !story.Ended && _now - began < LongestStory;
            if (reads) story!.OnClickedPage();
            var free = Buttons().Where(button => !WaysOut.Contains(button.Name)).ToArray();
            var isBefore = World.Active.Name is not ("Home" or "CardMenu" or "MyRoom" or "Fight" or "FightResult" or "Adventure");
            // Fights, their results and stories take the time they take.
            if (isBefore || reads || World.Active.Name is "Fight" or "FightResult") since += 0.4;
            var back = Array.FindAll(free, button => (isBefore ? WaysOn : WaysBack).Contains(button.Name));
            if (back.Length > 0 && _dice.Int(0, 3) > 0) yield return Tap(back[_dice.Int(0, back.Length)]);
            else if (free.Length == 0 && _dice.Int(0, 2) == 0) yield return TapAnywhere();
            else if (free.Length > 0 && _dice.Int(0, 3) == 0) yield return Tap(Pick(free));
            else yield return Escape();
            yield return Rest(0.4f);
        }
    }

    /// <summary>On the way home, fights are given up at once.</summary>
    private void GiveUp()
    {
        if (World.Active.Name == "Fight") _fightBegan = double.MinValue;
        LeaveFight();
    }

    /// <summary>One of the two players gives up after a while: other random players test the fights.</summary>
    private void LeaveFight()
    {
        if (World.Active.Name != "Fight") _fightBegan = _now;
        var model = _now - _fightBegan < FightSeconds ? null : World.Find<ModelFight>(hidden: true);
        if (model == null || model.Context == null || !model.Context.StandUpFinished || model.Context.HasJudged) return;
        model.Context.Players[_dice.Int(0, 2)].RequestGiveUp();
        _fightBegan = _now;
    }

    /// <summary>All buttons that a tap would reach now without doing harm.</summary>
    public static IEnumerable<SceneObject> Buttons() => World.FindAll<Control>()
        .Where(control => control.Usable && control.Object.Showing && !Forbidden.Contains(control.Object.Name)).Select(control => control.Object)
        .Where(button => ScriptTarget.FreeMiddle(button) != null);

    private IEnumerator Tap(SceneObject button)
    {
        var name = NameOf(button);
        _taps[name] = _taps.GetValueOrDefault(name) + 1;
        Note("tap " + name);
        yield return TapAt(ScriptTarget.FreeMiddle(button) ?? default);
    }

    /// <summary>Some pictures only wait for a tap.</summary>
    private IEnumerator TapAnywhere() => TapAt(new(Screen.Width * _dice.Float(0.2f, 0.8f), Screen.Height * _dice.Float(0.2f, 0.8f)));

    private IEnumerator TapAt(Vector2 place)
    {
        Input.Feed(new(0, TouchPhase.Began, place));
        yield return Rest(0.05f);
        Input.Feed(new(0, TouchPhase.Ended, place));
        yield return Rest(0.05f);
    }

    private IEnumerator Drag(SceneObject from)
    {
        Vector2 start = ScriptTarget.FreeMiddle(from) ?? default, way = new(_dice.Float(-250, 250), _dice.Float(-400, 400));
        Note($"drag {NameOf(from)} {way.X:0},{way.Y:0} 0.3");
        Input.Feed(new(0, TouchPhase.Began, start));
        for (var part = 0f; part < 1; part += 0.1f)
        {
            yield return Rest(0.03f);
            Input.Feed(new(0, TouchPhase.Moved, start + way * part));
        }

        Input.Feed(new(0, TouchPhase.Ended, start + way));
        yield return Rest(0.1f);
    }

    private IEnumerator Escape()
    {
        Note("key escape");
        Input.FeedKey("escape", true);
        yield return Rest(0.05f);
        Input.FeedKey("escape", false);
        yield return Rest(0.05f);
    }

    private IEnumerator Rest(float seconds)
    {
        for (var until = _now + seconds; _now < until; _now += Clock.RealDelta) yield return null;
    }

    private static string NameOf(SceneObject button) => ScriptTarget.Short(button);

    private void Note(string line) => _diary.Note(line, _now);
}
