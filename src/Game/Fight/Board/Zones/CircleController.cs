namespace Client.Scenes.Fight;

/// <summary>One circle of the board, and the card on it.</summary>
public sealed partial class CircleController : TaskNode
{
    [Scene] public int PlayerIndex;
    [Scene] public new CircleId Id;
    /// <summary>Where cards on this circle lie.</summary>
    [Scene] public Transform? CardSlot;
    [Scene] public Transform? CircleCursorSlot;
    public CardNodes? Card { get; private set; }
    public SceneObject? CircleCursor { get; private set; }

    public void SetCard(CardNodes? card) => Card = card;
    public void SetCircleCursor(SceneObject? cursor) => CircleCursor = cursor;
    public void SyncCardTransform(CardNodes card) => card.Tilt = card.Unit?.IsResting == true ? -90 : 0;
    public void SetGlowAmount(float value) => NotBuilt.Answer();
    public void ResetGlowAmount() => NotBuilt.Answer();
}
