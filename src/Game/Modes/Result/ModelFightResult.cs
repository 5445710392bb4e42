using Client.Scenes.Fight;
using Client.Scenes.Menus;
using Nexa;

namespace Client.Scenes.FightResult;

public enum FightResultButtonId
{
    None, FightLog, Skip, Back, ShpResultRewardDetails, RankResultDeckSelect, RankResultRetry, FriendRequest, RankUpFightEffect, BondsLvUpEffect,
    BackHome, OkButton, LoseRetry, Lessons,
}

/// <summary>What the result scene receives from the fight before it, and the server's answer.</summary>
public sealed class ModelFightResult : ModelMenuBase
{
    static ModelFightResult() => World.Resetting += () => (CollectedFightData, FightSettingData) = (null, null);

    /// <summary>The fight's statistics. A quick fight doesn't change them: they are still those of the last fight that was played.</summary>
    public static CollectedData? CollectedFightData { get; private set; }
    public static SettingData? FightSettingData { get; private set; }

    [Scene] public Button? SkipButton { get; private set; }
    public ResultFightRequestApiData? FightData { get; set; }
    public ResultFightResponse? ResultData { get; set; }
    public FightResultButtonId ClickedId { get; set; }

    public static CollectedData? GetCollectedFightData() => CollectedFightData;
    public static void SetCollectedFightData(CollectedData? data) => CollectedFightData = data;
    public static void ClearCollectedFightData() => CollectedFightData = null;
    public static SettingData? GetFightSettingData() => FightSettingData;
    public static void SetFightSettingData(SettingData? settings) => FightSettingData = settings;
    public static void ClearFightSettingData() => FightSettingData = null;

    public void SetActiveSkip(bool value) => GameHelper.SetActive(SkipButton, value);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        (FightData, ResultData, SkipButton) = (null, null, null);
    }
}
