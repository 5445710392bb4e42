using Client.Scenes.Parcels;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The player's emblem in a ring of ten lamps: one for each tenth of the way to the next rank.</summary>
public sealed partial class LayerFightReceptionTop
{
    // Lit lamps, from the left.
    [Scene] private SceneObject[] _lamps = [];
    [Scene] private EmblemFigure? _emblem;
    [Scene] private RankStar? _rank, _next;
    [Scene] private Label? _pointsLabel, _seasonName, _seasonLeft;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = argv?.ElementAtOrDefault(3) as FightTopParcel;
        GameHelper.SetActive(_seasonRewardButtonLockObj, IsLockSeasonRewardButton);
        SetShopTournamentButton();
        SetSeasonPeriod_();
        if (gv.Instance?.My is not { } my) return;
        var points = (int)(my.Rank == gv.Rank_Legend_Id ? GameData.LegendRankPointByPoint(my.RankPoint) : my.RankPoint);
        for (var i = 0; i < _lamps.Length; i++) GameHelper.SetActive(_lamps[i], points * _lamps.Length / MenuDefines.NextRankPoint > i);
        var next = Math.Min(my.Rank + 1, gv.Rank_Legend_Id);
        _rank?.Show(Model!.SpritePool, my.Rank, my.RankPoint);
        _next?.Show(Model!.SpritePool, next, my.Rank == next ? my.RankPoint + MenuDefines.NextRankPoint : 0);
        _pointsLabel?.Text = GameData.WayToNextRank(my.Rank, my.RankPoint, MenuDefines.NextRankPoint - points);
        _emblem?.Show(my.Emblem);
    }

    private void SetSeasonPeriod_()
    {
        var season = SeasonHelper.GetCurrentSeasonRecord();
        if (_seasonName != null) _seasonName.Text = GameData.GetLocalizedText(season?.SeasonNameId);
        _seasonLeft?.Text = SeasonHelper.TimeLeft(season);
    }
}
