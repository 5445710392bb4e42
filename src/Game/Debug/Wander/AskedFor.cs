using System.Globalization;
using Client.Scenes.Fight;
using Client.Scenes.Menus;
using Scenario;

namespace Sixfold.Game.Debug.Wander;

/// <summary>What the game is asking the player to do at this moment, as script lines: the most obvious first.</summary>
internal sealed class AskedFor
{
    private const string Page = "tap @320,400", Beside = "tap @4,300";
    /// <summary>How many cards it tries, one after the other, when it has to choose one.</summary>
    private const int MostCopies = 5;

    /// <summary>Buttons that lead on in the game; last come those that leave a place where the game didn't send the player.</summary>
    private static readonly string[] Ways =
    [
        "Agreed", "Start", "OK", "OkButton", "Paper", "Button0", "Button1", "Button2", "Button3", "GradeUpEnd", "GoOn", "Anywhere", "TapSkip",
        "Decide", "Choose0", "Choose1", "Choose2", "Choose3", "Choose4", "Choose5", "Next", "Cancel", "Close", "ButtonClose", "BackHome", "Back", "Home", "Skip", "Exit",
    ];

    private static readonly CircleId[] Wings = [CircleId.R1, CircleId.R2, CircleId.R3, CircleId.R4, CircleId.R5];

    private readonly Dictionary<string, int> _done = [];
    private int _turns;

    public int Deeds { get; private set; }
    public static ModelFight? Fight => World.Find<ModelFight>() is var model && model != null && model.Context != null ? model : null;
    public static ScenarioEngine? Story => World.Find<ScenarioEngine>() is var story && story != null && !story.Ended ? story : null;

    /// <summary>Shows what to tap or drag; until then the game ignores everything else.</summary>
    public static TutorialIcon? Pointer =>
        World.FindAll<TutorialInstruction>().Find(guide => guide.Object.Showing && guide.Pointer?.TypeIndex > 0) is var guide && guide != null ? guide.Pointer : null;

    public void Note(string deed)
    {
        Deeds++;
        _done[deed] = _done.GetValueOrDefault(deed) + 1;
    }

    /// <summary>The game has moved on: nothing has been tried in vain yet.</summary>
    public void Forget() => _done.Clear();

    public IEnumerable<string> Now()
    {
        for (var id = 0; id < 4; id++)
            if (ScriptTarget.Find($"dialog/{id}") is var answer && answer != null && ScriptTarget.FreeMiddle(answer) != null) yield return TapOn(answer);
        if (TextField.Current != null && TextField.Current.Text.Trim() == "") yield return "type Pell";
        if (Pointer is var pointer && pointer != null) yield return Along(pointer, isPull: (TutorialIcon.Type)pointer.TypeIndex == TutorialIcon.Type.ArrowAndMoveFinger);
        var fight = Fight;
        if (fight != null)
            foreach (var deed in In(fight)) yield return deed;
        if (Story != null && Director.SceneFrames.LastOrDefault()?.TickLayer is not LayerMenuDialogBase) yield return Page;
        // When everything that leads on has been tried in vain, a menu may be asking for something else: to choose, or to undo a choice.
        var buttons = Wanderer.Buttons().Where(button => fight == null || Ways.Contains(button.Name))
            .OrderBy(button => _done.GetValueOrDefault(TapOn(button)) / 3 + (Ways.Contains(button.Name) ? 0 : 3)).ThenBy(button => Array.IndexOf(Ways, button.Name));
        foreach (var button in buttons) yield return TapOn(button);
        yield return Page;
        yield return "key escape";
    }

    /// <summary>A position as scripts write it: from the top left.</summary>
    public static string At(Vector2 place) => string.Create(CultureInfo.InvariantCulture, $"@{place.X:0},{Screen.Height - place.Y:0}");

    private IEnumerable<string> In(ModelFight fight)
    {
        // A card's description lies over the cards to choose from.
        if (fight.FocusedLayer is LayerChooseBase { Copies.BrowsingCard: not null }) yield return Beside;
        if (fight.AdditionalDisplayLayer is LayerAdditionalDisplay { IsRunning: true } guide)
        {
            if (!guide.AwaitsFight) yield return Page;
            var arrow = World.FindAll<AdditionalIcon>().Find(icon => icon.Object.Showing && icon.TypeIndex == (int)AdditionalIcon.Type.AnimationArrow);
            if (arrow != null) yield return Along(arrow, isPull: true);
        }

        if (ScriptTarget.Find($"copy/{_turns++ % MostCopies}") is var copy && copy != null && !Wanderer.Buttons().Any(button => button.Name == "Decide"))
            yield return TapOn(copy);
        // A question or a view lies over the board.
        if (fight.FocusedLayer != null || Pulls(fight.Context).ToArray() is not { Length: > 0 } pulls) yield break;
        var (from, to) = pulls[_turns++ % pulls.Length];
        if (ScriptTarget.Find(from) is var card && card != null && ScriptTarget.Find(to) is var circle && circle != null)
            yield return $"drag {At(ScriptTarget.Middle(card))} {At(ScriptTarget.Middle(circle))} 0.3";
    }

    /// <summary>Which card can be dragged to which circle now.</summary>
    private static IEnumerable<(string From, string To)> Pulls(FightContext fight)
    {
        var (own, other) = (fight.P1, fight.P2);
        if (fight.TurnPlayer != own) return [];
        if (fight.FightPhase == FightPhase.Battle)
            return from unit in own.FieldUnits
                   from target in other.FieldUnits
                   where UnitContext.IsValid(unit) && unit.IsAttackable && UnitContext.IsValid(target) && UnitContext.CanAim(unit, target)
                   select ($"P1/{unit.CircleId}", $"P2/{target.CircleId}");
        CircleId[] circles = fight.FightPhase == FightPhase.Ride
            ? [CircleId.S]
            : [.. Wings.Where(wing => !UnitContext.IsValid(own.GetFieldUnitAt(wing)))];
        return from card in own.HandCards.Index() where card.Item.Selectable from circle in circles select ($"P1/hand/{card.Index}", $"P1/{circle}");
    }

    private static string Along(TutorialIcon pointer, bool isPull)
    {
        var (from, to) = (At(pointer.Ends.From + Screen.Size / 2), At(pointer.Ends.To + Screen.Size / 2));
        return isPull ? $"drag {from} {to} 0.3" : $"tap {to}";
    }

    private static string TapOn(SceneObject button) => $"tap {At(ScriptTarget.Middle(button))}";
}
