namespace Client.Scenes.Fight;

// Motions between piles, and of cards that are checked as triggers.

public sealed class CardTweenSendToDrop : CardTweener;

public sealed class CardTweenRetire : CardTweener;

public sealed class CardTweenToLibraryTop : CardTweener;

public sealed class CardTweenToLibraryBottom : CardTweener;

public sealed class CardTweenSendToDamage : CardTweener
{
    /// <summary>The damage slot.</summary>
    public int LocatorIndex;
    public bool FaceDown, IsLibrary;
}

public sealed class CardTweenSoulCharge : CardTweener;

public sealed class CardTweenSoulBlast : CardTweenToPlace;

public sealed class CardTweenCounterCorB : CardTweenToPlace
{
    public ModelFight? Model;

    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        Model = null;
    }
}

public sealed class CardTweenMoveToSentinel : CardTweener;

public sealed class CardTweenTakeTrigger : CardTweener;

/// <summary>A trigger that may decide the fight.</summary>
public sealed class CardTween6HitTakeTrigger : CardTweener
{
    public bool IsHeal;
}

public sealed class CardTweenMoveTrigger : CardTweener;
