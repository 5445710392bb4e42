namespace Client.Scenes.Fight;

/// <summary>
/// Questions to the player, on screens over the board: while one is open the stacks rest, and its callback continues the fight.
/// Every question carries a resolver, which answers when nobody can choose.
/// </summary>
public sealed partial class SceneFight
{
    /// <summary>False when there is no such screen; then the resolver has to answer.</summary>
    private bool Ask<TLayer>(string name, Action<TLayer> setUp) where TLayer : SceneLayerBase
    {
        if (Model!.FocusedLayer is TLayer) return true;
        var layer = Model.GetLayer<TLayer>(name);
        if (layer == null) return false;
        // A hint about the board would cover the question.
        if (!Context.HasTimedOut) Model.ResetInstantMessage();
        Open(layer, InFocus(setUp));
        return true;
    }

    /// <summary>An opened screen has the player's attention. Until it closes, the scene's own stacks stand still.</summary>
    private Action<TLayer> InFocus<TLayer>(Action<TLayer>? setUp = null) where TLayer : SceneLayerBase => layer =>
    {
        setUp?.Invoke(layer);
        Model!.SetFocusLayer(layer);
    };

    /// <summary>One of a side's units on the field gets something. With fewer than two there is nothing to ask.</summary>
    /// <param name="s">The asking stack.</param>
    /// <param name="player">Whose units.</param>
    /// <param name="isCandidate">Which of them may be chosen.</param>
    /// <param name="caption">The question's text id. With _DEED appended, that of the text on the buttons.</param>
    /// <param name="effect">The commands for the chosen unit's id; 0 when there is none.</param>
    /// <param name="likely">The unit that the player would choose anyway.</param>
    private StateStackResult ChooseFieldUnit(
        StateStack s, PlayerContext player, Func<UnitContext, bool> isCandidate, string caption, Func<int, ICommand?[]> effect, UnitContext? likely = null)
    {
        if (TryRejoin(s)) return StateStackResult.Continue;
        UnitContext[] candidates = [.. player.FieldUnits.OfType<UnitContext>().Where(unit => UnitContext.IsValid(unit) && isCandidate(unit))];
        if (candidates.Length > 1 && !FightUtil.IsAgentWithChoose(Context) && Ask<LayerChooseFieldUnit>("Fight_ChooseFieldUnit", layer =>
        {
            layer.Setup(player.Index, candidates.Contains, Resolve, Answer, null, CountOfReveal() + GameData.GetLocalizedText(caption), 1, AdoptionType.ForceMax, null, caption + "_DEED");
            layer.Suggest(likely);
        }))
            return StateStackResult.Yield;
        Answer(Resolve());
        return StateStackResult.Continue;

        // Both cards of a twin reveal ask the same: the count shows that this is the next question.
        string CountOfReveal() => Context.InDriveStep && Attack.DriveTimes > 1 ? string.Format(GameData.GetLocalizedText("FIGHT-CAPTION-REVEAL_N"), Attack.CheckCount, Attack.DriveTimes) : "";
        UnitContext[] Resolve() => candidates.MinBy(_ => Chance.Decide.Float()) is { } unit ? [unit] : [];
        void Answer(UnitContext[] units) => Issue(s, effect(FightUtil.ToUniqueId(units.FirstOrDefault())));
    }
}
