using Client.Scenes.Menus;

namespace Client.Scenes.FightResult;

/// <summary>What a fight was worth in one respect.</summary>
public sealed class UIFightEvaluationRecord(string evaluationName, int evaluationValue) : CircularRecordMenu
{
    public string EvaluationName => evaluationName;
    public int EvaluationPoint => evaluationValue;
}

public sealed class UIFightEvaluationItem : CircularEntityMenu
{
    [Scene] public Label? EvaluationNameLabel, EvaluationPointValue;
    [Scene] public Animator? EvaluationItemAnimation;

    public int EvaluationItemPoint => (Record as UIFightEvaluationRecord)?.EvaluationPoint ?? 0;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        EvaluationNameLabel?.Text = (Record as UIFightEvaluationRecord)?.EvaluationName ?? "";
        EvaluationPointValue?.Text = $"{EvaluationItemPoint}";
    }

    protected override void OnDestroyed() => (EvaluationNameLabel, EvaluationPointValue, EvaluationItemAnimation) = (null, null, null);
}

/// <summary>What a clan's level gives, as a row.</summary>
public sealed class UIClanLvRewardRecord(Sprite? itemIcon, bool nextFlg, int acquisitionCount, int borderLv) : CircularRecordMenu
{
    public const string ACQUISITION_COUNT_PREFIX = "x", BORDER_CLAN_LV_PREFIX = "Lv";

    public Sprite? ClanLvRewardIcon => itemIcon;
    /// <summary>This is the next level.</summary>
    public bool NextLvRewardText => nextFlg;
    public string ClanLvRewardCount { get; } = $"{ACQUISITION_COUNT_PREFIX}{acquisitionCount}";
    public string ClanLvRewardBorder { get; } = $"{BORDER_CLAN_LV_PREFIX}{borderLv}";
}

public sealed class UIClanLvRewardItem : CircularEntityMenu
{
    [Scene] public Image? ClanLvRewardIcon;
    [Scene] public Label? NextRewardText, ClanLvRewardCount, ClanLvRewardBorder;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not UIClanLvRewardRecord reward) return;
        ClanLvRewardIcon?.Sprite = reward.ClanLvRewardIcon;
        NextRewardText?.Enabled = reward.NextLvRewardText;
        ClanLvRewardCount?.Text = reward.ClanLvRewardCount;
        ClanLvRewardBorder?.Text = reward.ClanLvRewardBorder;
    }

    protected override void OnDestroyed() => (ClanLvRewardIcon, NextRewardText, ClanLvRewardCount, ClanLvRewardBorder) = (null, null, null, null);
}

/// <summary>A mission's reward.</summary>
public sealed class UIMissionDropItemInfo : Component
{
    [Scene] public Image? DropItemIcon;
    [Scene] public Label? DropItemCount;

    public void Initialize(long itemId, int num)
    {
        DropItemCount?.Text = $"{num}";
        DropItemIcon?.Sprite = GameData.ItemIdToSprite(itemId, true);
    }

    protected override void OnDestroyed() => (DropItemIcon, DropItemCount) = (null, null);
}

/// <summary>The information beside the fighter, which has access to the fight's result.</summary>
public sealed class UICharacterInformation : Component
{
    public ModelFightResult? Model { get; private set; }

    /// <summary>Ignores other models.</summary>
    public void SetModel(SceneModel? model)
    {
        if (model is ModelFightResult result) Model = result;
    }

    /// <summary>Named like the panels' method; there is nothing to prepare here.</summary>
    public void Initialize() { }

    /// <summary>There is no gauge here that would have to move.</summary>
    public StateStackResult StateUpdateClanGauge() => StateStackResult.Yield;

    protected override void OnDestroyed() => Model = null;
}
