using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The contents of the card.</summary>
public sealed partial class LayerHomeProfile
{
    [Scene] public Label? UserIdLabel, UserNameLabel, UserCommentLabel, UserBattleTotalWinCountLabel, UserCardTotalCountLabel, UserRankUpNumberLabel;
    [Scene] public EmblemFigure? UserEmblemIcon;
    [Scene] public Image? UserTitleIcon;
    [Scene] public RankStar? UserRank;
    [Scene] public UIGauge? UserRankGauge;
    [Scene] public SceneObject? PastAchievementsButtonLockRoot;
    [Scene] public OverlapIcon? PastAchievementsButtonOverlapIcon;
    [Scene] private Atlas? _honoursAtlas;
    /// <summary>The character who lives at home looks out of the card.</summary>
    [Scene] private HomeCharacter? _figure;

    private static bool IsLegend => gv.Instance?.My?.Rank >= gv.Rank_Legend_Id;

    private void ShowCard()
    {
        if (gv.Instance?.My is not { } my) return;
        UserEmblemIcon?.Show(my.Emblem);
        UserTitleIcon?.Sprite = Model!.SpritePool.GetSpriteFromAtlas(GameData.HonourSpriteName(my.Title), _honoursAtlas);
        UserIdLabel?.Text = GameData.GetLocalizedTextWithFormat("HOME_PROFILE_NUMBER", my.FriendId);
        UserNameLabel?.Text = my.Name;
        UserCommentLabel?.Text = my.Comment == "" ? GameData.GetLocalizedText("HOME_PROFILE_NO_COMMENT") : my.Comment;
    }

    private void ShowRank()
    {
        if (gv.Instance?.My is not { } my) return;
        var points = my.Rank == gv.Rank_Legend_Id ? GameData.LegendRankPointByPoint(my.RankPoint) : my.RankPoint;
        UserRank?.Show(Model!.SpritePool, my.Rank, my.RankPoint);
        UserRankGauge?.SetValue((float)points / MenuDefines.NextRankPoint);
        UserRankUpNumberLabel?.Text = $"{points}/{MenuDefines.NextRankPoint}";
    }

    private void ShowClans()
    {
        ClanWinViewer?.SetRecords(ProfileDetailClanSelectRecord.All());
        UserBattleTotalWinCountLabel?.Text = $"{gv.Instance?.UserClanInfoList?.Sum(info => info.RankFightWins) ?? 0:N0}";
        UserCardTotalCountLabel?.Text = $"{ProfileDetailClanSelectRecord.UserClanCardSum().Values.Sum():N0}";
    }

    private IEnumerator CoShowFigure(StateStack s)
    {
        var skin = new ModelHomeCharacter(gv.Instance?.My?.HomeSkinId ?? 0);
        MenuStateDelegates.PushStateFigureLoader(s, [skin.CharacterSkinId], Model!.ObjectPool);
        yield return null;
        if (_figure == null) yield break;
        _figure.Initialize(Model.ObjectPool, null);
        _figure.PlaceCharacter(skin);
        _figure.ShowCharacter();
    }

    private void ShowSeasonLock()
    {
        var open = GameData.GetIsPlayPastAchievementReleaseEffects();
        GameHelper.SetActive(PastAchievementsButtonLockRoot, !open);
        PastAchievementsButtonOverlapIcon?.Initialize(open ? OverlapIcon.State.Open : OverlapIcon.State.Close);
    }

    /// <summary>The lock falls once, before the eyes of a new legend.</summary>
    private IEnumerator CoReleaseSeasons()
    {
        if (!IsLegend || GameData.GetIsPlayPastAchievementReleaseEffects()) yield break;
        GameData.SetIsPlayPastAchievementReleaseEffects(true);
        if (PastAchievementsButtonOverlapIcon != null) yield return PastAchievementsButtonOverlapIcon.CoFall(PastAchievementsButtonLockRoot);
    }
}
