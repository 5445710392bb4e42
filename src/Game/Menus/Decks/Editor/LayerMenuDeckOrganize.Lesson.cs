using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>
/// The guided lesson: one card goes in, another one makes room for it, luck is chosen, and the deck is saved. What is said and pointed at stands in the
/// guide's tables, whose sub-steps this counts on.
/// </summary>
public sealed partial class LayerMenuDeckOrganize
{
    /// <summary>Lantern Warden and Unfolded Crane: everybody has them at that time.</summary>
    private const long LessonIn = 11101031011, LessonOut = 71000051011;

    private static TutorialManager Guide => TutorialManager.Instance;

    private StateStackResult StateTutorial_(StateStack s)
    {
        switch (s.Phase)
        {
            // Who hasn't got the cards any more can't be taught with them.
            case 0 when _draft.GetCard(LessonIn) is not { Count: > 0 } || _draft.GetCardCountFromDeck(LessonOut) == 0:
                s.Pull();
                break;
            case <= 3:
                Say(s);
                break;
            case 4:
                Seek(LessonIn);
                Point(s);
                break;
            case 5 when MoveOnly(LessonIn, up: true):
                s.Phase++;
                break;
            case 6 or 7 or 8:
                Say(s);
                break;
            case 9:
                Seek(LessonOut);
                Point(s);
                break;
            case 10 when MoveOnly(LessonOut, up: false):
                s.Phase++;
                break;
            case 11:
                Say(s);
                break;
            case 12 or 14:
                Point(s);
                break;
            case 13 when Clicked.Id == LayerMenuDeckOrganizeButtonId.TriggerSet:
                Guide.HideSubStepInstruction();
                s.Phase++;
                ShowTriggerSet(s);
                break;
            case 15 when Clicked.Id == LayerMenuDeckOrganizeButtonId.Decide:
                Guide.HideSubStepInstruction();
                SoundManager.PlayCommon("decide_small");
                s.Swap(CoSave(s));
                break;
        }

        return StateStackResult.Yield;
    }

    private void Say(StateStack s)
    {
        s.Phase++;
        Guide.RunNextSubStep(s, this, Model!.LoadedLayerMap, Model.UICamera);
    }

    private void Point(StateStack s)
    {
        s.Phase++;
        Guide.RunNextSubStepOnSelfLayer(s, this);
    }

    /// <summary>Only that card lies below.</summary>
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
