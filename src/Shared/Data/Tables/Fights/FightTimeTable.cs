namespace Client.DataModel.Tables;

/// <summary>How long players may think. Row 0 counts.</summary>
public sealed class FightTimeRecord : MasterRecord<int>
{
    public int SyncingSeconds;
    public int MulliganSeconds;
    public int[] InitialSeconds = new int[2];
    public int[] ExtendSecondsWhenNextTurn = new int[3];
    public int[] ExtendSecondsWhenBattle = new int[3];
    public int MaxSeconds;
    public int TimeOutMax;
    public int WaitSecondsWhenNoTimeLimit;
    public int[] WarningSeconds = new int[2];
    public int CPUWinMinutes;
}

public sealed class FightTimeTable : MasterTable<int, FightTimeRecord>;
