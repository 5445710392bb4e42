namespace Client.Scenes.Fight;

/// <summary>One player's damage, numbered. No button leads here; <see cref="LayerZoneView"/> shows all piles.</summary>
public sealed class LayerZoneDamage : LayerViewBase
{
    private static readonly Vector3 NumberPlace = new(64, -90, 0);

    [Scene] public ScrollArea? CardLocator;
    /// <summary>Holds numbers that no card needs.</summary>
    [Scene] public Transform? OrderLocator;
    [Scene] public Transform[] OrderNos = [];

    protected override UnitInfoMode ModeFor(CardNodes? card) => UnitInfoMode.Default;

    public override void SetPlayer(PlayerContext player)
    {
        base.SetPlayer(player);
        if (Counter != null) Counter.Text = $"{player.Damage}";
    }

    protected override void Open()
    {
        foreach (var (i, unit) in Player!.DamagedUnits.Take(Player.Damage).Index())
        {
            var card = Copies.NewCardIs2DAddCopy(unit, CardLocator?.Content);
            if (card == null) continue;
            card.SetGlayscale(unit!.IsFaceDown);
            if (i < OrderNos.Length) Put(OrderNos[i], card.Transform, NumberPlace, shown: true);
        }

        CardRow.LayGrid(CardLocator, Copies.CopyCards);
    }

    protected override void Close()
    {
        foreach (var number in OrderNos) Put(number, OrderLocator, default, shown: false);
    }

    private static void Put(Transform number, Transform? parent, Vector3 at, bool shown)
    {
        GameHelper.SetParentAndResetSRT(number, parent);
        number.AnchoredPosition = at;
        GameHelper.SetActive(number, shown);
    }
}
