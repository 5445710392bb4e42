namespace Client.Scenes.Fight;

/// <summary>A row of damage cards, filled from slot 0.</summary>
public sealed class DamageZoneController : PileController
{
    private readonly CardNodes?[] _cards = new CardNodes?[8];
    private readonly DamageRow _row = new();
    /// <summary>One place per damage. The first and the last stay where the screen puts them.</summary>
    [Scene] public Transform[] Locators = [];

    public override void SetModel(ModelFight? model)
    {
        if (model == null) SetPlayer(null);
        base.SetModel(model);
    }

    public CardNodes? GetCardAt(int index) => _cards.SafeGetElementAt(index);

    /// <summary>Returns the card that was there.</summary>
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

    public Transform? LocatorAt(int index) => _row.At(Locators, index, Player?.MaxDamage ?? 0);

    public override void SyncCardTransform(CardNodes card)
    {
        Lay(card, Player == null ? null : LocatorAt(Player.DamagedUnits.IndexOf(card.Unit!)), AcrossTilt);
        card.Flip = card.Unit?.UsedAsCost == true ? 1 : 0;
    }
}

/// <summary>The damage row of the screen that shows whole fields. It keeps no cards.</summary>
public sealed class DamageZoneControllerWithChoose : Component, IModelReceptor<ModelFight>
{
    [Scene] public int PlayerIndex;
    private readonly DamageRow _row = new();
    [Scene] public Transform[] Locators = [];

    public PlayerContext? Player { get; private set; }

    public void SetModel(ModelFight? model) => Player = model?.Context.Players.SafeGetElementAt(PlayerIndex);
    public void SetPlayer(PlayerContext? player) => Player = player;
    public Transform? LocatorAt(int index) => _row.At(Locators, index, Player?.MaxDamage ?? 0);

    public void SyncCardTransform(PlayerContext player, CardNodes card)
    {
        var place = LocatorAt(player.DamagedUnits.IndexOf(card.Unit!));
        if (place != null) GameHelper.SetParentAndResetSRT(card.Transform, place);
        (card.DeformScale, card.Tilt, card.Flip) = (1, player.IsOwner ? 90 : -90, card.Unit!.UsedAsCost ? 1 : 0);
    }
}
