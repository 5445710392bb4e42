using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>
/// The guided lesson: one card goes in, another makes room for it, luck is chosen, and the deck is saved. What is said and pointed at is in the
/// guide's tables; this relies on their sub-steps.
/// </summary>
public sealed partial class LayerMenuDeckOrganize
{
    /// <summary>Lantern Warden and Unfolded Crane: every player has them at that point.</summary>
    private const long LessonIn = 11101031011, LessonOut = 71000051011;

    private static TutorialManager Guide => TutorialManager.Instance;

    private IEnumerator CoLesson(StateStack s)
    {
        // A player who no longer has the cards can't be taught with them.
        if (_draft.GetCard(LessonIn) is not { Count: > 0 } || _draft.GetCardCountFromDeck(LessonOut) == 0) yield break;
        yield return CoSay(s, words: 4);
        Seek(LessonIn);
        Guide.RunNextSubStepOnSelfLayer(s, this);
        do yield return null;
        while (!MoveOnly(LessonIn, up: true));
        yield return CoSay(s, words: 3);
        Seek(LessonOut);
        Guide.RunNextSubStepOnSelfLayer(s, this);
        do yield return null;
        while (!MoveOnly(LessonOut, up: false));
        yield return CoSay(s, words: 1);
        Guide.RunNextSubStepOnSelfLayer(s, this);
        do yield return null;
        while (Clicked.Id != LayerMenuDeckOrganizeButtonId.TriggerSet);
        Guide.HideSubStepInstruction();
        ShowTriggerSet(s, isLesson: true);
        yield return null;
        Guide.RunNextSubStepOnSelfLayer(s, this);
        do yield return null;
        while (Clicked.Id != LayerMenuDeckOrganizeButtonId.Decide);
        Guide.HideSubStepInstruction();
        SoundManager.PlayCommon("decide_small");
        yield return CoSave(s);
    }

    /// <summary>Shows the guide's next words, each until it is tapped away.</summary>
    private IEnumerator CoSay(StateStack s, int words)
    {
        for (; words > 0; words--)
        {
            Guide.RunNextSubStep(s, this);
            yield return null;
        }
    }

    /// <summary>Shows only that card below.</summary>
    private void Seek(long cardId)
    {
        _sieve!.Seek(_draft.GetCard(cardId)!.Name);
        CreateCardList_();
    }

    /// <summary>Any other card swings back.</summary>
    private bool MoveOnly(long cardId, bool up)
    {
        if (_flicked.Find(pull => pull.CardId == cardId && pull.IsUp == up) is not { } wanted) return false;
        _flicked.Remove(wanted);
        PutBackCards();
        _flicked.Add(wanted);
        Guide.HideSubStepInstruction();
        Organize_();
        return true;
    }
}
