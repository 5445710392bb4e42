namespace Client.Scenes.Menus;

/// <summary>The packs that are being opened: what they cost, how many there are, and what came out of them.</summary>
public sealed class PackOpenData
{
    private const int MostAtOnce = 10;

    public OpenPackRecord? PackRecord { get; private set; }
    public OpenPackCostRecord? CostRecord { get; private set; }
    /// <summary>The drawn cards in the order in which they are shown.</summary>
    public List<ModelDischargeCard> ModelDischargeCards { get; private set; } = [];
    /// <summary>How much of the currency the player had at the beginning.</summary>
    public int PassessionCost { get; private set; }
    /// <summary>How often the server draws.</summary>
    public int ServerOpenCount { get; private set; }
    /// <summary>How many packs are opened on the screen.</summary>
    public int DisplayOpenCount { get; private set; }
    public bool IsCancel { get; private set; }

    /// <summary>How many packs the player can pay for at once.</summary>
    public int OpenMaxCount => CostRecord == null ? 0 : MaxCount(PassessionCost, unchecked((int)CostRecord.ConsumptionCost), CostRecord.DrawCount);
    public bool IsCostCovered => OpenMaxCount > 0;

    /// <summary>The same packs for the same currency, several at once for less: a player who chooses that number pays this price.</summary>
    public OpenPackCostRecord? Bundle => PackRecord?.OpenCostRecords.Find(row =>
        row != CostRecord && row.ItemId == CostRecord?.ItemId && row.Type == CostRecord.Type
        && row is { DrawCount: 1, DisplayDrawCount: > 1 and <= MostAtOnce, IsLimit: false } && row.ConsumptionCost <= PassessionCost);

    /// <summary>These packs would bring more of their bonus item than the player can keep.</summary>
    public bool IsChargePointItemPossessionLimitOver =>
        PackRecord is { } pack
        && pack.ChargePointItemPossessionLimit < GameData.GetItemPossessionCount(pack.ChargePointItemId) + DisplayOpenCount * pack.ChargePointItemCount;

    /// <param name="held">How much of the currency the player has.</param>
    /// <param name="price">The price of one; 0: it can't be bought.</param>
    /// <param name="limit">0: ten.</param>
    public static int MaxCount(int held, int price, int limit) => Math.Min(price == 0 ? 0 : held / price, limit == 0 ? MostAtOnce : limit);

    public void SetOpenPackData(OpenPackRecord pack, int costIndex)
    {
        (PackRecord, CostRecord) = (pack, pack.OpenCostRecords[costIndex]);
        CountPurse();
    }

    public void CountPurse() => PassessionCost = unchecked((int)(CostRecord?.PossessionCount ?? 0));

    public void SetOpenCount(int count) => ServerOpenCount = DisplayOpenCount = count;

    public void Choose(int count)
    {
        if (Bundle is not { } bundle || bundle.DisplayDrawCount != count)
        {
            SetOpenCount(count);
            return;
        }

        CostRecord = bundle;
        SetDisplayDrawCount();
    }

    /// <summary>Sets a single purchase, which may bring several packs.</summary>
    public void SetDisplayDrawCount() => (ServerOpenCount, DisplayOpenCount) = (1, CostRecord?.DisplayDrawCount ?? 1);
    public void SetCancel() => IsCancel = true;
    public void SetDischargeCards(List<ModelDischargeCard> cards) => ModelDischargeCards = cards;

    public void Reset()
    {
        (PackRecord, CostRecord, ModelDischargeCards) = (null, null, []);
        (PassessionCost, ServerOpenCount, DisplayOpenCount, IsCancel) = (0, 0, 0, false);
    }
}
