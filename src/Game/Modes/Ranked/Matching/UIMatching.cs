using Client.Scenes.Fight;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The player during the search for an opponent: the figure, alive, and the name plate.</summary>
public sealed class UIMatching : Component
{
    [Scene] private FighterStage? _own;
    [Scene] private RankStar? _rank;
    [Scene] private Label? _nameLabel, _deckLabel, _standingLabel;
    /// <summary>The streak is shown only for more than one win in a row.</summary>
    [Scene] private Label? _streakLabel;
    [Scene] private SceneObject? _streak;

    public void Setup(ItemKit kit, SettingData.Player player, bool showsRank)
    {
        var my = gv.Instance!.My!;
        _own?.Show(kit.ObjectPool, player.SkinId, "wave");
        _nameLabel?.Text = player.UserName;
        _deckLabel?.Text = player.DeckTitle;
        GameHelper.SetActive(_streak, my.RankStreaks > 1);
        _streakLabel?.Text = GameData.GetLocalizedText("MATCHING_STREAK", my.RankStreaks);
        var level = gv.Instance.UserClanInfoList?.Find(clan => clan.ClanId == player.ClanId)?.ClanLv ?? 1;
        var points = my.Rank == gv.Rank_Legend_Id ? GameData.LegendRankPointByPoint(my.RankPoint) : my.RankPoint;
        _standingLabel?.Text = GameData.GetLocalizedTextWithFormat("MATCHING_STANDING", GameData.ClanIdToClanName(player.ClanId), level, points);
        GameHelper.SetActive(_rank, showsRank);
        _rank?.Show(kit.SpritePool!, my.Rank, my.RankPoint);
    }
}

/// <summary>Replaces the rank while the player can be promoted: shows the next rank, and how many tries are left.</summary>
public sealed class UIMatchingRankUpFight : Component
{
    [Scene] private RankStar? _next;
    [Scene] private Label? _rankUpFightNumText;

    public void Setup(SpritePool sprites)
    {
        var my = gv.Instance!.My!;
        GameHelper.SetActive(this, true);
        _next?.Show(sprites, Math.Min(my.Rank + 1, gv.Rank_Legend_Id), 0);
        _rankUpFightNumText?.Text = GameData.GetLocalizedText("MATCHING_TRIES", my.RankUpFight);
    }
}
