using Nexa;

namespace Client.Scenes.Menus;

/// <summary>The odds of a pack.</summary>
public sealed class UIPackDischargeRateDetail : UIDischargeRates
{
    [Scene] private RawImage? _banner;
    [Scene] private Label? _packConfLabel, _packInstructionLabel;

    public OpenPackRecord? ViewRecord { get; private set; }

    protected override PackPart[] Parts => PackOdds.Of(GameData.Master, ViewRecord!.Id);
    protected override bool[] PickUpRarities => GameData.LotteryRarityGroupTable?[ViewRecord!.Id]?.IsPickups ?? [];

    protected override HashSet<long> PickUpCards
    {
        get
        {
            var lotteries = (GameData.GachaDataGroupTable?.Records ?? []).Where(row => row.GachaGroupId == ViewRecord!.Id)
                .Select(row => row.LotteryGroupId).ToHashSet();
            var rewards = (GameData.LotteryGroupTable?.Records ?? []).Where(row => lotteries.Contains(row.LotteryGroupId))
                .Select(row => row.LotteryRewardGroupId).ToHashSet();
            return [.. (GameData.LotteryRewardGroupTable?.Records ?? []).Where(row => row.Pickup && rewards.Contains(row.LotteryRewardGroupId))
                .Select(row => row.UnitId)];
        }
    }

    public void Initialize(StateStack s, OpenPackRecord pack, ItemKit? kit)
    {
        ViewRecord = pack;
        if (_banner != null) _banner.Texture = kit?.TextureMap?[pack.InfoBannerAssetName];
        if (_packConfLabel != null) _packConfLabel.Text = GameData.GetLocalizedText(pack.PackConfTextId);
        if (_packInstructionLabel != null) _packInstructionLabel.Text = GameData.GetLocalizedText(pack.PackInstructionTextId);
        Begin(s, kit);
    }

    public override void Reset()
    {
        base.Reset();
        ViewRecord = null;
    }

    protected override void PushStateRequest(StateStack s) => SharedStateDelegates.PushStateRequestGetGachaProbabilityApi(s, ViewRecord!.Id);
    protected override (RarityChanceRow[] Rarities, CardChanceRow[] Cards)? Answer() =>
        GameData.GetApiResponse<GetGachaProbabilityResponse>(GameData.ApiKeyOfGetGachaProbability) is { } odds
            ? (odds.GachaProbabilityList, odds.GachaCardProbabilityList)
            : null;

    protected override void OnDestroyed() => ResourceHelper.ReleaseUGuiRawImage(_banner);
}
