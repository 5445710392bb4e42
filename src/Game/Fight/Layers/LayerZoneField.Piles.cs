namespace Client.Scenes.Fight;

/// <summary>What surrounds the fields: hands and piles.</summary>
public sealed partial class LayerZoneField
{
    private const float HandScale = 0.6f, HandWidth = 635;
    private static readonly float[] HandY = [-438, 458];

    /// <summary>Many cards overlap.</summary>
    private static float HandStep(int count)
    {
        var width = FightDefines.CardSize.X * HandScale;
        return count < 2 ? width : Math.Clamp(width - (width * count - HandWidth) / (count - 1), 1, width);
    }

    private void LayHand(PlayerContext player)
    {
        var (count, step) = (player.HandUnits.Count, HandStep(player.HandUnits.Count));
        foreach (var (i, unit) in player.HandUnits.Index())
        {
            var card = Copies.NewCardIs2DCopy(unit, CardLocator, new(step * (i - (count - 1) / 2f), HandY[player.Index], 0));
            if (card == null) continue;
            card.Transform.LocalScale = new(HandScale, HandScale, 1);
            card.Flip = player.ShouldOpenHand ? 0 : 1;
        }
    }

    private void LayPiles(PlayerContext player, PlayerLocator places)
    {
        Copies.NewCardIs2DAddCopy(player.TriggerUnit, places.Trigger);
        foreach (var unit in player.DamagedUnits)
        {
            var card = Copies.NewCardIs2DAddCopy(unit, CardLocator);
            if (card != null) places.DamageController?.SyncCardTransform(player, card);
        }

        Copies.NewCardIs2DAddCopy(player.GetDropCard()?.Unit, places.Drop);

        // Any card will do: only its back is seen, and nobody may read it.
        var deck = Copies.NewCardIs2DAddCopy(player.SpearheadUnit ?? player.LibraryUnits.FirstOrDefault(), places.Deck);
        if (deck == null) return;
        deck.Flip = 1;
        deck.SetRaycastTarget(false);
    }
}
