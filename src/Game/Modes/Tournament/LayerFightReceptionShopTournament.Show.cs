using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What the player sees: from below, the ladder with all its prizes; on it, the way so far and the next prize.</summary>
public sealed partial class LayerFightReceptionShopTournament
{
    private const string TOURNAMENT_TIME_LIMIT = "FIGHTRECEPTION_SHOP_TOURNAMENT_TIMELIMIT",
        EntryWinCondition = "FIGHTRECEPTION_SHOP_TOURNAMENT_WIN_CONDITION_TEXT",
        EntryLoseCondition = "FIGHTRECEPTION_SHOP_TOURNAMENT_LOSE_CONDITION_TEXT";
    private const string TournamentTypeShopTournament = "FIGHTRECEPTION_SHOP_TOURNAMENT_TYPE_SHOP_TOURNAMENT",
        TournamentTypeChanpionShip = "FIGHTRECEPTION_SHOP_TOURNAMENT_TYPE_CHANPION_SHIP";
    /// <summary>The item whose icon is shown for a price in gems.</summary>
    private const long GemIcon = 100000000;

    [Scene] private TournamentLadder? _ladder;
    [Scene] private SceneObject? _nonEntryRoot, _entryRoot, _historyPanel;
    [Scene] public Label? TournamentName, EventLimit;

    // Visible before the player has entered.
    [Scene] public SceneObject? FirstTimeFreeLabel, EntryCostRoot;
    [Scene] public Image? EntryCostItemIcon;
    [Scene] public Label? EntryCostItemCount, EntryRemainingCount, BallonText1, BallonText2;
    [Scene] public Button? EntryButton;
    [Scene] public Transform? NonEntryPromotionCardRoot4, NonEntryPromotionCardRoot3, NonEntryPromotionCardRoot1or2;
    [Scene] private SceneObject? _promotionCard;

    // Visible on the ladder.
    [Scene] public Label? EntryWinConditionLabel, EntryLoseConditionLabel, FightNote;
    [Scene] public CircularViewerMenu? EntryFightHistoryCircular;
    [Scene] public SceneObject? NextRewardItemRoot;
    [Scene] public Transform? EntryNextRewardLayout;
    [Scene] public float EntryNextRewardItemScale2 = 1, EntryNextRewardItemScale3 = 1;
    [Scene] private SceneObject? _rewardItem;
    [Scene] private SceneObject[] _spares = [];

    public List<UIPromotionPackCardItem> PromotionPackCardItemList { get; } = [];
    public List<ItemDialogRecord> NextRewardItemRecordList { get; private set; } = [];
    public int SelectedPromotionCardIndex { get; private set; }

    public static string NameOf(ShopTournamentRecord record) =>
        GameData.GetLocalizedText(record.ShopTournamentType == 0 ? TournamentTypeShopTournament : TournamentTypeChanpionShip);

    /// <summary>The cards of a tournament's pack.</summary>
    public static long[] GetPromotionPackUnitIdListByPackId(long packId) =>
        [.. (GameData.PromotionPackTable?.Records ?? []).Where(row => row.PromotionPackGroupId == packId).Select(row => row.UnitId)];

    public void OnClickedPromotionPackCard(int index)
    {
        if (!Interactable || Clicked.Id != default) return;
        SelectedPromotionCardIndex = index;
        Clicked.Take(LayerFightReceptionShopTournamentButtonId.PromotionCard);
    }

    private StateStackResult StateInit_(StateStack s)
    {
        s.Pull();
        SystemUI.ResetMask();
        TransitionController.SetWaiting(false);
        Show();
        return StateStackResult.Yield;
    }

    private void Show()
    {
        GameHelper.SetActive(_entryRoot, EntryType == ShopTournamentEntryType.Entry);
        GameHelper.SetActive(_nonEntryRoot, EntryType == ShopTournamentEntryType.NonEntry);
        if (CurrentTournamentRecord is not { } record || CurrentShopTournamentListParam is not { } param) return;
        TournamentName?.Text = NameOf(record);
        var date = ShopTournamentLimit.ToString(
            GameData.GetLocalizedText("FIGHTRECEPTION_SHOP_TOURNAMENT_DATE_FORMAT"), System.Globalization.CultureInfo.InvariantCulture);
        EventLimit?.Text = GameData.GetLocalizedTextWithFormat(TOURNAMENT_TIME_LIMIT, date);
        var isClimbing = EntryType == ShopTournamentEntryType.Entry;
        var fights = isClimbing ? ShopTournamentListResponse!.ShopTornamentFightRecordList.Select(fight => fight.IsWin).ToArray() : null;
        _ladder?.Show(Model!.GetItemKit(), CurrentTournamentRewardGroupRecordList, fights);
        if (EntryType == ShopTournamentEntryType.NonEntry) ShowNonEntry(record, param);
        else ShowEntry(param);
    }

    private void ShowNonEntry(ShopTournamentRecord record, Nexa.GetShopTournamentListResponse.ShopTournamentListParam param)
    {
        // The prize hangs on the ladder, where it can also be seen from below.
        GameHelper.SetActive(NextRewardItemRoot, false);
        var (isGreat, isFree, left) = (record.ShopTournamentType != 0, param.IsEnableJoinFree, param.JoinLimitUseGem - param.JoinedByGemCount);
        GameHelper.SetActive(FirstTimeFreeLabel, isFree);
        GameHelper.SetActive(EntryCostRoot, !isFree);
        var icon = GameData.ItemIdToSprite(record.TicketId == 0 ? GemIcon : record.TicketId, true);
        if (icon != null) EntryCostItemIcon?.OverrideSprite = icon;
        EntryCostItemCount?.Text = isGreat ? "x1" : $"x{record.JoinGemCount}";
        EntryRemainingCount?.Text = isGreat
            ? ""
            : GameData.GetLocalizedTextWithFormat("FIGHTRECEPTION_SHOP_TOURNAMENT_REMAINING_COUNT", left + (isFree ? 1 : 0), param.JoinLimitUseGem + 1);
        EntryButton?.Interactable = isGreat || isFree || left > 0;
        BallonText1?.Text = GameData.GetLocalizedText("FIGHTRECEPTION_SHOP_TOURNAMENT_BALLOON_TEXT_CURRENT1");
        BallonText2?.Text = GameData.GetLocalizedText("FIGHTRECEPTION_SHOP_TOURNAMENT_BALLOON_TEXT_CURRENT2");
        ShowPromotionCards(GetPromotionPackUnitIdListByPackId(record.PromotionPackGroupId));
    }

    /// <summary>Shows the cards. The layout has separate places for up to two, for three, and for more of them.</summary>
    private void ShowPromotionCards(long[] cards)
    {
        foreach (var old in PromotionPackCardItemList) World.Destroy(old.Object);
        PromotionPackCardItemList.Clear();
        var root = cards.Length > 3 ? NonEntryPromotionCardRoot4 : cards.Length == 3 ? NonEntryPromotionCardRoot3 : NonEntryPromotionCardRoot1or2;
        if (root == null || _promotionCard == null) return;
        for (var i = 0; i < cards.Length; i++)
        {
            var item = Copy<UIPromotionPackCardItem>(_promotionCard, root);
            item.Setup(cards[i], Model!.GetIllustKit(), i, this);
            PromotionPackCardItemList.Add(item);
        }
    }

    private void ShowPromotionCard(StateStack s)
    {
        var cards = PromotionPackCardItemList.Select(item => item.ModelCard!).ToList();
        LayerMenuCardDetail.Open(s, this, new(Model!.LoadedLayerMap, Model.MenuHeader, Model.GetItemKit())
        {
            ModelCards = cards,
            SelectedCardId = cards[SelectedPromotionCardIndex].Id,
        });
    }

    private void ShowEntry(Nexa.GetShopTournamentListResponse.ShopTournamentListParam param)
    {
        var lossesLeft = param.MaxLose - param.LoseCount;
        EntryWinConditionLabel?.Text = GameData.GetLocalizedText(EntryWinCondition, param.MaxWin - param.WinCount);
        EntryLoseConditionLabel?.Text = GameData.GetLocalizedText(EntryLoseCondition, lossesLeft);
        for (var i = 0; i < _spares.Length; i++) GameHelper.SetActive(_spares[i], i < lossesLeft);
        var fights = ShopTournamentListResponse!.ShopTornamentFightRecordList.Select(fight => new ShopTournamentFightHistoryRecord(fight)).ToList();
        if (param.WinCount < param.MaxWin && lossesLeft > 0) fights.Add(new(param.WinCount + param.LoseCount + 1));
        EntryFightHistoryCircular?.SetRecords([.. fights.OrderByDescending(fight => fight.FightCount)]);
        ShowNextRewards(param.WinCount + 1);
    }

    private void ShowNextRewards(int wins)
    {
        NextRewardItemRecordList = [.. CurrentTournamentRewardGroupRecordList.Where(row => row.WinCount == wins && row.ItemCount > 0)
            .Select(row => new ItemDialogRecord(row.ItemType, row.ItemId, (int)row.ItemCount))];
        GameHelper.SetActive(NextRewardItemRoot, NextRewardItemRecordList.Count > 0);
        FightNote?.Text = NextRewardItemRecordList is [var prize, ..]
            ? GameData.GetLocalizedTextWithFormat("FIGHTRECEPTION_SHOP_TOURNAMENT_NEXT_PRIZE", prize.ModelItem.NameAndCount)
            : "";
        if (EntryNextRewardLayout == null || _rewardItem == null) return;
        foreach (var old in EntryNextRewardLayout.ToArray()) World.Destroy(old.Object);
        var scale = NextRewardItemRecordList.Count switch { 1 => 1, 2 => EntryNextRewardItemScale2, _ => EntryNextRewardItemScale3 };
        for (var i = 0; i < NextRewardItemRecordList.Count; i++)
        {
            var thing = NextRewardItemRecordList[i];
            var item = Copy<UIRewardItem>(_rewardItem, EntryNextRewardLayout);
            item.Setup([i, new RewardRecord(thing.Count, (gv.ItemType)thing.Type, thing.ObjectId, Model!.GetItemKit(), null)]);
            item.Transform.LocalScale = new(scale, scale, 1);
        }
    }

    private void ShowNextReward(StateStack s) => LayerMenuItemDialog.Open(
        s, this, NextRewardItemRecordList,
        DialogTexts.ToRead("FIGHTRECEPTION_SHOP_TOURNAMENT_DIALOG_TITLE_NEXT_REWARD", "FIGHTRECEPTION_SHOP_TOURNAMENT_DIALOG_BODY_NEXT_REWARD"));

    private static T Copy<T>(SceneObject template, Transform parent) where T : Component
    {
        var copy = World.Copy(template, parent);
        GameHelper.SetActive(copy, true);
        return copy.Get<T>()!;
    }
}
