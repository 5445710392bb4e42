using Client.Scenes.Parcels;
using Nexa;

namespace Client.Scenes.Menus.ClanEvent;

/// <summary>What only the clan event has: the way to the next story, and the draw.</summary>
public sealed class LayerClanEventTop : LayerEventTop
{
    private const int MostDraws = 10;
    private const float Crawl = 0.8f;

    [Scene] private Image? _eventCoinImage;
    [Scene] private Label? _wayLabel, _uiPercentage, _eventTokenCountLabel, _eventCoinCountLabel, _exchangePeriodLabel;
    [Scene] private Badge? _missionBadge;
    /// <summary>How many draws the player has leaves for.</summary>
    [Scene] private Badge? _openPackBadge;
    /// <summary>The part of the path that has come back, its head, and how wide all of it is.</summary>
    [Scene] private Transform? _near, _head;
    [Scene] private float _wide = 604, _headWide = 42;

    private float _shown;
    private bool _asksInformation;

    private new ModelClanEvent Model => (ModelClanEvent)base.Model!;

    protected override string Title => GameData.GetLocalizedText($"CLAN_EVENT_NAME_{Model.EventId}");
    protected override string Period =>
        Model.AreFightsOver
            ? GameData.GetLocalizedText("CLAN_EVENT_FIGHTS_OVER")
            : GameData.GetLocalizedTextWithFormat("CLAN_EVENT_FIGHT_END_DATE", EventDates.Text(Model.EventRecord?.EndDate));

    public static Answer Open(StateStack s, IOpener from, ClanEventParcel parcel) => WayIn.Screen<LayerClanEventTop>(s, from, "ClanEvent_Top", parcel);

    public override void Initialize(object?[]? argv)
    {
        _asksInformation = argv.SafeGetElementAt(1) is ClanEventParcel { IsBiganClanEvent: true };
        base.Initialize(argv);
    }

    protected override Answer OpenInformation(StateStack s) => LayerClanEventInfomationDialog.Open(s, this, Model);

    protected override void Show()
    {
        base.Show();
        _missionBadge?.SetNumber(Server.Common.gv.Instance?.My?.AchievedCountMission ?? 0);
        // On its own, a small number would look like the number of draws.
        _eventTokenCountLabel?.Text = OpenPackMaxCount > 0
            ? $"{Model.GetGachaTokenCount:N0}"
            : $"{Model.GetGachaTokenCount}/{Model.EventRecord?.GachaTokenConsumption}";
        _eventCoinImage?.Sprite = GameData.ItemIdToSprite(Model.EventRecord?.EventCoinId ?? 0, true);
        _eventCoinCountLabel?.Text = $"{Model.GetEventCoinCount:N0}";
        _exchangePeriodLabel?.Text = GameData.GetLocalizedTextWithFormat("CLAN_EVENT_EXCHANGE_END_DATE", EventDates.Text(Model.EventRecord?.GachaEndDate));
        _openPackBadge?.SetNumber(Model.IsEndEventGacha ? 0 : OpenPackMaxCount);
        _wayLabel?.Text = GameData.GetLocalizedText(Model.IsLastLevel ? "CLAN_EVENT_WAY_ENDS" : "CLAN_EVENT_WAY");
        _uiPercentage?.Text = GameData.GetLocalizedTextWithFormat("CLAN_EVENT_NEXT_LEVEL_PROGRESS", (int)(Model.Progress * 100));
        Tween.Run(this, _shown, Model.Progress, Crawl, Ease.InOutSine, way =>
        {
            _shown = way;
            var edge = _headWide + (_wide - _headWide * 2) * way;
            _near?.Resize(edge, _near.Size.Y);
            _head?.AnchoredPosition = _head.AnchoredPosition with { X = edge - _headWide };
        });
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (!_asksInformation) return base.StateIdle_(s);
        // The page may lead to a draw.
        (_asksInformation, s.Check) = (false, true);
        PushStateInfomation_(s);
        return StateStackResult.Yield;
    }

    protected override void Act(StateStack s, LayerEventTopButtonId button)
    {
        switch (button)
        {
            case LayerEventTopButtonId.Exchange or LayerEventTopButtonId.OpenPack or LayerEventTopButtonId.DischargeRateDetail when Model.IsEndEventGacha:
                EventDoor.PushStateLeave(s, Model);
                break;
            case LayerEventTopButtonId.OpenPack: s.Push(PushStateOepnPack_(s)); break;
            case LayerEventTopButtonId.PackDetail: LayerClanEventPackDetail.Open(s, this, Model.EventId); break;
            case LayerEventTopButtonId.DischargeRateDetail: s.Push(CoShowOdds(s)); break;
            case LayerEventTopButtonId.Mission: PushStateMission(s, new() { Tab = LayerMenuMission.MissionType.Limited }); break;
            default: base.Act(s, button); break;
        }
    }

    private int OpenPackMaxCount => GetMostDraws(Model.GetGachaTokenCount, Model.EventRecord?.GachaTokenConsumption ?? 0);

    /// <summary>As many draws as the player has leaves for, ten at most.</summary>
    public static int GetMostDraws(long tokens, int price) => price > 0 ? (int)Math.Min(tokens / price, MostDraws) : 0;

    private IEnumerator PushStateOepnPack_(StateStack s)
    {
        var held = Model.EventRecord!;
        if (OpenPackMaxCount < 1)
        {
            var answer = MenuStateDelegates.PushStateShowDialog(s, this, "MENUS_CLANEVENT_OPENPACK_MISSING_ITEM", [held.GachaTokenConsumption]);
            yield return null;
            if (answer.Button == DialogButtonId.Button2) yield return StateEventFight_(s);
            yield break;
        }

        var wanted = MenuStateDelegates.PushStateShowCountDialog(s, this, "MENUS_CLANEVENT_OPENPACK_COUNT", new(
            OpenPackMaxCount, 1, held.GachaTokenConsumption, held.TokenId,
            (int)GameData.ItemObjectIdToItemType(held.TokenId), GameData.ItemIdToSprite(held.TokenId, true), true));
        yield return null;
        if (wanted.Button == DialogButtonId.Button2) yield return CoDraw(s, wanted.Choice);
    }

    /// <summary>Shows the odds. A player who has seen them may draw at once.</summary>
    private IEnumerator CoShowOdds(StateStack s)
    {
        var answer = LayerClanEventDischargeRateDetail.Open(s, this);
        yield return null;
        if (answer.Button == DialogButtonId.Button2) yield return CoDraw(s, answer.Choice);
    }

    private IEnumerator CoDraw(StateStack s, int count)
    {
        if (count < 1) yield break;
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestDrawClanEventGachaApi(level, Model.EventId, count));
        var error = (ErrorCode)s.Error;
        if (error == ErrorCode.Already_Finished_Clan_Event_Gacha) EventDoor.PushStateLeave(s, Model);
        else if (error == 0 && GameData.Answer<DrawClanEventGachaResponse>() is { } drawn)
            MenuStateDelegates.PushStateStagingOpenPackSequence(s, this, count, [.. ModelDischargeCard.Shown(drawn.CardId, drawn.IsMaterial, drawn.IsNew)]);
        yield return null;
        PushStateFadeIn(s, Fade);
        yield return null;
    }
}
