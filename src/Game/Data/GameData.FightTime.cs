using Client.DataModel.Tables;

namespace Client.DataModel;

/// <summary>How long players may think, from row 0 of the table or, without it, by the defaults here.</summary>
public sealed partial class GameData
{
    private static FightTimeRecord? FightTime => FightTimeTable?[0];

    public static float GetFightSyncingSeconds() => FightTime?.SyncingSeconds ?? 30;
    public static float GetFightMulliganSeconds() => FightTime?.MulliganSeconds ?? 30;
    /// <param name="preemptiveId">0 for the player who goes first.</param>
    public static float GetFightInitialSeconds(int preemptiveId) => FightTime is { } time ? At(time.InitialSeconds, preemptiveId) : preemptiveId == 0 ? 30 : 60;
    public static float GetFightExtendSecondsWhenNextTurn(int timeOutCount) => FightTime is { } time ? At(time.ExtendSecondsWhenNextTurn, timeOutCount) : 60;
    public static float GetFightExtendSecondsWhenBattle(int timeOutCount) => FightTime is { } time ? At(time.ExtendSecondsWhenBattle, timeOutCount) : 30;
    public static float GetFightMaxSeconds() => FightTime?.MaxSeconds ?? 120;
    public static float GetFightWarningSeconds(int timingIndex) => FightTime is { } time ? At(time.WarningSeconds, timingIndex) : 15;
    public static int GetFightWaitSecondsWhenNoTimeLimit() => FightTime?.WaitSecondsWhenNoTimeLimit ?? 60;
    public static int GetFightTimeOutMax() => FightTime?.TimeOutMax ?? 2;
    public static int GetFightCPUWinMinutes() => FightTime?.CPUWinMinutes ?? 2;

    /// <summary>The clock's values for texts: seconds for a turn, extra seconds for attacks, and the number of the time-out that loses the fight.</summary>
    public static object[] GetFightClock() => [GetFightExtendSecondsWhenNextTurn(0), GetFightExtendSecondsWhenBattle(0), GetFightTimeOutMax()];

    /// <summary>Beyond the end the last entry applies.</summary>
    private static int At(int[] values, int index) => values.Length == 0 ? 0 : values[Math.Clamp(index, 0, values.Length - 1)];
}
