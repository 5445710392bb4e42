using System.Globalization;
using Client.DataModel.Tables;
using static Nexa.GetGachaListResponse;

namespace Client.Scenes.Menus;

/// <summary>A pack on sale: the server's offer, and the tables' entries for it.</summary>
public sealed class OpenPackRecord(
    GachaListParam? pack = null, IEnumerable<GachaBonusItemListParam>? bonusItems = null, IEnumerable<GachaCostListParam>? costs = null)
{
    /// <summary>The pictures in the pack's bundle. Flaps have a number, 0 or 1.</summary>
    public const string Folded = "packbn", Wide = "packinfo", Seal = "packseal", Opened = "packopen", FlapIn = "flapIn", FlapOut = "flapOut";

    /// <summary>The pictures needed before the pack is opened.</summary>
    public static readonly string[] Outside = [Folded, Wide];

    private const int ForHolders = 1;

    private GachaRecord? _localRecord;
    private ModelTicketExchange? _exchange;

    public GachaListParam? PackData { get; } = pack;
    public GachaRecord? LocalRecord => _localRecord ??= GameData.GachaTable?[Id];
    public List<GachaBonusItemListParam> BonusItems { get; } = [.. bonusItems ?? []];
    /// <summary>The ways to pay.</summary>
    public List<OpenPackCostRecord> OpenCostRecords { get; } = [.. (costs ?? []).Select(cost => new OpenPackCostRecord(cost))];

    public long Id => PackData?.GachaId ?? 0;
    /// <summary>The Fold whose cards are in the pack, from the last digits of the pack's number; 0: all of them.</summary>
    public long Fold => FoldOf(Id);
    public string TitleName => PackData == null ? "" : GameData.GetLocalizedText(PackData.TitleName);
    /// <summary>What each pack brings in addition to its cards.</summary>
    public long ChargePointItemId => LocalRecord?.ChargePointItemId ?? 0;
    public int ChargePointItemCount => LocalRecord?.ChargePointCount ?? 0;
    public long ChargePointItemPossessionLimit => GameData.ItemTable?[ChargePointItemId]?.MaxPossession ?? 0;
    public string BannerAssetBundleName => LocalRecord?.BannerName ?? "";
    public string PackConfTextId => LocalRecord?.PackConf ?? "";
    public string PackInstructionTextId => LocalRecord?.PackInstruction ?? "";

    /// <summary>The group that the pack's films belong to; 0: it has none.</summary>
    public long MovieGroupe => long.TryParse(LocalRecord?.MovieGroup, CultureInfo.InvariantCulture, out var group) ? group : 0;
    public GachaMovieGroupRecord[] MovieRecords => field ??= [.. (GameData.GachaMovieGroupTable?.Records ?? []).Where(row => row.MovieGroupId == MovieGroupe)];

    // Names under which the pack's pictures are kept.
    public string ScrollBannerAssetName => PictureName(Folded);
    public string InfoBannerAssetName => PictureName(Wide);

    /// <summary>Whether the pack is shown. Some are only shown to players who can pay; sold-out ones to nobody.</summary>
    public bool IsOpen =>
        PackData != null
        && (LocalRecord?.OpenType != ForHolders || OpenCostRecords.Exists(cost => cost.PossessionCount > 0))
        && OpenCostRecords.Exists(cost => !cost.IsLimitOver);

    /// <summary>The exchange that turns other tickets into this pack's; null if there is none.</summary>
    public ModelTicketExchange? GetModelTicketExchange() => _exchange ??=
        OpenCostRecords.Find(cost => cost.Type == (int)Server.Common.gv.ItemType.Pack) is { } ticket
            && GameData.PackTicketExchangeTable?.Records.Find(row => row.PackTicketId == ticket.ItemId) is { } row
            ? new(row)
            : null;

    /// <summary>Whether an item pays for the pack, or can be exchanged for its tickets.</summary>
    public bool IsPaidWith(long item) =>
        OpenCostRecords.Exists(cost => cost.ItemId == item) || GetModelTicketExchange()?.PackTicketExchangeRecord.RequiredItemId == item;

    public bool GetCanTicketExchange() => GetModelTicketExchange() != null;

    public static long FoldOf(long pack) => GameData.ClanDataTable?[pack % 100]?.Id ?? 0;

    public OpenPackCostRecord[] GetCostRecords() => [.. OpenCostRecords];

    /// <param name="part">The name in the pack's bundle.</param>
    public string PictureName(string part) => string.Create(CultureInfo.InvariantCulture, $"{part}{Id:D6}");
}

/// <summary>One way to pay for a pack.</summary>
public sealed class OpenPackCostRecord(GachaCostListParam? cost)
{
    private GachaCostRecord? _localRecord;

    public GachaCostListParam? ServerParam { get; } = cost;
    public GachaCostRecord? LocalRecord => _localRecord ??= GameData.GachaCostTable?[CostId];

    public long CostId => ServerParam?.GachaCostId ?? 0;
    public int Type => ServerParam?.Type ?? 0;
    public long ItemId => ServerParam?.ItemId ?? 0;
    public long ConsumptionCost => ServerParam?.Count ?? 0;
    /// <summary>How much of the currency the player has.</summary>
    public long PossessionCount => GameData.GetItemPossessionCount(ItemId, Type);
    public bool IsLimit => ServerParam is { LimitType: not 0 };
    public int LimitCount => ServerParam?.StockCount ?? 0;
    public bool IsLimitOver => IsLimit && LimitCount < 1;
    /// <summary>The most packs at once; 0: ten. 1 is a single purchase, which may bring several packs.</summary>
    public int DrawCount => LocalRecord?.DrawCount ?? 0;
    public int DisplayDrawCount => LocalRecord?.DisplayDrawCount ?? 0;
    public bool CanSetOpenCount => ServerParam != null && DrawCount != 1;
    /// <summary>A lower price, once a day.</summary>
    public bool IsDiscount => LocalRecord?.DiscountLabel == true;
    public string TitleText => LocalRecord == null ? "" : GameData.GetLocalizedText(LocalRecord.ButtonTextId);
    public bool IsPaidWithGems => (Server.Common.gv.ItemType)Type is Server.Common.gv.ItemType.GemFree or Server.Common.gv.ItemType.GemPaid;
}
