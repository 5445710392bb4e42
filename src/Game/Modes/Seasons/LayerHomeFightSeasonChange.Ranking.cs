using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The ten best, from the tenth upwards; each of the first three is presented separately.</summary>
public sealed partial class LayerHomeFightSeasonChange
{
    private const int ShowRankingNum = 10, MaxCertificateRank = 1000, FirstHundred = 100, Top = 3;
    private const float RowSeconds = 0.8f;

    [Scene] public ClipPlayer? RankingListAnimation;
    /// <summary>The large presentation of one of the first three.</summary>
    [Scene] public UILegendRankingItem? RankingIn;
    [Scene] private Label? _topPlace;
    [Scene] public Transform? RankingViewerContent;
    /// <summary>Rows for the first, the second, the third and all others.</summary>
    [Scene] private SceneObject[] _rows = [];
    /// <summary>The player's own place, on the certificate.</summary>
    [Scene] public UILegendRankingItem? MyRankingItem;
    [Scene] private SceneObject? _rankingOk;

    private readonly List<UIStagingLegendRanking> _stagingRankingItems = [];

    /// <summary>The player's place among the legends; 0: none.</summary>
    public int MyLegendRank { get; private set; }
    /// <summary>The player's place is good enough to be on the certificate.</summary>
    public bool IsRankIn => MyLegendRank is >= 1 and <= MaxCertificateRank;

    private IEnumerator SqStateRankingView_(StateStack s, long seasonId, int group, GetLegendRankingListResponse? madeUp)
    {
        if (madeUp == null)
            yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestGetLegendRankingListApi(level, seasonId));
        // Without an answer the season ends all the same, but nobody is named.
        var answer = madeUp ?? (s.Error == 0 ? GameData.Answer<GetLegendRankingListResponse>() : null);
        MyLegendRank = answer?.LegendRank ?? 0;
        MyRankingItem?.Setup(LegendRankingItemRecord.Own(MyLegendRank, answer?.LegendScore ?? 0, Model!.SpritePool));
        CertificateFlavorText?.Text = GameData.GetLocalizedText(
            !IsRankIn ? "SEASON_NOBODY_COUNTED"
            : MyLegendRank <= ShowRankingNum ? "SEASON_AMONG_TEN"
            : MyLegendRank <= FirstHundred ? "SEASON_AMONG_HUNDRED"
            : "SEASON_AMONG_THOUSAND");
        SetLegendRankingList_(answer?.LegendRankingList ?? []);
        CreateRankingReward_(group);
    }

    private void SetLegendRankingList_(GetLegendRankingListResponse.LegendRankingListParam[] entries)
    {
        ClearRows();
        if (RankingViewerContent == null || _rows.Length == 0) return;
        foreach (var entry in entries.Where(entry => entry.LegendRank is >= 1 and <= ShowRankingNum))
        {
            var row = World.Copy(_rows[Math.Min(entry.LegendRank, _rows.Length) - 1], RankingViewerContent).Get<UIStagingLegendRanking>()!;
            GameHelper.SetActive(row, true);
            var isOwn = entry.UserId == gv.Instance?.My?.Id;
            var legend = isOwn ? LegendRankingItemRecord.Own(entry.LegendRank, entry.LegendScore, Model!.SpritePool) : new(entry, Model!.SpritePool);
            row.Setup(_stagingRankingItems.Count, legend);
            _stagingRankingItems.Add(row);
        }
    }

    private void ClearRows()
    {
        foreach (var row in _stagingRankingItems) World.Destroy(row.Object);
        _stagingRankingItems.Clear();
    }

    private IEnumerator SqStateRankingList_()
    {
        GameHelper.SetActive(_rankingOk, false);
        foreach (var row in _stagingRankingItems) row.Hide();
        LegendSeasonAnimator!.Trigger("RankingListIn");
        while (RankingListAnimation?.Object.Showing != true) yield return null;
        yield return StateStagingRankingListItem_();
        RankingListAnimation.Play("SeasonTopIdle");
        foreach (var row in _stagingRankingItems) row.PlayAnimation(StagingLegendRankingAnimations.Idle);
        GameHelper.SetActive(_rankingOk, true);
        while (Clicked.Id != LayerFightReceptionSeasonChangeEventId.OK) yield return null;
        SoundManager.PlayCommon("decide_big");
    }

    /// <summary>The rows arrive one after the other. A tap shows them all.</summary>
    private IEnumerator StateStagingRankingListItem_()
    {
        for (var i = _stagingRankingItems.Count - 1; i >= 0; i--)
        {
            var row = _stagingRankingItems[i];
            if (row.Record!.RankingNum <= Top)
            {
                RankingIn?.Setup(row.Record);
                _topPlace?.Text = $"{row.Record.RankingNum}";
                SoundManager.Play(Sounds, row.Record.RankingNum == 1 ? "first" : "top");
                RankingListAnimation!.Play(row.Record.RankingNum == 1 ? "SeasonTopFirst" : "SeasonTop");
                yield return null;
                while (RankingListAnimation.Playing && !_isTapped) yield return null;
                if (_isTapped) yield break;
            }

            row.PlayAnimation(StagingLegendRankingAnimations.In);
            SoundManager.Play(Sounds, "row");
            for (float time = 0; time < RowSeconds; time += Clock.Delta)
            {
                if (_isTapped) yield break;
                yield return null;
            }
        }
    }
}

/// <summary>How a row of the ceremony appears: at once, or by moving in.</summary>
public enum StagingLegendRankingAnimations { Idle, In }

/// <summary>A row that waits for its turn.</summary>
public sealed class UIStagingLegendRanking : Component
{
    [Scene] public UILegendRankingItem? LegendRankingItem;
    [Scene] public ClipPlayer? StagingAnimation;

    public LegendRankingItemRecord? Record { get; private set; }

    public void Setup(int index, LegendRankingItemRecord record)
    {
        Record = record;
        LegendRankingItem?.Setup([index, record]);
    }

    /// <summary>Hides the row; its place stays free.</summary>
    public void Hide() => GameHelper.SetActive(LegendRankingItem, false);

    public void PlayAnimation(StagingLegendRankingAnimations kind)
    {
        GameHelper.SetActive(LegendRankingItem, true);
        StagingAnimation?.Play(kind == StagingLegendRankingAnimations.In ? "SeasonRowIn" : "SeasonRowIdle");
    }
}
