using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What a purchase costs, and what it gives: nothing where that is shown elsewhere.</summary>
public sealed record PurchaseData(
    gv.ItemType RequiredItemType, long RequiredItemId, int RequiredBuyAmount,
    gv.ItemType PossessionItemType = gv.ItemType.None, long PossessionItemId = 0, int PossessionBuyAmount = 0);
