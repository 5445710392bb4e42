using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerHomeProfileDetailButtonId;

namespace Client.Scenes.Menus;

public enum LayerHomeProfileDetailButtonId { None, Back, SelectEntity }

/// <summary>What the player has achieved with one clan, with its fighter in the picture. The other clans are listed below.</summary>
public sealed class LayerHomeProfileDetail : LayerMenuButtons<ModelMenuBase, LayerHomeProfileDetailButtonId>
{
    [Scene] public CircularViewerMenu? ClanSelectCircular;
    [Scene] public Label? ClanNameLabel, ClanWinNumberLabel, ClanCardNumberLabel, ClanLevelNumberLabel, ClanLevelExpNumberLabel;
    [Scene] public UIGauge? ClanLevelExpGauge;
    [Scene] private FighterStage? _stage;

    private Dictionary<long, int> _cards = [];

    public long SelectedClanId { get; private set; }

    protected override (CircularViewerScroll? List, LayerHomeProfileDetailButtonId Row) Rows =>
        (ClanSelectCircular, ButtonId.SelectEntity);

    public static Answer Open(StateStack s, IOpener from, long clanId) => WayIn.Screen<LayerHomeProfileDetail>(s, from, "Home_ProfileDetail", clanId);

    /// <param name="argv">The model, and the clan.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _cards = ProfileDetailClanSelectRecord.UserClanCardSum();
        var clans = ProfileDetailClanSelectRecord.All();
        ClanSelectCircular?.SetRecords(clans);
        SelectedClanId = argv.SafeGetElementAt(1) as long? ?? 0;
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm, playSe: false);
        Fsm.Push(StateProfileDetail_);
        var skins = clans.Where(clan => clan.ClanState == ClanHelper.ClanState.Unlocked)
            .Select(clan => GameData.ClanIdToDefaultCharacterFightSkinId(clan.ClanId));
        MenuStateDelegates.PushStateFigureLoader(Fsm, skins.Where(skin => skin > 0), Model!.ObjectPool);
    }

    public override void Reset()
    {
        base.Reset();
        _stage?.Clear();
        ClanSelectCircular?.ClearRecords();
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.Back:
                SoundManager.PlayCommon("cancel");
                PushStateClose(s);
                break;
            case ButtonId.SelectEntity when ClanSelectCircular!.GetRecordAt(ClanSelectCircular.SelectedIndex) is ProfileDetailClanSelectRecord clan:
                SoundManager.PlayCommon("decide_small");
                if (clan.ClanState == ClanHelper.ClanState.Locked)
                {
                    PushStateLocked(s, GameData.ClanDataTable?[clan.ClanId]?.ReleaseFG ?? 0);
                    break;
                }

                SelectedClanId = clan.ClanId;
                s.Push(StateProfileDetail_);
                break;
            default: PushStateClickedBars(s); break;
        }

        return StateStackResult.Yield;
    }

    private StateStackResult StateProfileDetail_(StateStack s)
    {
        s.Pull();
        foreach (var clan in ClanSelectCircular!.Records.Cast<ProfileDetailClanSelectRecord>()) clan.Select(clan.ClanId == SelectedClanId);
        var info = ProfileDetailClanSelectRecord.Info(SelectedClanId);
        var (level, exp) = (info?.ClanLv ?? 0, info?.ClanExp ?? 0);
        var needed = GameData.ClanLvTable?.Records.Find(row => row.ClanId == SelectedClanId && row.Level == level)?.PtRequired ?? 0;
        ClanNameLabel?.Text = GameData.ClanIdToClanName(SelectedClanId);
        ClanWinNumberLabel?.Text = $"{info?.RankFightWins ?? 0:N0}";
        ClanCardNumberLabel?.Text = $"{_cards.GetValueOrDefault(SelectedClanId):N0}";
        ClanLevelNumberLabel?.Text = $"{level}";
        ClanLevelExpNumberLabel?.Text = $"{exp:N0}/{needed:N0}";
        ClanLevelExpGauge?.SetValue(needed == 0 ? 0 : (float)exp / needed);
        _stage?.Show(Model!.ObjectPool, GameData.ClanIdToDefaultCharacterFightSkinId(SelectedClanId), "wave");
        return StateStackResult.Yield;
    }
}
