using Client.DataModel.Tables;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The next grade: how much of its seal is full, and what it brings.</summary>
public sealed partial class LayerMenusQuest
{
    public const string DeckBarAssetBundleName = "atlases/deckbar", DeckBarAssetName = "deckbar";

    [Scene] public float FgGaugeUpdateSec = 0.425f;
    [Scene] private Label? _gradeNumberLabel, _rewardCountLabel;
    [Scene] private SceneObject? _rewardObject;
    [Scene] private UIItemThumbnail? _rewardThumbnail;
    /// <summary>"Two more, and …"; and the text for a full seal.</summary>
    [Scene] private Label? _gaugeCaptionLabel;
    [Scene] private SceneObject? _fullGaugeCaption, _noNextGradeObject;
    /// <summary>A scene for each Fold that a grade opens, and one for all other grades.</summary>
    [Scene] private GradePromise[] _promises = [];

    public bool IsFgGaugeUpdating { get; private set; }
    /// <summary>Null until the first list has arrived.</summary>
    public FightersGradeRecord? NextFightersGradeRecord { get; private set; }
    /// <summary>Folds that the next grade opens, and their first leads.</summary>
    public List<long> ClanReleaseList { get; private set; } = [];
    public List<long> FsReleaseList { get; private set; } = [];

    private int NeededQuests => NextFightersGradeRecord?.QuestId.Count(id => id != 0) ?? 0;
    private static bool IsHighestGrade => GameData.FightersGradeTable?.Records.Count == gv.Instance?.My?.Fg;
    private float Level => IsHighestGrade ? 1 : NeededQuests == 0 ? 0 : CompletionFightersQuests / (float)NeededQuests;
    private GradePromise? Promise => Array.Find(_promises, promise => promise.Object.Active);

    private ClanDataRecord? OpenedClan =>
        NextFightersGradeRecord is not { ItemId: < 1 } next ? null : GameData.ClanDataTable?.Records.Find(clan => clan.ReleaseFG == next.Grade);

    private void SetFightersGrade(int fg)
    {
        if (_gradeNumberLabel != null) _gradeNumberLabel.Text = $"{fg}";
        if (GameData.FightersGradeTable?.Records.Count > fg && (NextFightersGradeRecord == null || NextFightersGradeRecord.Grade <= fg + 1))
            NextFightersGradeRecord = GameData.FightersGradeTable.Records.Find(grade => grade.Grade == fg + 1);

        var (next, clan) = (NextFightersGradeRecord, OpenedClan);
        var stage = _promises.Any(promise => promise.ClanId == clan?.Id) ? clan!.Id : 0;
        foreach (var promise in _promises) GameHelper.SetActive(promise, promise.ClanId == stage);
        var hasItem = next is { ItemId: > 0 } && !IsHighestGrade;
        GameHelper.SetActive(_rewardObject, hasItem);
        if (hasItem)
        {
            _rewardThumbnail?.Setup(next!.ItemId, Model!.GetItemKit(), () => OnClickedItemThumbnail(next.ItemId));
            if (_rewardCountLabel != null) _rewardCountLabel.Text = $"{next!.Count:N0}";
        }

        GameHelper.SetActive(_noNextGradeObject, IsHighestGrade);
        if (!IsHighestGrade) return;
        GameHelper.SetActive(_gaugeCaptionLabel, false);
        GameHelper.SetActive(_fullGaugeCaption, false);
    }

    /// <summary>Shows how full the seal is: at once, or rising from where it was.</summary>
    private void UpdateFgGauge(bool animation)
    {
        if (!animation || NeededQuests == 0)
        {
            Promise?.Fill(Level);
            ShowGaugeCaption();
            return;
        }

        IsFgGaugeUpdating = true;
        var before = CompletionFightersQuestsBefore / (float)NeededQuests;
        Tween.Run(this, before, Level, FgGaugeUpdateSec, Ease.OutCubic, level => Promise?.Fill(level), () => IsFgGaugeUpdating = false);
    }

    private void ShowGaugeCaption()
    {
        var left = NeededQuests - CompletionFightersQuests;
        GameHelper.SetActive(_gaugeCaptionLabel, !IsHighestGrade && left > 0);
        GameHelper.SetActive(_fullGaugeCaption, !IsHighestGrade && left == 0);
        if (_gaugeCaptionLabel == null || NextFightersGradeRecord == null) return;
        var what = OpenedClan is { } clan
            ? GameData.GetLocalizedText("QUEST_GRADE_OPENS", GameData.ClanIdToClanName(clan.Id))
            : GameData.GetLocalizedText("QUEST_GRADE_NEXT", NextFightersGradeRecord.Grade);
        // Quests whose reward is still to be taken count as done.
        var more = left - QuestInfoRecordList.Count(quest => quest.CanReceive);
        _gaugeCaptionLabel.Text = GameData.GetLocalizedTextWithFormat(
            more == 0 ? "QUEST_GRADE_DONE" : more == 1 ? "QUEST_GRADE_ONE_MORE" : "QUEST_GRADE_MORE", more, what);
    }

    /// <summary>Opens the dialog of a Fold that the next grade opens. An item's thumbnail has its own.</summary>
    private void ShowGradeReward(StateStack s)
    {
        if (OpenedClan is not { } clan) return;
        SoundManager.PlayCommon("select");
        LayerMenusClanReleaseDetail.Open(s, this, clan.Id);
    }

    /// <summary>Loads the pictures for the next grade's Folds before they are needed.</summary>
    private IEnumerator CoLoadAssets_()
    {
        if (GameData.GetSpriteAtlas(DeckBarAssetName) == null)
        {
            yield return AssetBundleManager.CoTakeAll(DeckBarAssetBundleName, assets =>
            {
                if (assets.FirstOrDefault() is Atlas atlas) GameData.AddSpriteAtlas(atlas, DeckBarAssetName);
            });
        }

        ClanReleaseList = [.. (GameData.ClanDataTable?.Records ?? []).Where(clan => clan.ReleaseFG == gv.Instance?.My?.Fg + 1).Select(clan => clan.Id)];
    }
}

/// <summary>The stage with a grade's seal. For a grade that opens a Fold it shows the Fold's place and a fighter's shadow.</summary>
public sealed class GradePromise : Component
{
    /// <summary>The ribbon hides everything below the lower limit, the seal's edge everything above the upper one.</summary>
    private const float Empty = 0.12f, Brimful = 0.95f, Line = 0.008f;

    /// <summary>The Fold that the grade opens; 0 for grades that open none.</summary>
    [Scene] public long ClanId;
    [Scene] private Image? _fullImage, _levelImage;

    /// <param name="part">From 0 to 1.</param>
    public void Fill(float part)
    {
        var level = part <= 0 ? 0 : Empty + (Brimful - Empty) * Math.Min(part, 1);
        if (_fullImage != null) _fullImage.Fill = level;
        if (_levelImage != null) _levelImage.Fill = level == 0 ? 0 : level + Line;
    }
}
