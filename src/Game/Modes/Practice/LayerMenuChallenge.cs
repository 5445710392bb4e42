using Client.Scenes.Fight;
using Client.Scenes.Parcels;
using Nexa;
using Plinth.Media.Middleware;
using Server.Common;
using ButtonId = Client.Scenes.Menus.LayerMenuExtraFightsButtonId;

namespace Client.Scenes.Menus;

/// <summary>Challenges: both decks are prepared, and the player takes one side.</summary>
public sealed class LayerMenuChallenge : LayerMenuExtraFights
{
    private const int ChallengeFight = 2, PlayerFirst = 1, OpponentFirst = 2;

    [Scene] private ChallengeBannerController? _challengeBannerController;
    [Scene] private SceneObject? _clanChoice;
    [Scene] private CircularViewerMenu? _clanNameViewer;
    [Scene] private Label? _clanNameLabel;
    [Scene] private Image? _clanColorImage;
    [Scene] private Atlas? _clanIconSpriteAtlas;

    /// <summary>The Fold whose challenges are shown; 0 for all. After one of its fights the player finds it again.</summary>
    private static readonly PerWorld<long> FoughtFrom = new(() => 0);
    private long _selectedClanId;

    protected override long ReturnedId => (Handle as ChallengeParcel)?.ChallengeId ?? 0;
    protected override TutorialScene Lesson => TutorialScene.ChallengeFight;
    protected override string RewardTitle => "CHALLENGE_REWARD_TITLE";

    /// <summary>Folds that have challenges.</summary>
    private long[] Clans => [.. Records.OfType<DuelRecord>().Select(duel => (long)duel.Row.ClanId).Distinct().Order()];

    public static Answer Open(StateStack s, IOpener from, ChallengeParcel parcel) => WayIn.Dialog<LayerMenuChallenge>(s, from, "Menus_Challenge", parcel);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _selectedClanId = ReturnedId == 0 ? 0 : FoughtFrom.Value;
        GameHelper.SetActive(_clanChoice, false);
        Fsm.Push(StateSetupBanner_(Fsm));
    }

    public override void OnTickFrame()
    {
        if (_clanNameViewer?.IsSelected == true) Clicked.Take(ButtonId.SelectClan, Interactable);
        _challengeBannerController?.Tick([]);
        base.OnTickFrame();
        _clanNameViewer?.Tick();
    }

    protected override IEnumerable<ExtraFightRecord> Read(GetExtraFightListResponse.UserExtraFightListParam[] entries) =>
        from entry in entries
        where entry.ChallengeType == ChallengeFight
        let row = GameData.ChallengeTable?[entry.ExtraFightId]
        where row != null
        select new DuelRecord(entry, row, Handle!.ItemKit, OnClickedItemThumbnail);

    protected override bool IsShown(ExtraFightRecord fight) => _selectedClanId == 0 || fight is DuelRecord duel && duel.Row.ClanId == _selectedClanId;
    protected override void OnRead() => ShowClan();

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.ClanSelect:
                SoundManager.PlayCommon("decide_small");
                GameHelper.SetActive(_clanChoice, true);
                _clanNameViewer?.SetRecords([.. Clans.Prepend(0).Select(Choice)]);
                break;
            case ButtonId.CloseClanSelect:
            case ButtonId.Close when _clanChoice?.Active == true: // the way back leads out of the choice first
                SoundManager.PlayCommon("cancel");
                GameHelper.SetActive(_clanChoice, false);
                break;
            case ButtonId.SelectClan:
                SoundManager.PlayCommon("select");
                GameHelper.SetActive(_clanChoice, false);
                _selectedClanId = (_clanNameViewer!.GetRecordAt(_clanNameViewer.SelectedIndex) as SortTypeClanRecord)?.ClanId ?? 0;
                ShowClan();
                ShowList();
                break;
            default:
                return base.StateIdle_(s);
        }

        return StateStackResult.Yield;
    }

    protected override void PushStateFight(StateStack s, ExtraFightRecord fight)
    {
        FoughtFrom.Value = _selectedClanId;
        s.Push(CoFight(s, (DuelRecord)fight));
    }

    private static string NameOf(long clan) => clan == 0 ? GameData.GetLocalizedText("MENUS_CLANSELECT_ALL") : GameData.ClanIdToClanName(clan);

    private SortTypeClanRecord Choice(long clan)
    {
        var icons = clan == 0 ? null : Handle?.ItemKit?.SpritePool;
        return new(
            icons?.GetSpriteFromAtlas(GameData.ClanIdToClanIconAssetName(clan), _clanIconSpriteAtlas), clan, NameOf(clan), clan == _selectedClanId);
    }

    private void ShowClan()
    {
        _clanNameLabel?.Text = NameOf(_selectedClanId);
        _clanColorImage?.Color = GameData.ClanTable?[_selectedClanId]?.ImageColor.ToColor() ?? Color.Clear;
    }

    private IEnumerator StateSetupBanner_(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestGetBannerListApi(level, BannerCategory.Challenge));
        _challengeBannerController?.Setup([.. (GameData.Answer<GetBannerListResponse>()?.BannerList ?? []).Select(banner => new ModelChallengeBanner(banner))]);
    }

    /// <summary>The deck is shown first, since the player doesn't know it.</summary>
    private IEnumerator CoFight(StateStack s, DuelRecord duel)
    {
        var deck = new DeckOperationDialogArgv(Handle!.LayerMap, Handle.Header, Handle.ItemKit);
        deck.Setup(duel.Row, new(Handle.LayerMap, Handle.ItemKit));
        var answer = LayerMenuDeckOperationDialog.Open(s, this, deck);
        yield return null;
        if (answer.Button == DialogButtonId.Button1) PushStateStart(s, FightType.Challenge, duel, CreateSettingData_(duel.Row));
        yield return null;
    }

    private static SettingData CreateSettingData_(DataModel.Tables.ChallengeRecord row)
    {
        var (id, name) = (gv.Instance?.My?.Id ?? 0, gv.Instance?.My?.Name ?? "");
        SettingData.Player mine = new()
        {
            IsCpu = false,
            UserId = id,
            UserName = name,
            ShouldShuffle = row.ShouldMyShuffle,
            ShouldShowHand = true,
            RandSeed = SettingData.Player.NewSeed(),
        };
        SettingData.Player other = new() { UserId = id + 1, ShouldShuffle = row.ShouldEmShuffle, RandSeed = SettingData.Player.NewSeed() };
        mine.Setup(row.MyDeckId, overrideUserName: false);
        other.Setup(row.DeckGroupId[0], overrideUserName: true);
        return new()
        {
            FightType = FightType.Challenge,
            IsSinglePlayer = true,
            FightId = row.Id,
            P1 = mine,
            P2 = other,
            MulliganMode = (row.ShouldMyMulligan ? 1 : 0) + (row.ShouldEmMulligan ? 2 : 0),
            PreemptiveUserId = row.PrimitiveType switch { PlayerFirst => mine.UserId, OpponentFirst => other.UserId, _ => 0 },
        };
    }
}
