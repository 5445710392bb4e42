using Client.Scenes.Fight;

namespace Sixfold.Game.Demo.Gallery;

/// <summary>Everything that the game may ask a player, each with a made-up case: in a script, <c>ask mulligan</c> opens one on the gallery's board.</summary>
public static class MadeUpQuestions
{
    private const int MaxFrames = 1200;

    /// <param name="Screen">Its layout.</param>
    /// <param name="Ask">Passes on the question; the last argument receives the answer.</param>
    public sealed record Question(string Screen, Action<SceneLayerBase, ModelFight, Action<string>> Ask);

    public static readonly Dictionary<string, Question> All = new()
    {
        ["mulligan"] = new("Fight_Mulligan", (_, _, _) => { }),
        ["hand"] = new("Fight_ChooseHandCard", (screen, fight, answer) => ((LayerChooseHandCard)screen).Setup(
            fight.Context.P1, unit => unit.Grade < 3, () => [], Ids(answer), () => answer("cancelled"),
            "Discard card {0}", 2, AdoptionType.ForceMax, Ability(fight))),
        ["field"] = new("Fight_ChooseFieldUnit", (screen, fight, answer) => ((LayerChooseFieldUnit)screen).Setup(
            0, unit => !unit.IsOwnerUnit || unit.IsSpearhead, () => [], Ids(answer), () => answer("cancelled"),
            "Choose unit {0} to rest", 2, AdoptionType.AllowUntil, null)),
        ["power"] = new("Fight_ChooseFieldUnit", (screen, fight, answer) =>
        {
            var (context, attack) = (fight.Context, fight.Context.AttackContext);
            var before = context.TurnProgress;
            attack.SetOffenceUnit(context.P1.SpearheadUnit);
            attack.SetBoosterUnit(context.P1.FieldUnits[2 + 1]);
            attack.SetDefenceUnit(context.P2.SpearheadUnit);
            context.SetTurnProgress(TurnProgressId.DriveStep_SelectPowerPlus);
            ((LayerChooseFieldUnit)screen).Setup(0, unit => unit.IsOwnerUnit, () => [], units =>
            {
                context.SetTurnProgress(before);
                Ids(answer)(units);
            }, null, "+5000 for which unit?", 1, AdoptionType.ForceMax, null);
        }),
        ["zone"] = new("Fight_ChooseZoneCard", (screen, fight, answer) => ((LayerChooseZoneCard)screen).Setup(
            [.. fight.Context.P1.LibraryUnits.Take(8)], _ => true, () => [], Ids(answer), null,
            "Take a card into your hand", 1, AdoptionType.ForceMax, Ability(fight))),
        ["deck"] = new("Fight_ChooseZoneCard", (screen, fight, answer) => ((LayerChooseZoneCard)screen).Setup(
            [.. fight.Context.P1.LibraryUnits], _ => true, () => [], Ids(answer), null,
            "Take card {0} into your hand", 3, AdoptionType.AllowUntil, Ability(fight))),
        ["option"] = new("Fight_ChooseOption", (screen, fight, answer) => ((LayerChooseOption)screen).Setup(
            [.. fight.Context.P1.LibraryUnits.Take(2)], "On top of the deck, or under it?", ["On top", "To the bottom"],
            option => answer($"{option}"), () => 1, Ability(fight))),
        ["ability"] = new("Fight_ChooseAbility", (screen, fight, answer) => ((LayerChooseAbility)screen).Setup(
            [.. fight.Context.P1.FieldUnits.OfType<UnitContext>()
                .Where(unit => unit.AbilityIds.Length > 0).Take(3)
                .Select(unit => new AbilityContext(unit, unit.AbilityIds[0], 0))],
            () => null, ability => answer($"{ability?.Owner?.UniqueId}"), () => answer("cancelled"))),
        ["circle"] = new("Fight_ChooseCircle", (screen, fight, answer) => ((LayerChooseCircle)screen).Setup(
            fight.Context.P1, [.. fight.Context.P1.LibraryUnits.Take(2)], false, "Call card {0}: choose a place",
            (circle, _) => FightUtil.IsRearguardCircle(circle), () => [],
            (units, circles) => answer(string.Join(' ', units.Zip(circles, (unit, circle) => $"{unit.UniqueId}@{circle}"))),
            () => answer("cancelled"), Ability(fight))),
    };

    private static Action<UnitContext[]> Ids(Action<string> answer) => units => answer(string.Join(' ', units.Select(unit => unit.UniqueId)));

    private static AbilityContext? Ability(ModelFight fight) => fight.Context.P1.SpearheadUnit is { AbilityIds: [var id, ..] } lead ? new(lead, id, 0) : null;

    [ScriptWord("ask", "NAME: on the scene Gallery_Board, opens a fight screen that asks the player something, with made-up data")]
    public static IEnumerator Ask(ScriptPlayer p, ScriptLine line)
    {
        if (!All.ContainsKey(line.Arg(0))) throw new ScriptFailure($"there are {string.Join(", ", All.Keys)}");
        yield return Until("the board", () => Board?.IsReady == true);
        Board!.Ask(line.Arg(0));
        yield return Until("the screen", () => Board.Model!.FocusedLayer != null);
        for (var left = 1.0; left > 0; left -= Clock.RealDelta) yield return null;
    }

    [ScriptWord("answered", "TEXT: waits until the screen has closed, and checks what the player chose")]
    public static IEnumerator Answered(ScriptPlayer p, ScriptLine line)
    {
        yield return Until("the answer", () => Board?.Answer != null);
        if (Board!.Answer != line.Rest) throw new ScriptFailure($"the answer is '{Board.Answer}'");
    }

    private static IEnumerator Until(string what, Func<bool> isThere)
    {
        for (var frames = 0; !isThere(); frames++)
            if (frames < MaxFrames) yield return null;
            else throw new ScriptFailure($"{what} isn't there after {MaxFrames} frames");
    }

    private static SceneGalleryBoard? Board => World.Find<SceneGalleryBoard>();
}
