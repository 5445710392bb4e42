using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Plain and special prints play alike.</summary>
public sealed partial class ModelDeck
{
    /// <summary>Another player's deck with this player's cards: if copies of one print are missing, the player's other prints replace them.</summary>
    public ModelDeck WithOwnPrints()
    {
        var owned = (gv.Instance?.UserCardList ?? []).ToDictionary(card => card.CardId, card => card.Count);
        var lead = Own(FsCardId);
        // Equal cards have to be next to each other.
        var copies = CardId.Zip(Trigger).Select(copy => (Id: Own(copy.First), Trigger: copy.Second)).OrderBy(copy => copy.Id).ToArray();
        ResetCard();
        SetFsCard(lead);
        SetCard([.. copies.Select(copy => copy.Id)], [.. copies.Select(copy => copy.Trigger)]);
        return this;

        long Own(long wanted)
        {
            var print = owned.GetValueOrDefault(wanted) > 0 ? wanted
                : owned.FirstOrDefault(card => card.Value > 0 && GameData.UnitIdToAbilityGroupId(card.Key) == GameData.UnitIdToAbilityGroupId(wanted)).Key;
            if (print == 0) return wanted;
            owned[print]--;
            return print;
        }
    }
}
