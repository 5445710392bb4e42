using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Fills the deck automatically from the player's cards.</summary>
public sealed partial class LayerMenuDeckOrganize
{
    /// <summary>How long each step is shown before the next one.</summary>
    private const float OrganizeStepSeconds = 0.15f;

    [Scene] private Button? _autoOrganizeButton;

    private IEnumerator CoFill(StateStack s)
    {
        SoundManager.PlayCommon("decide_small");
        var answer = MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_AUTO_ORGANIZE_CONFIRM", isBlack: true);
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;
        foreach (var (i, step) in DeckFiller.Steps.Index())
        {
            var before = _draft.DeckCardCount;
            step(_draft);
            ShowMove();
            // Only a step that changes something is shown.
            if (_draft.DeckCardCount == before) continue;
            DeckSounds.In(i + 1);
            yield return SharedCoroutines.WaitForSeconds(OrganizeStepSeconds);
        }

        if (_draft.DeckCardCount < DeckRules.Cards) _reason!.Say(GameData.GetLocalizedText("CARDMENU_EDITOR_TOO_FEW"), _autoOrganizeButton!.Transform);
    }
}
