using System.Globalization;
using Client.DataModel.Tables;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>
/// Does what a case says, and makes its choices: <c>attack R1+R4 S</c>, <c>drives</c>, <c>hits</c>, <c>use S</c>,
/// <c>reach EndPhase_Check2</c>, <c>check</c>, or a command. Then come the answers to the player's choices: <c>choose R1 R2</c>, <c>choose 2</c>
/// or <c>decline</c>; without them the first possible answer is taken.
/// </summary>
public sealed class CasePlayer : IChooser
{
    private static readonly string[] ChoiceWords = ["choose", "decline"];

    private readonly LabFight _lab;
    private readonly Referee _referee;
    private readonly Queue<string[]> _choices;
    private readonly List<AbilityContext> _triggered = [];
    private string? _refusal;
    private bool _hasResolved;

    public CasePlayer(string position, Func<UnitRecord, UnitRecord> card, string doing)
    {
        var stage = LabFight.Begin();
        LabContent.Load();
        _lab = Fixture.Read(stage, position, card);
        _referee = new(_lab, this);
        _referee.Invocation.Told += Tell;
        _referee.Invocation.Resolved += _ => _hasResolved = true;
        Abilities.Reported += induction => Trace.Add("event " + FightTry.Describe(induction));
        _lab.Commands.Executed += Watch;

        var steps = doing.Split(';', StringSplitOptions.TrimEntries).Select(step => step.Split(' ')).ToLookup(step => ChoiceWords.Contains(step[0]));
        _choices = new(steps[true]);
        foreach (var step in steps[false]) Do(step);
    }

    public FightContext Fight => _lab.Fight;
    public List<string> Trace { get; } = [];
    /// <summary>Choices and commands.</summary>
    public List<string> Told { get; } = [];
    /// <summary>Why the ability did nothing; null when it did something, or is always in force.</summary>
    public string? Verdict => _hasResolved || Fight.HasJudged ? null : _refusal ?? (HasAutomatic ? "not triggered" : null);

    /// <summary>A choice in the case that nobody asked for.</summary>
    public string? Unasked => _choices.TryPeek(out var choice) ? string.Join(' ', choice) : null;

    private AbilityManager Abilities => Fight.AbilityManager!;
    private bool HasAutomatic =>
        Fight.Players.SelectMany(side => side.Units).SelectMany(unit => unit.AbilityIds).Any(id => GameData.AbilityTable![id]?.IsAutomatic == true);

    private void Do(string[] step)
    {
        switch (step)
        {
            case ["attack", var offence, var defence]:
                _referee.DeclareAttack(Find(offence.Split('+')[0]), offence.Contains('+') ? Find(offence.Split('+')[1]) : null, Find("P2." + defence));
                break;
            case ["drives"]:
                _referee.Drive();
                break;
            case ["hits"]:
                _referee.Hit();
                break;
            case ["reach", var name]:
                _referee.Reach(Enum.TryParse(name, out TurnProgressId progress) ? progress
                    : throw new FormatException($"'{name}' is nothing that a turn reaches; one says 'reach {TurnProgressId.EndPhase_Check2}'"));
                break;
            case ["use", var place]:
                Use(Find(place));
                break;
            case ["check"]:
                _referee.Do();
                break;
            case [var command] when command.Contains('('):
                _referee.Do(CommandText.Read(command));
                break;
            default:
                throw new FormatException(
                    $"'{string.Join(' ', step)}': expected attack FROM TO, drives, hits, use PLACE, reach PROGRESS, check, "
                    + "a command such as Draw(0,1,None,0,false), choose … or decline");
        }
    }

    private UnitContext Find(string name) => LabNames.Find(Fight, name) is { } unit ? unit : throw new FormatException($"there is no card at {name}");

    private void Use(UnitContext unit)
    {
        var ability = Abilities.GetActivetesShouldShowButton(unit).FirstOrDefault();
        if (ability == null) return;
        var error = Abilities.GetActivateError(ability);
        if (error != ActivateError.Activatable) Refuse(error);
        else _referee.Use(ability);
    }

    private void Refuse(ActivateError error) => Trace.Add(_refusal = $"refused {error}");

    private void Tell(string told)
    {
        Told.Add(told);
        Trace.Add(told);
    }

    /// <summary>Records for each triggered ability whether it may be used, at the moment when that is checked.</summary>
    private void Watch(ICommand command)
    {
        if (command is CommandInductionCheck)
            foreach (var ability in Abilities.Triggereds) Trace.Add($"triggered ability {ability.Id % 100} of {LabNames.Of(ability.Owner!)}");
        if (command is not CommandRegistActives) return;
        foreach (var ability in Abilities.Triggereds.Concat(Abilities.Actives.List).Where(ability => !_triggered.Contains(ability)).ToArray())
        {
            _triggered.Add(ability);
            if (Abilities.GetActivateError(ability) is var error and not (ActivateError.Activatable or ActivateError.OtherThanMainPhase)) Refuse(error);
        }
    }

    AbilityContext? IChooser.Ability(AbilityContext[] abilities) => Declines() ? null : abilities[0];

    UnitContext[]? IChooser.Cards(CardSelectorBase selector, bool mayCancel)
    {
        if (mayCancel && Declines()) return null;
        var units = selector.SelectableUnits;
        if (!_choices.TryDequeue(out var choice)) return [.. selector.MaxCount == 0 ? units : units.Take(selector.MaxCount)];
        return [.. choice.Skip(1)
            .Select(name => units.Find(unit => LabNames.Of(unit) == name) ?? throw new FormatException($"{name} can't be chosen among {LabNames.Of(units)}"))];
    }

    CircleId[] IChooser.Circles(ICircleSelector selector) =>
        _choices.TryDequeue(out var choice) ? [.. choice.Skip(1).Select(Enum.Parse<CircleId>)] : [.. selector.SelectableCircles.Take(selector.Units.Length)];

    int IChooser.Option() => _choices.TryDequeue(out var choice) ? int.Parse(choice[1], CultureInfo.InvariantCulture) : 1;

    private bool Declines()
    {
        if (!_choices.TryPeek(out var choice) || choice[0] != "decline") return false;
        _choices.Dequeue();
        _refusal = "declined";
        return true;
    }
}
