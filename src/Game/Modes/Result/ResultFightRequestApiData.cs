using Client.Scenes.Fight;
using Server.Common;

namespace Client.Scenes.FightResult;

/// <summary>What a fight reports to the server when it ends, and the result screen's record of who won. Each kind of ending has its own method.</summary>
public sealed class ResultFightRequestApiData
{
    // The first of the achieved ids is the kind of ending, the last one the paid stamina.
    private const long RankWin = 11, RankLoss = 12, Win = 14, Loss = 15, StaminaPaid = 181;

    public string fightSessionId = "";
    public long[] getShpIds = [];
    public long[] clearMissionIds = [];
    public long[] times = [];
    public int[] attackPowers = [], attackPowersNoBoost = [];
    public int[] driveCheckTriggers = [], damageCheckTriggers = [];
    public int turnCount, damage;
    public int beforeStamina, beforeRank, beforeClanLv, beforeClanExp;
    public long beforeRankPoint, beforeShp;
    public bool isWin;
    public JudgeReason judgeReason;

    public ResultFightRequestApiData() => Reset();

    public bool isRetire => judgeReason == JudgeReason.GiveUp;

    public void Reset()
    {
        (fightSessionId, getShpIds, clearMissionIds, times) = ("", [RankWin], [], new long[33]);
        (attackPowers, attackPowersNoBoost, driveCheckTriggers, damageCheckTriggers) = (new int[2], new int[2], new int[4], new int[4]);
        (turnCount, damage, isWin, judgeReason) = (1, 0, false, JudgeReason.Default);
        var my = gv.Instance?.My;
        (beforeStamina, beforeRank, beforeRankPoint, beforeShp) = (my?.Stamina ?? 0, my?.Rank ?? 0, my?.RankPoint ?? 0, my?.Shp ?? 0);
        (beforeClanLv, beforeClanExp) = (0, 0);
    }

    public void SetToDefault() => Reset();

    public void SetToStoryFight(string sessionId)
    {
        Reset();
        (fightSessionId, getShpIds) = (sessionId, [Win]);
    }

    public void SetToQuickFight(string sessionId, FightType fightType)
    {
        Reset();
        (fightSessionId, getShpIds, isWin) = (sessionId, [fightType == FightType.Rank ? RankWin : Win, StaminaPaid], true);
    }

    public void SetToFriendFight(long sessionId, CollectedData collectedData)
    {
        Reset();
        fightSessionId = $"{sessionId}";
        turnCount = collectedData.TurnCount;
        SetEnd(collectedData);
        getShpIds = [isWin ? Win : Loss];
    }

    public void SetToExtraFight(bool isWin)
    {
        Reset();
        (this.isWin, getShpIds) = (isWin, [isWin ? Win : Loss, StaminaPaid]);
    }

    public void SetCollectedData(string sessionId, SettingData settingData, CollectedData collectedData) =>
        SetCollectedData(sessionId, settingData.FightType, settingData.P1?.ClanId ?? 0, collectedData);

    public void SetCollectedData(string sessionId, FightType fightType, long userClanId, CollectedData collectedData)
    {
        Reset();
        fightSessionId = sessionId;
        getShpIds = [.. collectedData.AchievedShpIds, StaminaPaid];
        clearMissionIds = [.. collectedData.AchievedMissionIds];
        times = [.. collectedData.Times];
        (attackPowers, attackPowersNoBoost) = (collectedData.AttackPowers, collectedData.ShAttackPowersNoBoost);
        (driveCheckTriggers, damageCheckTriggers) = (collectedData.DriveCheckTriggers, collectedData.DamageCheckTriggers);
        (turnCount, damage) = (collectedData.TurnCount, collectedData.Damage);
        var clan = gv.Instance?.UserClanInfoList?.Find(clan => clan.ClanId == userClanId);
        (beforeClanLv, beforeClanExp) = (clan?.ClanLv ?? 1, clan?.ClanExp ?? 0);
        SetEnd(collectedData);
    }

    /// <summary>The opponent didn't come back.</summary>
    public void SwitchToWin()
    {
        if (isWin) return;
        var end = Array.FindIndex(getShpIds, id => id is RankLoss or Loss);
        if (end >= 0) getShpIds[end]--;
        (isWin, judgeReason) = (true, JudgeReason.Default);
    }

    /// <summary>The player gives up; everything else stays as it was.</summary>
    public void SetRetire(string sessionId, FightType fightType) =>
        (getShpIds, judgeReason) = ([fightType == FightType.Rank ? RankLoss : Loss, StaminaPaid], JudgeReason.GiveUp);

    /// <summary>Notes how the fight ended. A winner hasn't given up.</summary>
    private void SetEnd(CollectedData fight) =>
        (isWin, judgeReason) = (fight.IsWinner, fight.IsWinner && fight.JudgeReason == JudgeReason.GiveUp ? JudgeReason.Default : fight.JudgeReason);
}
