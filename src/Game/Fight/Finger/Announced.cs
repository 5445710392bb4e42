namespace Client.Scenes.Fight;

/// <summary>A card that was let go before a phase asked for one.</summary>
/// <param name="Card">Of the hand, or of the field.</param>
/// <param name="Unit">Whom it showed then: cards are used again.</param>
/// <param name="Circle">Where it was let go; none for a card that was thrown.</param>
/// <param name="Finger">Where it waits.</param>
public readonly record struct EarlyPull(CardNodes Card, UnitContext Unit, CircleController? Circle, Vector3 Finger)
{
    public bool IsOfHand => Card.Unit == Unit && Card.ContainsHands;
}

/// <summary>Somebody was pulled at an enemy who couldn't be attacked yet. Unique ids: until then anything may happen to the units.</summary>
/// <param name="Offence">Who attacks.</param>
/// <param name="Booster">Who helps from behind; none if nobody does.</param>
/// <param name="Defence">Whom.</param>
/// <param name="Lacked">How much power it lacked then, before abilities; below zero, it had some to spare.</param>
public readonly record struct EarlyAttack(int Offence, int Booster, int Defence, int Lacked)
{
    /// <summary>It would have hit when it was pulled, and misses now: nobody would pull it any more.</summary>
    /// <param name="lacks">Now.</param>
    /// <param name="gains">What abilities may add.</param>
    public bool IsRegretted(int lacks, int gains) => Lacked <= gains && lacks > gains;
}
