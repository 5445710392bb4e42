using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The guide leads to the first deck, and the step ends here once that deck has been changed.</summary>
public sealed partial class LayerMenuDeckList
{
    private static TutorialManager Guide => TutorialManager.Instance;

    private IEnumerator CoLesson(StateStack s)
    {
        // A player who has built a second deck already knows how.
        if (gv.Instance?.UserDeckList?.Count(deck => !FirstDecks.IsOne(deck.DeckId)) > 1)
        {
            Guide.FinishRunningStep(s, shouldPlayPrevMusic: false);
            yield return null;
            yield break;
        }

        for (var words = 0; words < 2; words++)
        {
            Guide.RunNextSubStep(s, this);
            yield return null;
        }

        Guide.RunNextSubStepOnSelfLayer(s, this);
        do yield return null;
        while (_viewer!.SelectedIndex != 0);
        SoundManager.PlayCommon("decide_small");
        Guide.HideSubStepInstruction();
        PushStateSelectDeck(s, DeckList.First());
        yield return null;
        Guide.RunNextSubStep(s, this);
        yield return null;
        Guide.FinishRunningStep(s, shouldPlayPrevMusic: false);
    }
}
