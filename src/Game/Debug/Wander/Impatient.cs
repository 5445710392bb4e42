using System.Globalization;
using Client.Scenes.Fight;

namespace Sixfold.Game.Debug.Wander;

/// <summary>
/// Does what the game asks for, and can't keep still meanwhile: it taps, drags and presses escape at random, above all while something begins.
/// When nothing has moved on for a while, it does only what is asked. If that leads nowhere either, the game is stuck.
/// </summary>
internal sealed class Impatient
{
    private const double FidgetsFor = 10, Patience = 60, Begins = 2, Longest = 3600;
    private const int Remembered = 5000;

    private static readonly string[] Board =
        ["P1/S", "P1/S", "P1/S", "P1/R1", "P1/R3", "P1/R5", "P1/hand/0", "P1/hand/1", "P1/drop", "P1/damage", "P2/S", "P2/S", "P2/R1", "P2/drop"];

    private readonly ScriptPlayer _player;
    private readonly ChanceStream _dice = new();
    private readonly Diary _diary;
    private readonly AskedFor _asked = new();
    private readonly HashSet<string> _seen = [];
    private readonly double _start = Clock.SinceStart;
    /// <summary>How much it fidgets between two right steps, and how long it waits after one: some people are quicker than others.</summary>
    private readonly float _unrest, _leisure;
    private double _movedOn, _began;
    private string _place = "";

    public Impatient(ScriptPlayer player, uint seed)
    {
        (_player, _diary) = (player, new(player, Remembered));
        _dice.Reset(seed);
        (_unrest, _leisure) = (_dice.Float(0.1f, 0.7f), _dice.Float(0.1f, 1));
    }

    private double Now => Clock.SinceStart - _start;

    public IEnumerator Play(string[] goals)
    {
        while (true)
        {
            if (Array.Exists(goals, IsFree))
            {
                yield return Do("wait 1.5");
                // A lesson begins a moment after the player arrives.
                if (Array.Exists(goals, IsFree)) break;
            }

            Look();
            if (Now - _movedOn > FidgetsFor + Patience)
            {
                yield return _player.Do("shot stuck.png");
                throw _diary.Lost($"doing what the game asks for has led nowhere for {Patience} s");
            }

            if (Now > Longest) throw _diary.Lost($"{string.Join(" or ", goals)} isn't reached within an hour");
            var isCalm = Now - _movedOn > FidgetsFor;
            if (!isCalm && (Now - _began < Begins || _dice.Float() < _unrest)) yield return Fidget();
            else yield return Follow(isCalm);
        }

        _diary.Close();
        _player.Print($"{_asked.Deeds} deeds in {Now:0} s");
    }

    private static bool IsFree(string path) => AskedFor.Pointer == null && ScriptTarget.Find(path) is var found && found != null
        && found.Get<Control>()?.Usable == true && ScriptTarget.FreeMiddle(found) != null;

    /// <summary>Notes whether a screen or a conversation has begun, and whether the game is in a state that it has never been in before.</summary>
    private void Look()
    {
        var talk = AskedFor.Fight?.AdditionalDisplayLayer as LayerAdditionalDisplay;
        var place = $"{World.Active.Name} {string.Join(' ', Director.SceneFrames.Select(frame => frame.TickLayer.Name))} {talk?.IsRunning}";
        if (place != _place)
        {
            // The same fight may be repeated.
            if (place.Split(' ')[0] != _place.Split(' ')[0]) _seen.Clear();
            (_place, _began) = (place, Now);
        }

        var fight = AskedFor.Fight?.Context;
        // Both players' turns share a number.
        var step = $"{fight?.TurnCount} {fight?.InitiativeIndex} {fight?.TurnProgress}";
        var state = $"{place} {talk?.SubStepIndex} {step} {fight?.P1.HandUnits.Count} {AskedFor.Story?.Log.Entries.Count()}";
        if (!_seen.Add(state)) return;
        _movedOn = Now;
        _asked.Forget();
    }

    private IEnumerator Fidget()
    {
        var (from, to) = (Spot(), Spot());
        var way = _dice.Int(0, 12);
        if (TextField.Current != null && way < 6) yield return Do(_dice.Int(0, 2) == 0 ? "type Pi" : "key backspace");
        else if (way == 0) yield return Do("key escape");
        else if (way == 1) yield return Do($"twice {AskedFor.At(from)}");
        else if (way == 2) yield return Rest(from);
        else if (way < 5) yield return Do($"drag {AskedFor.At(from)} {AskedFor.At(_dice.Int(0, 2) == 0 ? to : Vector2.Lerp(from, to, 0.2f))} {Seconds(0.05f, 0.4f)}");
        else yield return Do($"tap {AskedFor.At(from)}");
        yield return Do($"wait {Seconds(0, 0.4f)}");
    }

    private IEnumerator Rest(Vector2 place)
    {
        yield return Do($"press {AskedFor.At(place)}");
        yield return Do($"wait {Seconds(0.1f, 1)}");
        yield return Do("release");
    }

    /// <summary>In a fight mostly a card or a pile, visible or about to appear.</summary>
    private Vector2 Spot() => AskedFor.Fight != null && _dice.Int(0, 3) > 0 && ScriptTarget.Find(_dice.Pick(Board)) is var card && card != null
        ? ScriptTarget.Middle(card)
        : ScriptFumble.Place(_dice);

    /// <summary>Does one of the things that the game asks for: mostly the first, the most obvious one.</summary>
    private IEnumerator Follow(bool isCalm)
    {
        var asked = _asked.Now().Take(4).ToArray();
        var chosen = 0;
        while (chosen < asked.Length - 1 && _dice.Int(0, 4) == 0) chosen++;
        _asked.Note(asked[chosen]);
        // An impatient player taps again instead of waiting for an answer.
        var isAgain = !isCalm && asked[chosen].StartsWith("tap ", StringComparison.Ordinal) && _dice.Int(0, 4) == 0;
        yield return Do(isAgain ? $"twice {asked[chosen][4..]} {Seconds(0, 0.3f)}" : asked[chosen]);
        yield return Do($"wait {(isCalm ? Seconds(0.6f, 1) : Seconds(0, _leisure))}");
    }

    private IEnumerator Do(string line)
    {
        _diary.Note(line, Now);
        return _player.Do(line);
    }

    private string Seconds(float least, float most) => _dice.Float(least, most).ToString("0.00", CultureInfo.InvariantCulture);
}
