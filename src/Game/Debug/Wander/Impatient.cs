using System.Globalization;
using Client.Scenes.Fight;
using Client.Scenes.Menus;
using Scenario;

namespace Sixfold.Game.Debug.Wander;

/// <summary>
/// Does what the game asks for, and can't keep still meanwhile: he taps, pulls and presses escape at chance places, above all while something begins.
/// When nothing has moved on for a while he does only what is asked. If that leads nowhere either, the game has a standstill.
/// </summary>
internal sealed class Impatient
{
    private const double FidgetsFor = 10, Patience = 60, Begins = 2, Longest = 3600;
    private const int Remembered = 5000;

    /// <summary>Buttons by which a game goes on, and last of all those by which one leaves where nobody sent one.</summary>
    private static readonly string[] Ways =
    [
        "Agreed", "Start", "OK", "OkButton", "Paper", "Button0", "Button1", "Button2", "Button3", "GradeUpEnd", "GoOn", "Anywhere", "TapSkip",
        "Decide", "Choose0", "Choose1", "Choose2", "Choose3", "Choose4", "Choose5", "Next", "Cancel", "Close", "ButtonClose", "Back", "Skip", "Exit",
    ];
    private static readonly string[] Board =
        ["P1/S", "P1/S", "P1/S", "P1/R1", "P1/R3", "P1/R5", "P1/hand/0", "P1/hand/1", "P1/drop", "P1/damage", "P2/S", "P2/S", "P2/R1", "P2/drop"];
    private static readonly CircleId[] Wings = [CircleId.R1, CircleId.R2, CircleId.R3, CircleId.R4, CircleId.R5];

    private readonly ScriptPlayer _player;
    private readonly ChanceStream _dice = new();
    private readonly Diary _diary;
    private readonly Dictionary<string, int> _done = [];
    private readonly HashSet<string> _seen = [];
    private readonly double _start = Clock.SinceStart;
    private double _movedOn, _began;
    private string _place = "";

    public Impatient(ScriptPlayer player, uint seed)
    {
        (_player, _diary) = (player, new(player, Remembered));
        _dice.Reset(seed);
    }

    private double Now => Clock.SinceStart - _start;
    private static ModelFight? Fight => World.Find<ModelFight>() is var model && model != null && model.Context != null ? model : null;
    private static ScenarioEngine? Story => World.Find<ScenarioEngine>() is var story && story != null && !story.Ended ? story : null;

    public IEnumerator Play(string goal)
    {
        while (true)
        {
            if (IsFree(goal))
            {
                yield return Do("wait 1.5");
                // A lesson begins a moment after one has arrived.
                if (IsFree(goal)) break;
            }

            Look();
            if (Now - _movedOn > FidgetsFor + Patience)
            {
                yield return _player.Do("shot stuck.png");
                throw _diary.Lost($"doing what the game asks for has led nowhere for {Patience} s");
            }

            if (Now > Longest) throw _diary.Lost($"'{goal}' isn't reached within an hour");
            var isCalm = Now - _movedOn > FidgetsFor;
            if (!isCalm && (Now - _began < Begins || _dice.Int(0, 3) == 0)) yield return Fidget();
            else yield return Follow(isCalm);
        }

        _diary.Close();
        _player.Print($"{_done.Values.Sum()} deeds in {Now:0} s");
    }

    private static bool IsFree(string path) => ScriptTarget.Find(path) is var found && found != null
        && found.Get<Control>()?.Usable == true && ScriptTarget.FreeMiddle(found) != null;

    /// <summary>Notes whether a screen or a talk has begun, and whether anything is as it has never been before.</summary>
    private void Look()
    {
        var talk = Fight?.AdditionalDisplayLayer as LayerAdditionalDisplay;
        var place = $"{World.Active.Name} {string.Join(' ', Director.SceneFrames.Select(frame => frame.TickLayer.Name))} {talk?.IsRunning}";
        if (place != _place)
        {
            // The same fight may come again.
            if (place.Split(' ')[0] != _place.Split(' ')[0]) _seen.Clear();
            (_place, _began) = (place, Now);
        }

        var fight = Fight?.Context;
        var state = $"{place} {talk?.SubStepIndex} {fight?.TurnCount} {fight?.TurnProgress} {fight?.P1.HandUnits.Count} {Story?.Log.Entries.Count()}";
        if (_seen.Add(state)) _movedOn = Now;
    }

    private IEnumerator Fidget()
    {
        var (from, to) = (Spot(), Spot());
        var way = _dice.Int(0, 10);
        if (way == 0) yield return Do("key escape");
        else if (way == 1) yield return Do($"twice {At(from)}");
        else if (way < 4) yield return Do($"drag {At(from)} {At(_dice.Int(0, 2) == 0 ? to : Vector2.Lerp(from, to, 0.2f))} {Seconds(0.05f, 0.4f)}");
        else yield return Do($"tap {At(from)}");
        yield return Do($"wait {Seconds(0, 0.4f)}");
    }

    /// <summary>In a fight mostly a card or a pile, in sight or just coming.</summary>
    private Vector2 Spot() => Fight != null && _dice.Int(0, 3) > 0 && ScriptTarget.Find(_dice.Pick(Board)) is var card && card != null
        ? ScriptTarget.Middle(card)
        : ScriptFumble.Place(_dice);

    /// <summary>Does one of the things that the game asks for: mostly the first, since he sees what is meant.</summary>
    private IEnumerator Follow(bool isCalm)
    {
        var asked = Asked().Take(4).ToArray();
        var chosen = 0;
        while (chosen < asked.Length - 1 && _dice.Int(0, 4) == 0) chosen++;
        _done[asked[chosen]] = _done.GetValueOrDefault(asked[chosen]) + 1;
        yield return Do(asked[chosen]);
        yield return Do($"wait {(isCalm ? Seconds(0.6f, 1) : Seconds(0.1f, 0.7f))}");
    }

    private IEnumerable<string> Asked()
    {
        for (var id = 0; id < 4; id++)
            if (ScriptTarget.Find($"dialog/{id}") is var answer && answer != null && ScriptTarget.FreeMiddle(answer) is { } place) yield return $"tap {At(place)}";
        if (TextField.Current != null && TextField.Current.Text.Trim() == "") yield return "type Pell";
        var guide = World.FindAll<TutorialInstruction>().Find(guide => guide.Object.Showing && guide.Pointer?.TypeIndex > 0);
        if (guide != null) yield return $"tap {At(guide.Pointer!.Ends.To + Screen.Size / 2)}";
        if (Fight is var fight && fight != null)
            foreach (var deed in AskedIn(fight)) yield return deed;
        if (Story != null) yield return "tap @320,400";
        var buttons = Wanderer.Buttons().Where(button => Ways.Contains(button.Name))
            .OrderBy(button => _done.GetValueOrDefault(TapOn(button)) / 3).ThenBy(button => Array.IndexOf(Ways, button.Name));
        foreach (var button in buttons) yield return TapOn(button);
        yield return "tap @320,400";
        yield return "key escape";
    }

    private IEnumerable<string> AskedIn(ModelFight fight)
    {
        if (fight.AdditionalDisplayLayer is LayerAdditionalDisplay { IsRunning: true } guide)
        {
            if (!guide.AwaitsFight) yield return "tap @320,400";
            var arrow = World.FindAll<AdditionalIcon>().Find(icon => icon.Object.Showing && icon.TypeIndex == (int)AdditionalIcon.Type.AnimationArrow);
            if (arrow != null) yield return $"drag {At(arrow.Ends.From + Screen.Size / 2)} {At(arrow.Ends.To + Screen.Size / 2)} 0.3";
        }

        // A question or a view lies over the board.
        if (fight.FocusedLayer != null) yield break;
        var pull = Pulls(fight.Context).OrderBy(pull => _done.GetValueOrDefault($"pull {pull}")).FirstOrDefault();
        if (pull == null) yield break;
        _done[$"pull {pull}"] = _done.GetValueOrDefault($"pull {pull}") + 1;
        var (from, to) = (pull.Split(' ')[0], pull.Split(' ')[1]);
        if (ScriptTarget.Find(from) is var card && card != null && ScriptTarget.Find(to) is var circle && circle != null)
            yield return $"drag {At(ScriptTarget.Middle(card))} {At(ScriptTarget.Middle(circle))} 0.3";
    }

    /// <summary>Which card may be pulled onto which circle now.</summary>
    private static IEnumerable<string> Pulls(FightContext fight)
    {
        var (own, other) = (fight.P1, fight.P2);
        if (fight.TurnPlayer != own) return [];
        if (fight.FightPhase == FightPhase.Battle)
            return from unit in own.FieldUnits
                from target in other.FieldUnits
                where UnitContext.IsValid(unit) && unit.IsAttackable && UnitContext.IsValid(target) && UnitContext.CanAim(unit, target)
                select $"P1/{unit.CircleId} P2/{target.CircleId}";
        CircleId[] circles = fight.FightPhase == FightPhase.Ride
            ? [CircleId.S]
            : [.. Wings.Where(wing => !UnitContext.IsValid(own.GetFieldUnitAt(wing)))];
        return from card in own.HandCards.Index() where card.Item.Selectable from circle in circles select $"P1/hand/{card.Index} P1/{circle}";
    }

    private static string TapOn(SceneObject button) => $"tap {At(ScriptTarget.FreeMiddle(button) ?? default)}";

    private IEnumerator Do(string line)
    {
        _diary.Note(line, Now);
        return _player.Do(line);
    }

    /// <summary>As scripts write places: from the top left.</summary>
    private static string At(Vector2 place) => string.Create(CultureInfo.InvariantCulture, $"@{place.X:0},{Screen.Height - place.Y:0}");

    private string Seconds(float least, float most) => _dice.Float(least, most).ToString("0.00", CultureInfo.InvariantCulture);
}
