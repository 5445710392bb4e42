using Client.DataModel.Tables;
using Client.Scenes.Parcels;
using Nexa;
using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerFightReceptionShopTournamentButtonId;

namespace Client.Scenes.Menus;

public enum LayerFightReceptionShopTournamentButtonId
{
    None, Rule, PromotionCard, NonEntryPromotionCardPrev, NonEntryPromotionCardNext, NextRewardInfo, RewardInfo, Entry, Retire, Fight, Close, Skip,
    Next, History,
}

/// <summary>
/// A tournament: a ladder, a rung for each win. A player who isn't on it sees what hangs there, and what the climb costs.
/// One file per subject: Show, Entry, Result.
/// </summary>
public sealed partial class LayerFightReceptionShopTournament : LayerMenuButtons<ModelHome, LayerFightReceptionShopTournamentButtonId>
{
    /// <summary>Whether the player takes part, if a tournament is running at all.</summary>
    public enum ShopTournamentEntryType { None, NonOpenTournament, Entry, NonEntry }

    /// <summary>Why a climb has ended: by the player's own result or choice, or with the tournament.</summary>
    public enum ShopTournamentEndType { None, TournamentResult, TournamentClosed }

    private const float Fade = 0.15f;

    private static readonly string[] AssetNames = ["emblems", "honours"];

    private readonly List<string> _ownAtlases = [];

    /// <summary>The running tournament; null between two of them.</summary>
    public ShopTournamentRecord? CurrentTournamentRecord { get; private set; }
    public List<ShopTournamentRewardGroupRecord> CurrentTournamentRewardGroupRecordList { get; private set; } = [];
    public GetShopTournamentListResponse? ShopTournamentListResponse { get; private set; }
    /// <summary>The player's standing in the tournament.</summary>
    public GetShopTournamentListResponse.ShopTournamentListParam? CurrentShopTournamentListParam { get; private set; }
    public DateTime ShopTournamentLimit { get; private set; }
    public ShopTournamentEntryType EntryType { get; private set; }
    public ShopTournamentEndType EndType { get; private set; }

    public static DateTime NowTime => Director.CurrentTime;

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerFightReceptionShopTournament>(s, from, "FightReception_ShopTournament", 0);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var kept = KeptClimb.Load();
        (EntryType, EndType, RetireShopTournamentId, ShopTournamentRetireResponse) = (default, kept?.End ?? default, kept?.Tournament ?? 0, kept?.Answer);
        Model!.MenuHeader?.Show(isSimple: false);
        Model.MenuFooter?.Show(false);
        GameHelper.SetActive(ShopTournamentResultAnimator, false);
        GameHelper.SetActive(_historyPanel, false);
        // Nothing can be tapped before the server has answered.
        GameHelper.SetActive(_entryRoot, false);
        GameHelper.SetActive(_nonEntryRoot, false);
        Fsm.Init(StateIdle_);
        // What is pushed last runs first.
        Fsm.Push(StateAutoResult_(Fsm));
        Fsm.Push(StateRewardDialog_(Fsm));
        PushStateFadeIn(Fsm, Fade);
        Fsm.Push(StateInit_);
        Fsm.Push(StateShowCurrentTournamentResult_(Fsm));
        Fsm.Push(StateShowShopResult_(Fsm));
        Fsm.Push(StatePushGetShopTournamentListApi_(Fsm));
        MenuStateDelegates.PushStateAtlasLoader(Fsm, AssetNames, _ownAtlases);
    }

    public override void OnTickFrame()
    {
        if (EntryFightHistoryCircular?.IsSelected == true
            && EntryFightHistoryCircular.GetRecordAt(EntryFightHistoryCircular.SelectedIndex) is ShopTournamentFightHistoryRecord { IsNext: true })
            Clicked.Take(ButtonId.Fight, Interactable);
        base.OnTickFrame();
        EntryFightHistoryCircular?.Tick();
    }

    public override void Reset()
    {
        base.Reset();
        EntryFightHistoryCircular?.ClearRecords();
        SetModel(null);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var atlas in _ownAtlases) GameData.RemoveSpriteAtlas(atlas);
    }

    // The tabs open only after this screen has closed.
    public override bool PushStateHome(StateStack s, HomeTopParcel? parcel = null) => LeaveFor(s, parcel ?? new());
    public override bool PushStateFight(StateStack s, FightTopParcel? parcel = null) => LeaveFor(s, parcel ?? new((ShopTournamentParcel?)null));
    public override bool PushStateCard(StateStack s, CardTopParcel? parcel = null) => LeaveFor(s, parcel ?? new());
    public override bool PushStateShop(StateStack s, ShopTopParcel? parcel = null) => LeaveFor(s, parcel ?? new());
    public override bool PushStateMyRoom(StateStack s, MyRoomParcel? parcel = null) =>
        MenuStateDelegates.IsBuilt(MenuScenes.MyRoom) && LeaveFor(s, parcel ?? new());

    /// <summary>Asks the server about the tournament. Without an answer the screen closes.</summary>
    private IEnumerator StatePushGetShopTournamentListApi_(StateStack s)
    {
        SharedStateDelegates.PushStateRequestGetShopTournamentListApi(s);
        yield return null;
        yield return CoCheckReply(s);
        ShopTournamentListResponse = GameData.Answer<GetShopTournamentListResponse>();
        CurrentTournamentRecord = GameData.GetCurrentShopTournamentRecord();
        ShopTournamentLimit = Periods.Date(CurrentTournamentRecord?.EndDate ?? "") ?? DateTime.MaxValue;
        var group = CurrentTournamentRecord?.RewardGroupId;
        CurrentTournamentRewardGroupRecordList = [.. (GameData.ShopTournamentRewardGroupTable?.Records ?? []).Where(row => row.RewardGroupId == group)
            .OrderBy(row => row.WinCount)];
        GetCurrentShopTournamentListParam();
    }

    private void GetCurrentShopTournamentListParam()
    {
        CurrentShopTournamentListParam =
            ShopTournamentListResponse?.ShopTournamentList.FirstOrDefault(row => row.ShopTournamentId == CurrentTournamentRecord?.Id);
        EntryType = CurrentShopTournamentListParam switch
        {
            null => ShopTournamentEntryType.NonOpenTournament,
            { IsJoin: true } => ShopTournamentEntryType.Entry,
            _ => ShopTournamentEntryType.NonEntry,
        };
    }

    /// <summary>Continues only if the request succeeded; otherwise the screen closes.</summary>
    private IEnumerator CoCheckReply(StateStack s)
    {
        if (s.Error == 0) yield break;
        yield return StateClose_(s);
        yield return null;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (EntryType == ShopTournamentEntryType.NonOpenTournament)
        {
            SystemUI.Dialog("SHOP_TOURNAMENT_NOT_HELD");
            s.Push(StateClose_(s));
        }
        else if (ShopTournamentLimit < NowTime)
        {
            s.Push(StateAutoResult_(s));
            if (EntryType == ShopTournamentEntryType.Entry) s.Push(StateEntryTournamentEnded_(s));
            else EndType = ShopTournamentEndType.TournamentClosed;
        }
        else if (Clicked.Id == ButtonId.None)
        {
            if (!MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s)) PushStateClickedBars(s);
        }
        else
        {
            Act(s, Clicked.Id);
        }

        return StateStackResult.Yield;
    }

    private void Act(StateStack s, LayerFightReceptionShopTournamentButtonId button)
    {
        SoundManager.PlayCommon(button == ButtonId.Close ? "cancel" : "select");
        switch (button)
        {
            case ButtonId.Rule:
                LayerFightReceptionShopTournamentInformationWebViewDialog.Open(s, this, CurrentTournamentRecord!.Id);
                break;
            case ButtonId.PromotionCard: ShowPromotionCard(s); break;
            case ButtonId.NextRewardInfo: ShowNextReward(s); break;
            case ButtonId.RewardInfo:
                var isGreat = CurrentShopTournamentListParam!.ShopTournamentType == 1;
                LayerFightReceptionShopTournamentRewardDialog.Open(s, this, CurrentTournamentRewardGroupRecordList, isGreat);
                break;
            case ButtonId.Entry: s.Push(StateEntryButtonPush_(s)); break;
            case ButtonId.Retire: s.Push(StateShopTournamentRetire_(s)); break;
            case ButtonId.Fight: s.Push(StateShopTournamentFightStart_(s)); break;
            case ButtonId.History: GameHelper.SetActive(_historyPanel, _historyPanel?.Active == false); break;
            case ButtonId.Close when _historyPanel?.Active == true: GameHelper.SetActive(_historyPanel, false); break;
            case ButtonId.Close: s.Push(StateClose_(s)); break;
        }
    }

    private IEnumerator StateClose_(StateStack s)
    {
        PushStateClose(s);
        yield return null;
    }

    private bool LeaveFor(StateStack s, object parcel)
    {
        Model!.Parcel = new(parcel);
        PushStateClose(s);
        return false;
    }
}
