namespace Client.Scenes.Fight;

/// <summary>A row of damage cards, filled from slot 0.</summary>
public sealed partial class DamageZoneController : TaskNode
{
    private readonly CardNodes?[] _cards = new CardNodes?[8];

    public CardNodes? GetCardAt(int index) => _cards.SafeGetElementAt(index);

    /// <summary>Answers the card that lay there.</summary>
    public CardNodes? SetCardAt(int index, CardNodes? card)
    {
        var former = GetCardAt(index);
        former?.SetZone(ZoneId.None);
        card?.SetZone(ZoneId.Damage);
        _cards[index] = card;
        return former;
    }

    /// <summary>Later cards move up.</summary>
    public CardNodes? RemoveCardAt(int index)
    {
        var card = GetCardAt(index);
        for (var i = index; i < _cards.Length; i++) _cards[i] = GetCardAt(i + 1);
        return card;
    }

    public void RemoveCard(CardNodes? card)
    {
        if (card == null) return;
        card.SetZone(ZoneId.None);
        var index = Array.IndexOf(_cards, card);
        if (index >= 0) RemoveCardAt(index);
    }

    public Transform? LocatorAt(int index) => NotBuilt.Answer<Transform>();
    public void SyncCardTransform(CardNodes card) => card.Flip = card.Unit?.UsedAsCost == true ? 1 : 0;
}
