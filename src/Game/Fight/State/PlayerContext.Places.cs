namespace Client.Scenes.Fight;

/// <summary>Where cards are put on the board, and which of them shine.</summary>
public sealed partial class PlayerContext
{
    public HandsLayoutMode HandsLayoutMode { get; private set; } = HandsLayoutMode.Seq;

    /// <summary>Lays every hand card to its place. A negative delay begins at the right.</summary>
    public void ForceLayoutHands(float duration, float delay)
    {
        for (var i = 0; i < HandCards.Count; i++)
        {
            var tween = HandCards[i].AddTweener<CardTweenHand>();
            (tween.Index, tween.Count, tween.Duration) = (i, HandCards.Count, duration);
            tween.Delay = delay * (delay >= 0 ? i : i - HandCards.Count + 1);
        }
    }

    /// <summary>Only a player who sees the hand and is to choose from it.</summary>
    public bool UseAutoLayout => IsManualOperation && ShouldOpenHand && (Context?.IsSinglePlayer == true ? IsTurnFighter : IsOwner);

    public void ForceLayoutDamage(float duration, float delay) => NotBuilt.Answer();
    public void SetHandsLayoutMode(HandsLayoutMode mode, bool withEmotion) => HandsLayoutMode = mode;
    public void ToggleHandsLayoutMode() => NotBuilt.Answer();

    public void SetCardTo2D(CardNodes card) => card.SetAs2D(-1);
    public void SetCardTo3D(CardNodes card) => card.SetAs3D();
    public void SyncCardTransform(CardNodes card) => NotBuilt.Answer();
    public void PutCardOnSpearheadCircle(CardNodes card) => NotBuilt.Answer();
    public void PutCardAsTopOfLibrary(CardNodes card) => NotBuilt.Answer();
    public void PutCardToBindZone(CardNodes card) => NotBuilt.Answer();
    public void PutCardToRemovalZone(CardNodes card) => NotBuilt.Answer();

    public void SetSelectableHandCards(bool useGlow)
    {
        foreach (var card in HandCards) card.SetSelectable(IsSelectableHandUnit(this, card.Unit!));
    }

    public void SetActivatableCards() => NotBuilt.Answer();
    public void SetCircleGlow(Func<CircleId, bool> shines) => NotBuilt.Answer();
    public void ResetCircleGlow() => SetCircleGlow(_ => false);
}
