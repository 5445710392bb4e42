using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Plain and special prints play alike.</summary>
public sealed partial class ModelDeck
{
    /// <summary>Somebody else's deck with the player's cards: what he lacks of one print, his others fill.</summary>
    public ModelDeck WithOwnPrints()
    {
        var owned = (gv.Instance?.UserCardList ?? []).ToDictionary(card => card.CardId, card => card.Count);
        var lead = Own(FsCardId);
        // Equal cards have to lie side by side.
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
