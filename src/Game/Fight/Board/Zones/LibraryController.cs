namespace Client.Scenes.Fight;

/// <summary>The deck on the board. There are card objects on it only while they travel.</summary>
public sealed class LibraryController : BoxController
{
    public override int CardCount => Player?.LibraryUnitCount ?? 0;

    /// <summary>How high the pile would be without this many cards.</summary>
    public float GetHeightFromTop(int index) => Player == null ? 0 : GetHeightAt(CardCount - index);

    public override void Tick(float dt)
    {
        base.Tick(dt);
        if (Player != null) ShowBox(CardCount, CardCount > 0);
    }

    public override void SyncCardTransform(CardNodes card)
    {
        Lay(card, null, 0);
        if (card.IsDrawn && Object != null) card.Transform.Position = Transform.Position + Vector3.UnitY * CurrentHeight;
    }
}
