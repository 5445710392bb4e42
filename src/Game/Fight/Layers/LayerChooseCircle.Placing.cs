using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>How cards get from the row onto circles and back.</summary>
public sealed partial class LayerChooseCircle
{
    private const string RetireQuestion = "FIGHT-CALL-RETIRE_CANCEL", Cursor = "SelectCircleEffect";
    private const int Retire = 1;
    private const float StockScale = 0.75f, StockGap = 120, StockY = -410, SelectedY = -380, LayoutSeconds = 0.24f, Pull = 25;

    private CircleController? _cursoringCircle;

    private StateStackResult SqStateCardDrag(StateStack s)
    {
        var card = _selectedCard!;
        if (s.Phase == 0)
        {
            s.Phase = 1;
            UpdateChoiceButtons(false);
            // The finger has to find the circle below.
            card.SetRaycastTarget(false);
            card.Drag();
        }

        var isOver = Context!.HasJudged || Context.HasTimedOut || Model!.DisconnectedFromRooms;
        if (!isOver && Gesture is { Done: false })
        {
            var (from, to) = (card.Transform.AnchoredPosition, PlaceAtFinger(0.4f));
            card.Transform.AnchoredPosition = Vector3.Lerp(from, to, 0.5f);
            card.Transform.LocalRotation = FightUtil.GetTiltRotationWithInertia(card.Transform.LocalRotation, to - from, 1);
            ShowCursor(CircleAtFinger is var found && found != null && IsFree(found) ? found : null);
            return StateStackResult.Yield;
        }

        card.Drop();
        card.SetRaycastTarget(true);
        card.Transform.LocalAngles = Vector3.Zero;
        var target = isOver ? null : _cursoringCircle;
        ShowCursor(null);
        s.Pull();
        if (target != null) s.Push(CoMoveCallCard(card, target));
        else GoOn(LayoutSeconds);
        return StateStackResult.Yield;
    }

    private IEnumerator CoMoveCallCard(CardNodes card, CircleController circle)
    {
        if (_player.GetFieldUnitAt(circle.Id) != null)
        {
            var dialog = SystemUI.Dialog(RetireQuestion);
            if (dialog != null) dialog.SelectFunc = () => Context!.HasTimedOut ? 0 : -1;
            while (dialog is { Closed: false }) yield return null;
            if (dialog?.CloseReasonId != Retire)
            {
                GoOn(LayoutSeconds);
                yield break;
            }
        }

        var result = new ChosenResult(card, circle, circle.Card);
        _results.Add(result);
        _stockCards.Remove(card);
        _selectedCard = null;
        card.Deselect();
        UpdateChoiceButtons(false);
        result.Displaced?.AddTweener<CardLayerTweenRetire>();
        card.AddTweener<CardTweenCall>().Target = circle.CardSlot;
        while (!card.TweenFinished) yield return null;
        card.SetZone(ZoneId.Field);
        card.SetCircle(circle.Id);
        if (_shouldRest) card.AddTweener<CardTweenRest>();
        while (!card.TweenFinished || result.Displaced?.TweenFinished == false) yield return null;
        circle.SetCard(card);
        GoOn(LayoutSeconds);
        if (_stockCards.Count > 0) yield break;

        Answered = true;
        UpdateChoiceButtons(false);
        _onChosenFunc([.. _results.Select(p => p.Card.Unit!)], [.. _results.Select(p => p.Circle.Id)]);
        yield return SharedCoroutines.WaitForSeconds(0.5f);
    }

    private IEnumerator CoStateCardBounce(ChosenResult result)
    {
        var (card, circle, displaced) = result;
        SoundManager.PlayCommon("cancel");
        _results.Remove(result);
        _stockCards.Add(card);
        card.SetZone(ZoneId.None);
        card.SetCircle(CircleId.None);
        circle.SetCard(displaced);
        displaced?.AddTweener<CardTweenRespawn>();
        card.SetForm(CardForm.Complete, apply: true);
        card.Tilt = 0;
        GoOn(LayoutSeconds);
        while (!card.TweenFinished) yield return null;
    }

    private void Select(CardNodes card)
    {
        _selectedCard?.Deselect();
        _selectedCard = card;
        card.Select();
        LayoutCards(LayoutSeconds);
    }

    /// <summary>The first waiting card is the next one.</summary>
    private void GoOn(float seconds)
    {
        if (_selectedCard == null && _stockCards.Count > 0)
        {
            _selectedCard = _stockCards[0];
            _selectedCard.Select();
        }

        LayoutCards(seconds);
        UpdateChoiceButtons(true);
        foreach (var circle in Circles) circle.SetGlowAmount(IsFree(circle) ? 1 : 0);
        var caption = CaptionTemplate.Replace("{0}", NumberTextHelper.ToFullWidth(_results.Count + 1), StringComparison.Ordinal);
        CaptionLabel?.Text = GameData.GetFixedText(caption);
    }

    private void LayoutCards(float seconds)
    {
        foreach (var (i, card) in _stockCards.Index())
        {
            card.SetGlowing(card.Selected, CardGlowType.Normal);
            card.SetCanvasAlpha(1);
            if (!card.IsDrawn) continue;
            if (card.Transform.Parent != CardLocator) card.Transform.SetParent(CardLocator, keep: true);
            card.Transform.LocalScale = new(StockScale, StockScale, 1);
            var move = card.AddTweener<CardTweenMoveTo>();
            (move.P1, move.Duration) = (new(StockGap * i - 2 * StockGap, card.Selected ? SelectedY : StockY), seconds);
        }
    }

    private void UpdateChoiceButtons(bool shown)
    {
        foreach (var (i, circle) in Circles.Index())
        {
            GameHelper.SetActive(ChoiceButtons.SafeGetElementAt(i), shown && IsFree(circle));
            GameHelper.SetActive(BounceButtons.SafeGetElementAt(i), shown && _results.Exists(p => p.Circle == circle));
        }
    }

    private void ShowCursor(CircleController? circle)
    {
        if (circle == _cursoringCircle) return;
        var old = _cursoringCircle?.CircleCursor;
        if (old != null)
        {
            GameHelper.SetParentAndResetSRT(old.Transform, Model!.ObjectFolder);
            Model.DelObject(old);
            _cursoringCircle!.SetCircleCursor(null);
        }

        _cursoringCircle = circle;
        var cursor = circle == null ? null : Model!.NewObject(Cursor);
        if (cursor == null) return;
        SoundManager.PlayFight("target");
        circle!.SetCircleCursor(cursor);
        GameHelper.SetParentAndResetSRT(cursor.Transform, circle.CircleCursorSlot);
        GameHelper.SetActive(cursor, true);
    }
}
