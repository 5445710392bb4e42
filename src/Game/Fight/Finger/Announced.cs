namespace Client.Scenes.Fight;

/// <summary>A card that was let go before a phase asked for one.</summary>
/// <param name="Card">Of the hand, or of the field.</param>
/// <param name="Unit">The unit that it showed then: card objects are reused.</param>
/// <param name="Circle">Where it was let go; none for a card that was thrown.</param>
/// <param name="Finger">Where it waits.</param>
public readonly record struct EarlyPull(CardNodes Card, UnitContext Unit, CircleController? Circle, Vector3 Finger)
{
    public bool IsOfHand => Card.Unit == Unit && Card.ContainsHands;
}

/// <summary>A unit was pulled at an enemy that couldn't be attacked yet. Unique ids, since anything may happen to the units until then.</summary>
/// <param name="Offence">The attacker.</param>
/// <param name="Booster">The unit that helps from behind; 0 for none.</param>
/// <param name="Defence">The target.</param>
/// <param name="Lacked">How much power it lacked then, before abilities; below zero, it had some to spare.</param>
public readonly record struct EarlyAttack(int Offence, int Booster, int Defence, int Lacked)
{
    /// <summary>It would have hit when it was pulled, and would miss now: the player wouldn't pull it any more.</summary>
    /// <param name="lacks">The power that it lacks now.</param>
    /// <param name="gains">What abilities may add.</param>
    public bool IsRegretted(int lacks, int gains) => Lacked <= gains && lacks > gains;
}
