using Nexa;

namespace Client.Scenes.Menus;

/// <summary>How likely each rarity and each card of a pack is. Cards that are drawn by the same odds share a column.</summary>
public sealed class UIPackDischargeRateDetail : Component
{
    private const int Rarities = 4;

    [Scene] private Atlas? _clanIconSpriteAtlas;
    [Scene] private ScrollArea? _scrollRect;
    [Scene] private RawImage? _banner;
    [Scene] private Label? _packConfLabel, _packInstructionLabel;
    /// <summary>From C on.</summary>
    [Scene] private UIPackDischargeRateContent[] _rarityContents = [];
    [Scene] private SceneObject? _packContentPrefab;
    [Scene] private Transform? _cardListParent, _ratioParent;
    /// <summary>What the columns are about.</summary>
    [Scene] private Label[] _columnLabels = [];

    private ItemKit? _kit;

    public GetGachaProbabilityResponse.GachaProbabilityListParam[] LotteryList { get; private set; } = [];
    public GetGachaProbabilityResponse.GachaCardProbabilityListParam[] LotteryRewardList { get; private set; } = [];
    public List<UIPackDischargeRateContent> PackDischargeRateContentList { get; } = [];
    public OpenPackRecord? ViewRecord { get; private set; }

    /// <summary>Pushes the request, and the tables after it.</summary>
    public void Initialize(StateStack s, OpenPackRecord pack, ItemKit? kit)
    {
        (ViewRecord, _kit) = (pack, kit);
        // Nobody may take another pack's odds for these.
        (LotteryList, LotteryRewardList) = ([], []);
        GameHelper.SetActive(this, true);
        if (_banner != null) _banner.Texture = kit?.TextureMap?[pack.InfoBannerAssetName];
        s.Push(StateInit_);
        s.Push(StateRequestGetGachaProbability_);
    }

    public void Reset()
    {
        GameHelper.SetActive(this, false);
        foreach (var row in PackDischargeRateContentList) World.Destroy(row.Object);
        PackDischargeRateContentList.Clear();
        foreach (var row in _rarityContents) GameHelper.SetActive(row, false);
        ViewRecord = null;
    }

    /// <summary>Hundredths of a percent, and a part of one counts as a whole, become percent. What isn't there exactly once can't be said.</summary>
    public static float GetChangeRate(IEnumerable<double> probabilities) => probabilities.ToArray() is [var only] ? (float)(Math.Ceiling(only) / 100) : 0;

    protected override void OnDestroyed() => ResourceHelper.ReleaseUGuiRawImage(_banner);

    private StateStackResult StateRequestGetGachaProbability_(StateStack s)
    {
        switch (s.Phase++)
        {
            case 0:
                SharedStateDelegates.PushStateRequestGetGachaProbabilityApi(s, ViewRecord!.Id);
                break;
            case 1:
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            default:
                if (s.Error == 0 && GameData.GetApiResponse<GetGachaProbabilityResponse>(GameData.ApiKeyOfGetGachaProbability) is { } odds)
                    (LotteryList, LotteryRewardList) = (odds.GachaProbabilityList, odds.GachaCardProbabilityList);
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    private StateStackResult StateInit_(StateStack s)
    {
        long[] groups = [.. LotteryList.Select(row => row.GachaGroupId).Distinct()];
        NameColumns(groups);
        DisplayLotteryList(groups);
        DisplayLotteryRewardList(groups);
        if (_packConfLabel != null) _packConfLabel.Text = GameData.GetLocalizedText(ViewRecord!.PackConfTextId);
        if (_packInstructionLabel != null) _packInstructionLabel.Text = GameData.GetLocalizedText(ViewRecord!.PackInstructionTextId);
        if (_scrollRect != null) _scrollRect.Position = new(0, 1);
        s.Pull();
        return StateStackResult.Yield;
    }

    private void NameColumns(long[] groups)
    {
        var first = 1;
        var names = PackOdds.Of(GameData.Master, ViewRecord!.Id).ToDictionary(part => part.Group, part =>
        {
            var from = first;
            first += part.Count;
            return part.Count == 1 ? GameData.GetLocalizedText("OPENPACK_ODDS_CARD", from) : GameData.GetLocalizedTextWithFormat("OPENPACK_ODDS_CARDS", from, first - 1);
        });
        for (var i = 0; i < _columnLabels.Length; i++) _columnLabels[i].Text = i < groups.Length ? names.GetValueOrDefault(groups[i], "") : "";
    }

    private void DisplayLotteryList(long[] groups)
    {
        var pickups = GameData.LotteryRarityGroupTable?[ViewRecord!.Id]?.IsPickups ?? [];
        for (var rarity = Math.Min(Rarities, _rarityContents.Length); rarity > 0; rarity--)
        {
            var row = _rarityContents[rarity - 1];
            GameHelper.SetActive(row, true);
            row.Transform.SetParent(_ratioParent, keep: false);
            row.Transform.Index = _ratioParent!.Count - 1;
            row.SetInfo("", [.. groups.Select(group => GetChangeRate(LotteryList.Where(odds => odds.Rarity == rarity && odds.GachaGroupId == group).Select(odds => odds.Probability)))], pickups.ElementAtOrDefault(rarity - 1));
        }
    }

    private void DisplayLotteryRewardList(long[] groups)
    {
        if (LotteryRewardList.Length == 0) return;
        var rows = from odds in LotteryRewardList
                   group odds by odds.CardId into card
                   let unit = GameData.UnitTable?[card.Key]
                   where unit != null
                   orderby unit.Rarity descending, card.Key
                   select (unit, card);
        var pickups = PickUpCards();
        foreach (var (unit, card) in rows)
        {
            var row = World.Copy(_packContentPrefab!).Get<UIPackDischargeRateContent>()!;
            var isLikely = row.SetInfo(GameData.GetLocalizedText(unit.NameId) + (unit.IsSp ? " SP" : ""), [.. groups.Select(group => GetChangeRate(card.Where(odds => odds.GachaGroupId == group).Select(odds => odds.Probability)))], pickups.Contains(card.Key));
            if (!isLikely)
            {
                World.Destroy(row.Object);
                continue;
            }

            row.Transform.SetParent(_cardListParent, keep: false);
            GameHelper.SetActive(row, true);
            row.SetClanIcon(_kit?.SpritePool?.GetSpriteFromAtlas(GameData.ClanIdToClanIconAssetName(unit.ClanId), _clanIconSpriteAtlas));
            PackDischargeRateContentList.Add(row);
        }
    }

    /// <summary>Cards that this pack shows off.</summary>
    private HashSet<long> PickUpCards()
    {
        var lotteries = (GameData.GachaDataGroupTable?.Records ?? []).Where(row => row.GachaGroupId == ViewRecord!.Id).Select(row => row.LotteryGroupId).ToHashSet();
        var rewards = (GameData.LotteryGroupTable?.Records ?? []).Where(row => lotteries.Contains(row.LotteryGroupId)).Select(row => row.LotteryRewardGroupId).ToHashSet();
        return [.. (GameData.LotteryRewardGroupTable?.Records ?? []).Where(row => row.Pickup && rewards.Contains(row.LotteryRewardGroupId)).Select(row => row.UnitId)];
    }
}
