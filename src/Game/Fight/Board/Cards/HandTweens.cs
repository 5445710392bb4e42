namespace Client.Scenes.Fight;

// Motions into, within and out of hands, and of cards that are shown to the players.

/// <summary>A card on its way to one of several places in a row.</summary>
public abstract class CardTweenToPlace : CardTweener
{
    public int Index, Count;
}

public sealed class CardTweenDraw : CardTweenToPlace
{
    public int DrawCount = 1;
    public bool ShouldOpen;
    /// <summary>The hand is full: the card goes to the drop zone.</summary>
    public bool IsHandOver;
    /// <summary>A card of the highest rarity turned its face up.</summary>
    public Action? CbDrawRRR;

    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        (ShouldOpen, IsHandOver, CbDrawRRR) = (unit?.Player?.ShouldOpenHand ?? false, false, null);
    }
}

public sealed class CardTweenDeal : CardTweenToPlace;

public sealed class CardTweenHand : CardTweenToPlace;

public sealed class CardTweenDisplay : CardTweenToPlace
{
    public bool ShouldOpen;

    public void Setup(UnitContext unit, int index, int count, bool shouldOpen)
    {
        Setup(unit);
        (Index, Count, ShouldOpen) = (index, count, shouldOpen);
    }
}

public sealed class CardTweenMoveTo : CardTweener
{
    public Vector2 P0, P1;
}

public sealed class CardTweenMoveToHub : CardTweener
{
    public bool DoPublish;

    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        DoPublish = false;
    }
}

public sealed class CardTweenFlip : CardTweener
{
    public bool ShouldOpen;

    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        ShouldOpen = true;
    }
}
