using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A season's rewards and ranking, and the tournament beside them.</summary>
public sealed partial class LayerFightReceptionTop
{
    /// <summary>The tournament's button, and its locked look.</summary>
    [Scene] private Button[] _shopTournamentButtons = [];
    [Scene] private Label? _shopTournamentPeriod;
    [Scene] private SceneObject? _seasonRewardButtonLockObj;
    /// <summary>A lantern for each win in the current climb.</summary>
    [Scene] private SceneObject[] _tournamentWins = [];

    /// <summary>The rewards of a season are open to its legends only.</summary>
    private static bool IsLockSeasonRewardButton => gv.Instance?.My?.Rank < gv.Rank_Legend_Id;

    protected override void Refresh()
    {
        base.Refresh();
        SetShopTournamentButton();
    }

    /// <summary>Shows the tournament as last reported by the server. Until then, the table decides whether there is one.</summary>
    private void SetShopTournamentButton()
    {
        var told = GameData.Answer<GetShopTournamentListResponse>();
        for (var i = 0; i < _tournamentWins.Length; i++) GameHelper.SetActive(_tournamentWins[i], told?.ShopTournamentList.FirstOrDefault()?.WinCount > i);
        var end = told != null ? told.ShopTournamentList.FirstOrDefault()?.EndDate : Periods.Date(GameData.GetCurrentShopTournamentRecord()?.EndDate ?? "");
        for (var i = 0; i < _shopTournamentButtons.Length; i++) GameHelper.SetActive(_shopTournamentButtons[i], (i == 0) == (end != null));
        if (end is { } day)
            _shopTournamentPeriod?.Text = GameData.GetLocalizedTextWithFormat("FIGHTRECEPTION_SHOP_TOURNAMENT_TIMELIMIT", day.ToString(
                GameData.GetLocalizedText("FIGHTRECEPTION_SHOP_TOURNAMENT_DATE_FORMAT"), System.Globalization.CultureInfo.InvariantCulture));
    }

    private IEnumerator SqStateSeasonRewardView_(StateStack s)
    {
        Hush();
        LayerHomeRankFightReward.Open(s, this, SeasonHelper.GetCurrentSeasonId(), LayerHomeRankFightReward.TabPage.ReachingReward);
        yield return null;
        SpeakAgain();
    }

    private IEnumerator SqStateSeasonRankingView_(StateStack s)
    {
        Hush();
        LayerHomeLegendRankingList.Open(s, this);
        yield return null;
        SpeakAgain();
    }
}
