using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>How cards follow the finger, and where they are put down: those to return above those to keep.</summary>
public sealed partial class LayerMulligan
{
    private const float Scale = 0.75f, Gap = 120, KeptY = -410, ReturnedY = -185;
    /// <summary>A card that is let go at this height or above will be returned.</summary>
    private const float BorderY = 219 * 0.5f * 0.75f - 292;

    private StateStackResult SqStateDrag(StateStack s)
    {
        var card = _dragging!;
        if (Context!.HasTimedOut)
        {
            s.Swap(SqStateIdle);
            return StateStackResult.Yield;
        }

        if (Gesture is { Done: false })
        {
            card.Transform.AnchoredPosition = Vector3.Lerp(card.Transform.AnchoredPosition, PlaceAtFinger(0.4f), 0.5f);
            return StateStackResult.Yield;
        }

        if (card.Transform.AnchoredPosition.Y < BorderY)
        {
            card.Deselect();
            card.GlowOff();
        }
        else
        {
            card.Select();
            card.GlowOn(CardGlowType.Mulligan);
        }

        card.Drop();
        SoundManager.PlayFight("card_put");
        LayoutCards();
        s.Swap(SqStateIdle);
        return StateStackResult.Yield;
    }

    private void LayoutCards()
    {
        foreach (var (i, card) in Copies.CopyCards.Index())
        {
            var move = card.AddTweener<CardTweenMoveTo>();
            (move.P1, move.Duration) = (new(Gap * i - 2 * Gap, card.Selected ? ReturnedY : KeptY), 0.1f);
            if (card.IsDrawn) card.Transform.LocalScale = new(Scale, Scale, 1);
        }
    }
}
