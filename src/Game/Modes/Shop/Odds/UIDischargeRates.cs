using Nexa;

namespace Client.Scenes.Menus;

/// <summary>How likely each rarity and each card of a draw is. Cards drawn with the same odds share a column.</summary>
public abstract class UIDischargeRates : Component
{
    private const int Rarities = 4;

    [Scene] private Atlas? _clanIconSpriteAtlas;
    [Scene] private ScrollArea? _scrollRect;
    /// <summary>The rarities' rows, starting with C.</summary>
    [Scene] private UIPackDischargeRateContent[] _rarityContents = [];
    [Scene] private SceneObject? _packContentPrefab;
    [Scene] private Transform? _cardListParent, _ratioParent;
    /// <summary>The columns' headings.</summary>
    [Scene] private Label[] _columnLabels = [];

    private ItemKit? _kit;

    public RarityChanceRow[] LotteryList { get; private set; } = [];
    public CardChanceRow[] LotteryRewardList { get; private set; } = [];
    public List<UIPackDischargeRateContent> PackDischargeRateContentList { get; } = [];

    /// <summary>What a draw consists of.</summary>
    protected abstract PackPart[] Parts { get; }
    /// <summary>The cards that this draw advertises, and the rarities.</summary>
    protected virtual HashSet<long> PickUpCards => [];
    protected virtual bool[] PickUpRarities => [];

    public virtual void Reset()
    {
        GameHelper.SetActive(this, false);
        foreach (var row in PackDischargeRateContentList) World.Destroy(row.Object);
        PackDischargeRateContentList.Clear();
        foreach (var row in _rarityContents) GameHelper.SetActive(row, false);
    }

    /// <summary>How fractions of a hundredth of a percent are rounded.</summary>
    protected virtual MidpointRounding Rest => MidpointRounding.ToPositiveInfinity;

    /// <summary>A chance in percent, given in hundredths of a percent. 0 unless there is exactly one value.</summary>
    public float GetChangeRate(IEnumerable<double> probabilities) => probabilities.ToArray() is [var only] ? (float)(Math.Round(only, Rest) / 100) : 0;

    /// <summary>Pushes the request, and the tables after it.</summary>
    protected void Begin(StateStack s, ItemKit? kit)
    {
        // Another draw's odds mustn't be taken for these.
        (_kit, LotteryList, LotteryRewardList) = (kit, [], []);
        GameHelper.SetActive(this, true);
        s.Push(StateInit_);
        s.Push(StateRequest_(s));
    }

    protected abstract void PushStateRequest(StateStack s);
    /// <summary>The server's answer; null when there is none.</summary>
    protected abstract (RarityChanceRow[] Rarities, CardChanceRow[] Cards)? Answer();

    private IEnumerator StateRequest_(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, PushStateRequest);
        if (s.Error == 0 && Answer() is { } odds) (LotteryList, LotteryRewardList) = odds;
    }

    private StateStackResult StateInit_(StateStack s)
    {
        var groups = GetGachaGroupIndices();
        NameColumns(groups);
        DisplayLotteryList(groups);
        DisplayLotteryRewardList(groups);
        if (_scrollRect != null) _scrollRect.Position = new(0, 1);
        s.Pull();
        return StateStackResult.Yield;
    }

    /// <summary>The groups of cards, one per column.</summary>
    private long[] GetGachaGroupIndices() => [.. LotteryList.Select(row => row.GachaGroupId).Distinct()];

    private void NameColumns(long[] groups)
    {
        var first = 1;
        var names = Parts.ToDictionary(part => part.Group, part =>
        {
            var from = first;
            first += part.Count;
            return part.Count == 1
                ? GameData.GetLocalizedText("OPENPACK_ODDS_CARD", from)
                : GameData.GetLocalizedTextWithFormat("OPENPACK_ODDS_CARDS", from, first - 1);
        });
        for (var i = 0; i < _columnLabels.Length; i++) _columnLabels[i].Text = i < groups.Length ? names.GetValueOrDefault(groups[i], "") : "";
    }

    private void DisplayLotteryList(long[] groups)
    {
        var pickups = PickUpRarities;
        for (var rarity = Math.Min(Rarities, _rarityContents.Length); rarity > 0; rarity--)
        {
            var row = _rarityContents[rarity - 1];
            GameHelper.SetActive(row, true);
            row.Transform.SetParent(_ratioParent, keep: false);
            row.Transform.Index = _ratioParent!.Count - 1;
            var all = LotteryList.Where(odds => odds.Rarity == rarity).ToLookup(odds => odds.GachaGroupId, odds => odds.Probability);
            row.SetInfo("", [.. groups.Select(group => GetChangeRate(all[group]))], pickups.ElementAtOrDefault(rarity - 1));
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
        var pickups = PickUpCards;
        foreach (var (unit, card) in rows)
        {
            var row = World.Copy(_packContentPrefab!).Get<UIPackDischargeRateContent>()!;
            var isLikely = row.SetInfo(
                GameData.GetLocalizedText(unit.NameId) + (unit.IsSp ? " SP" : ""),
                [.. groups.Select(group => GetChangeRate(card.Where(odds => odds.GachaGroupId == group).Select(odds => odds.Probability)))],
                pickups.Contains(card.Key));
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
}
